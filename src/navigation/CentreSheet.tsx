/*
 * Draws a sheet with three groups: action tiles that the edition settings can hide, two partner
 * links, and shortcuts to the inner tabs of My Games. The tiles are plain data from `tiles()`,
 * built anew on each render and drawn by ActionTile, which adds the press animation. Whether the
 * sheet is open is the parent's state: this code reads `isOpen` and asks for a change through
 * `close`. Destinations are wrapped by `closing`, which joins the two steps of a tap.
 */
import { Fragment, useState } from 'react'
import { Animated, StyleSheet } from 'react-native'

import { events, report } from '#/core/analytics'
import { withAccount } from '#/core/session/guestMode'
import { EditionSettings } from '#/core/settings'
import { useTranslation, type TextKey } from '#/i18n'
import { Actionsheet } from '#/ui/kit/Actionsheet'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import type { IconName } from '#/ui/icons/icons'
import { newDesignColors } from '#/ui/theme/palettes'

import { openScreen, openTab } from './navigate'
import { openScoring, openStreaming } from './openLiveMatches'
import { PartnerLogo } from './PartnerLogo'
import type { MyGamesTab } from './routes'

/**
 * The title also serves as the React key in the sheet, so no two tiles may share one.
 */
interface Tile {
  title: TextKey
  icon: IconName
  open: () => void
}

/**
 * The settings are read on each call, not when the module loads. A hidden entry leaves `false` in
 * the list: with only hideSocial set, the list is false, SCORE, STREAM, and two tiles remain.
 * STREAM disappears as soon as either hideChat or hideStreaming is set.
 */
function tiles(): Tile[] {
  const { hideSocial, hideInternational, hideChat, hideStreaming } = EditionSettings
  const list: (Tile | false)[] = [
    !hideSocial && {
      title: 'POST',
      icon: 'add',
      // withAccount receives the opening as a callback, so it decides whether and when the screen
      // opens.
      open: () => withAccount(() => openScreen('ManagePostScreen', { mode: 'Add' })),
    },
    !hideInternational && {
      title: 'SCORE',
      icon: 'edit',
      open: () => {
        // The report comes first, so the tap is counted whatever the opening then leads to.
        report(events.initLiveScoring)
        openScoring()
      },
    },
    !hideChat &&
      !hideStreaming && {
        title: 'STREAM',
        icon: 'video',
        open: () => {
          report(events.initLiveStreaming)
          openStreaming()
        },
      },
  ]
  // The comparison with `false` also narrows the element type, so the result fits Tile[] without a
  // cast.
  return list.filter((tile) => tile !== false)
}

/**
 * Pairs of text key and inner tab: a tap on MY_MATCHES ends in `openTab('My Games', { screen:
 * 'Matches' })`. The order here is the order on the sheet.
 */
const quickLinks: [TextKey, MyGamesTab][] = [
  ['MY_LEAGUES', 'Leagues'],
  ['MY_MATCHES', 'Matches'],
  ['My_SCHEDULES', 'Schedule'],
  ['MY_Teams', 'Teams'],
]

/** A tile that gives way under the finger. */
function ActionTile({ title, icon, open }: Tile) {
  const { t } = useTranslation()
  // The lazy initialiser creates one Animated.Value for the tile's lifetime; a fresh one on each
  // render would cut off a running spring.
  const [scale] = useState(() => new Animated.Value(1))
  // Pressing springs the scale to 0.95 and letting go springs it back to 1. The native driver can
  // do this because a transform is animated; it can't animate layout properties such as width.
  const spring = (toValue: number) => Animated.spring(scale, { toValue, damping: 10, useNativeDriver: true }).start()
  return (
    <Animated.View style={[styles.tileBox, { transform: [{ scale }] }]}>
      <Pressable onPress={open} onPressIn={() => spring(0.95)} onPressOut={() => spring(1)} style={styles.tile}>
        <Icon name={icon} size={25} />
        <Text variant="mediumText12DotColor">{t(title)}</Text>
      </Pressable>
    </Animated.View>
  )
}

interface CentreSheetProps {
  isOpen: boolean
  close: () => void
}

/** What the round button of the tab bar offers. The sheet closes before it opens anything. */
export function CentreSheet({ isOpen, close }: CentreSheetProps) {
  const { t } = useTranslation()
  // Returns a handler instead of acting, so `closing(tile.open)` in the markup runs nothing while
  // the sheet is being drawn.
  const closing = (open: () => void) => () => {
    close()
    open()
  }

  // On the tiles, `open` has to stand after the spread, so that the wrapped handler replaces the
  // tile's own; the other way round, a tap would leave the sheet open.
  return (
    <Actionsheet isOpen={isOpen} onClose={close}>
      <HStack style={styles.row}>
        {tiles().map((tile) => (
          <ActionTile key={tile.title} {...tile} open={closing(tile.open)} />
        ))}
      </HStack>
      <HStack style={styles.row}>
        <Pressable onPress={closing(() => openScreen('QuillonScreen'))} softShadow="1" style={styles.partner}>
          <PartnerLogo partner="quillon" />
        </Pressable>
        <Pressable onPress={closing(() => openScreen('FluxenContactScreen'))} softShadow="1" style={styles.partner}>
          <PartnerLogo partner="fluxen" />
        </Pressable>
      </HStack>
      <Text variant="semiBoldText17Black">{t('QUICK_LINKS')}</Text>
      {quickLinks.map(([title, screen], index) => (
        <Fragment key={title}>
          {index > 0 && <Box style={styles.divider} />}
          <Pressable onPress={closing(() => openTab('My Games', { screen }))} py={12}>
            <Text variant="textSemiBold13DotColor">{t(title)}</Text>
          </Pressable>
        </Fragment>
      ))}
      <Pressable accessibilityLabel={t('CLOSE')} onPress={close} style={styles.close}>
        <Icon name="close" color={newDesignColors.white} />
      </Pressable>
    </Actionsheet>
  )
}

/**
 * The tiles share their row by `flex: 1`: three take a third each, and with one hidden the other
 * two take half each.
 */
const styles = StyleSheet.create({
  row: { gap: 12, marginBottom: 16 },
  tileBox: { flex: 1 },
  tile: {
    alignItems: 'center',
    gap: 8,
    paddingVertical: 16,
    borderWidth: 1,
    borderRadius: 15,
    borderColor: newDesignColors.borderColor,
  },
  partner: {
    flex: 1,
    height: 52,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: newDesignColors.white,
  },
  divider: { height: 1, backgroundColor: newDesignColors.borderColor },
  close: {
    alignSelf: 'center',
    width: 55,
    height: 55,
    marginTop: 12,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: newDesignColors.primaryColor,
  },
})
