/*
 * Shows tabs inside tabs under one tall header, with lists from empty to 900 rows, as a page of
 * its own. A tab brings either the props of a list, spread from one helper, or a component. The
 * third outer tab holds a second set of tabs, where one list grows as its end is reached.
 */
import { useState } from 'react'

import { SwiperTabs, type SwiperTab } from '#/ui/controls/tabs/SwiperTabs'
import { TabList } from '#/ui/controls/tabs/TabList'
import { Box } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { showPage } from './showPage'

const rows = (name: string, count: number) => Array.from({ length: count }, (_, index) => `${name} ${index + 1}`)

/** Rows of different heights, as cards with and without a result are. */
const list = (name: string, count: number) => ({
  data: rows(name, count),
  // The text can serve as the key because rows numbers it, so no two rows of a list are alike.
  keyOf: (text: string) => text,
  // Heights go 40, 65, 90, 115 and then start again at 40, since the index counts modulo 4.
  renderRow: (text: string, index: number) => (
    <Box m={6} p={10} h={40 + (index % 4) * 25} bg={newDesignColors.white}>
      <Text variant="mediumText12Black">{text}</Text>
    </Box>
  ),
})

/** Loads 50 at a time, up to 150. */
function Schedule() {
  const [count, setCount] = useState(50)
  return (
    <>
      <Text variant="mediumText12Orange">Fixtures of this year</Text>
      <TabList
        {...list('Fixture', count)}
        footer={<Text variant="mediumText12Orange">{count < 150 ? 'Loading' : 'No more fixtures'}</Text>}
        onEndReached={async () => {
          await new Promise((resolve) => setTimeout(resolve, 100))
          // Counts on from the latest value: 50, 100, 150, and there it stays, however often the
          // end is reached.
          setCount((loaded) => Math.min(150, loaded + 50))
        }}
      />
    </>
  )
}

const matches: SwiperTab[] = [
  { label: 'Results', ...list('Result', 300) },
  { label: 'Schedule', component: <Schedule /> },
  { label: 'Archive', ...list('Old match', 0), empty: <Text variant="mediumText12Black">No old matches</Text> },
]

const tabs: SwiperTab[] = [
  { label: 'Info', component: <Text variant="mediumText12Black">All about the match</Text> },
  { label: 'Balls', ...list('Ball', 900) },
  { label: 'Matches', component: <SwiperTabs tabs={matches} type="underlined" /> },
]

const Header = (
  <Box h={200} p={20} bg={newDesignColors.primaryColor}>
    <Text variant="mediumText12White">Lions and Tigers</Text>
  </Box>
)

showPage(
  <Box bg={newDesignColors.backgroundColor} style={{ flex: 1 }}>
    <SwiperTabs tabs={tabs} Header={Header} />
  </Box>,
)
