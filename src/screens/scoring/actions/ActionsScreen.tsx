/*
 * Shows the settings and actions of a match under way as a set of foldable sections, with buttons
 * to end the match or return to scoring. The rows come from the match state as plain descriptions;
 * this screen turns each into a list item and carries out its action when tapped. An action is
 * either the name of a dialog, kept in local state and shown over the screen, or a function that
 * gets the match session. Work that takes time goes through one shared wait, which covers the
 * screen with a loader.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'
import { useRef, useState } from 'react'
import { ScrollView, type LayoutChangeEvent } from 'react-native'

import { events, report } from '#/core/analytics'
import { rcc, useSelectiveForceUpdate } from '#/core/state/forceUpdate'
import { useGlSelector, useMatchSession } from '#/core/state/gl'
import type { MatchState } from '#/core/state/glTypes'
import { useTranslation, type TextKey } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import { addActionsBeforeBallSave, excuteFunction } from '#/scoring/engine'
import { ofMatch } from '#/screens/shared/ofMatch'
import { CancelButton } from '#/ui/controls/buttons/CancelButton'
import { SubmitButton } from '#/ui/controls/buttons/SubmitButton'
import { Dropdown, type DropdownItem } from '#/ui/controls/inputs/Dropdown'
import { ToggleSwitchComponent } from '#/ui/controls/inputs/ToggleSwitchComponent'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { Box, HStack } from '#/ui/kit/Box'
import { newDesignColors } from '#/ui/theme/palettes'

import { matchSettings, overlays, players, worthOfExtras, type ActionRow } from './actionRows'
import { CountExtrasAsGoodBalls } from './CountExtrasAsGoodBalls'
import { ActionDialog, type DialogName } from './dialogs/ActionDialog'
import { returnToScoring } from './returnToScoring'
import { flip, scoringSwitches } from './scoringSwitches'

/**
 * Stands outside the component so that it's the same function in each render. The whole state is
 * taken because the sections read many parts of it: settings, innings, balls and match details.
 */
const wholeState = (state: MatchState) => state

/** Everything of a match that the scorer settles beside its balls. */
export default ofMatch(function ActionsScreen() {
  const session = useMatchSession()
  useSelectiveForceUpdate(rcc.scoring.actionsScreen)
  const { t } = useTranslation()
  const { params } = useRoute<RouteProp<RootRoutes, 'Actions'>>()
  const state = useGlSelector(wholeState)
  const [dialog, setDialog] = useState<DialogName>()
  const [isWaiting, setIsWaiting] = useState(false)
  const scroll = useRef<ScrollView>(null)
  // A ref rather than state, since noting that the scroll is done needs no new render.
  const hasScrolled = useRef(false)

  // Work that returns nothing shows no loader. The dialogs get this same function, so their work
  // is covered by the same loader.
  const wait = async (work: void | Promise<void>) => {
    if (!work) return
    setIsWaiting(true)
    try {
      await work
    } finally {
      // Runs on failure too, so that an error can't leave the loader over the screen. The error
      // itself still goes on to the caller.
      setIsWaiting(false)
    }
  }
  /** The scorer came for this section, which may lie below the others. */
  const scrollTo = ({ nativeEvent }: LayoutChangeEvent) => {
    // The layout is reported again whenever the section changes size or place, for example when a
    // section above is unfolded. Only the first report scrolls, else the screen would jump under
    // the scorer's finger. A section at 600 is scrolled to 585, which leaves a small gap above it.
    if (!hasScrolled.current) scroll.current?.scrollTo({ y: nativeEvent.layout.y - 15, animated: false })
    hasScrolled.current = true
  }
  // The order matters: the log is written first, so the tap is recorded even if the network check
  // then stops the action. With needsNetwork the action is handed over as a callback; otherwise it
  // runs at once.
  const press = ({ log, needsNetwork, action }: ActionRow) => {
    const act = () => (typeof action === 'string' ? setDialog(action) : void wait(action(session)))
    if (log) addActionsBeforeBallSave(session, log)
    if (needsNetwork) excuteFunction({ callback: act })
    else act()
  }
  // Only an explicit false hides a row; a missing isShown means shown. A hidden row becomes false
  // rather than being filtered out, so the list type must allow for it. The text doubles as the
  // key and so must be unique within a section.
  const item = (row: ActionRow): DropdownItem | false =>
    row.isShown !== false && { key: row.text, value: row.text, disable: row.isDisabled, action: () => press(row) }

  const endMatch = () => {
    // Reported on the tap, before the network check and before the scorer has confirmed anything
    // in the dialog.
    report({ ...events.liveScoringComplete, screen_name: 'Actions Screen' })
    excuteFunction({ callback: () => setDialog('endMatch') })
  }
  const extrasRule: DropdownItem = {
    key: 'extras',
    value: 'Count extras as good ball ',
    render: <CountExtrasAsGoodBalls openDialog={setDialog} />,
  }
  // Built anew in each render, so texts and disabled rows follow the state. With openExtras in the
  // route params, the extras section starts unfolded and is also the one that the screen scrolls
  // to.
  const sections: { title: TextKey; rows: (DropdownItem | false)[]; isOpen?: boolean }[] = [
    { title: 'MATCH_SETTINGS', rows: matchSettings(state).map(item) },
    { title: 'PLAYERS', rows: players(state).map(item) },
    { title: 'EXTRAS', rows: [...worthOfExtras(state).map(item), extrasRule], isOpen: params.openExtras },
    { title: 'OVERLAYS', rows: overlays().map(item) },
  ]

  return (
    <Box bg={newDesignColors.backgroundColor} style={{ flex: 1 }}>
      <ScrollView ref={scroll} contentContainerStyle={{ padding: 15, gap: 10 }}>
        <Dropdown
          defaultOpen
          title="Scoring Settings"
          render={scoringSwitches(state).map((each) => (
            <ToggleSwitchComponent
              key={each.option}
              label={each.label}
              value={Boolean(state.actions.actionsData[each.option])}
              onToggle={(isOn) => flip(session, each, isOn)}
              containerStyle={{ paddingHorizontal: 15 }}
            />
          ))}
        />
        {sections.map(({ title, rows, isOpen }) => (
          <Box key={title} onLayout={isOpen ? scrollTo : undefined}>
            <Dropdown title={t(title)} data={rows} defaultOpen={isOpen} />
          </Box>
        ))}
      </ScrollView>
      <HStack p={15} bg={newDesignColors.white} style={{ gap: 10 }}>
        <CancelButton title={t('END_MATCH')} onPress={endMatch} pressableStyle={{ paddingVertical: 14 }} />
        <SubmitButton
          title={t('SAVE_CAMEL_CASE')}
          onPress={() => returnToScoring()}
          pressableStyle={{ flex: 1, paddingVertical: 14 }}
        />
      </HStack>
      {dialog && <ActionDialog name={dialog} onClose={() => setDialog(undefined)} wait={wait} />}
      {isWaiting && <LoaderComponent isFullScreen />}
    </Box>
  )
})
