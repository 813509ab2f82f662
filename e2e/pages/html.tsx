/*
 * Shows three texts through `HtmlText`: a short comment, a longer article with pictures, and a
 * plain text.
 */
import { ScrollView } from 'react-native'

import { HtmlText } from '#/ui/controls/texts/HtmlText'
import { Box } from '#/ui/kit/Box'
import { newDesignColors } from '#/ui/theme/palettes'

import { showPage } from './showPage'

/**
 * The `onerror` handler and the script would both set `window.attacked` if they ran, so that flag
 * shows whether markup from a text was executed. `</br>` is malformed, yet browsers read it as a
 * line break.
 */
const comment = `Full and straight, <b>Ann Archer</b> is <i>late</i> on it &amp; that is <u>plumb</u>.</br>Lions are 45 for 3.
  <img src="x" onerror="window.attacked = true"><script>window.attacked = true</script>`

/**
 * Puts a web link beside a `javascript:` one, a relative picture address beside a full one, a list
 * inside a list item, and a paragraph that holds nothing but a non-breaking space.
 */
const article = `<h2>A new ground for Merrowfield</h2>
  <p>From <strong>Saturday</strong> on the first team plays at <a href="https://club.example/ground">Moor Lane</a>,
  with <a href="javascript:window.attacked = true">two new nets</a>.</p>
  <img src="/assets/photo.png"><img src="https://club.example/ground.png">
  <ul><li>Parking behind the pavilion, which is a longer way than it looks at first</li><li><p>Teas from 3:30 PM</p>
  <ol><li>Scones</li><li>Cake</li></ol></li></ul><p>&nbsp;</p><h4>Fixtures</h4><p>See the schedule.</p>`

showPage(
  <ScrollView style={{ flex: 1, backgroundColor: newDesignColors.white }}>
    <Box p={13} style={{ gap: 30 }}>
      <HtmlText text={comment} />
      <HtmlText text={article} variant="mediumText12DotColor" style={{ lineHeight: 20 }} showPictures />
      <HtmlText text={'A plain text\nwith its lines &amp; all'} />
    </Box>
  </ScrollView>,
)
