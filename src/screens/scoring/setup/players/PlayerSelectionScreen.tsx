/*
 * Leads the scorer through two tabs, one for each team, and then creates the match. The picks live
 * in the store's createMatch state, which TeamPage and SelectionProgress read and goOn checks;
 * this screen itself holds just the captain alert and a handle on the tabs. Continue on the first
 * page moves on to the second, and on the second it calls createMatch with the fixture, in both
 * cases only if no team lacks its captain. Leaving the screen clears the team sheets.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { useSelector } from 'react-redux'

import type { RootState } from '#/app/store'
import { events, report } from '#/core/analytics'
import { decodeEntities } from '#/core/decodeEntities'
import { dispatch, getState } from '#/core/state/storeRef'
import { useTranslation } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import { SubmitButton } from '#/ui/controls/buttons/SubmitButton'
import { InfoModal } from '#/ui/controls/dialogs/InfoModal'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { SwiperTabs, type SwiperTabsHandle } from '#/ui/controls/tabs/SwiperTabs'
import { Box, HStack } from '#/ui/kit/Box'
import { newDesignColors } from '#/ui/theme/palettes'

import { createMatch } from '../createMatch'
import { clearTeamSheets } from '../createMatchSlice'
import { teamOf, type TeamNumber } from '../matchCreationDetails'
import { teamWithoutCaptain } from './captainCheck'
import { SelectionCard } from './SelectionCard'
import { SelectionProgress } from './SelectionProgress'
import { TeamPage } from './TeamPage'

/** The scorer picks both elevens, one after the other, and creates the match. */
export default function PlayerSelectionScreen() {
  const { t } = useTranslation()
  const { fixture } = useRoute<RouteProp<RootRoutes, 'playerSelectionScreen'>>().params
  const { teamOneName, teamTwoName } = fixture
  const isCreating = useSelector((state: RootState) => state.createMatch.isCreating)
  // The team whose captain is missing from the picked players. The alert is open as long as this
  // is set.
  const [lacksCaptain, setLacksCaptain] = useState<TeamNumber>()
  // Lets the button below the first page turn to the second.
  const tabs = useRef<SwiperTabsHandle>(null)

  // The empty list of dependencies makes this run once: the report goes out on mounting, and the
  // sheets are cleared on unmounting. While the match is being created the tabs are hidden but
  // this screen stays mounted, so the picks survive a failure.
  useEffect(() => {
    report(events.initPlayerSelection)
    return () => void dispatch(clearTeamSheets())
  }, [])

  const goOn = (page: TeamNumber) => {
    // Read from the store at the time of the press, so the check sees the latest picks without
    // this screen having to subscribe to them.
    const team = teamWithoutCaptain(getState().createMatch, page)
    // The order matters: a missing captain stops either page before anything else happens. Teams
    // count from 1 but tabs from 0, so index 1 is the page of team 2.
    if (team) setLacksCaptain(team)
    else if (page === 1) tabs.current?.changeActiveIndex(1)
    else void createMatch(fixture)
  }
  // Builds the tab of one team. Names may hold HTML entities, which the label would show as they
  // are if they weren't decoded.
  const page = (team: TeamNumber, teamName: string) => ({
    label: decodeEntities(teamName),
    component: <TeamPage clubId={fixture.clubId} team={team} />,
    render: (
      <Box bg={newDesignColors.white} p={13} style={{ gap: 12 }}>
        <SelectionProgress team={team} />
        <HStack>
          <SubmitButton title={t('CONTINUE')} onPress={() => goOn(team)} />
        </HStack>
      </Box>
    ),
  })
  const closeAlert = () => setLacksCaptain(undefined)
  return (
    <Box bg={newDesignColors.backgroundColor} style={{ flex: 1 }}>
      {/* Out of sight while the match is created, and as it was if that fails. */}
      <Box style={isCreating ? { display: 'none' } : { flex: 1 }}>
        <SwiperTabs
          ref={tabs}
          type="underlined"
          disableMountOnFocus
          Header={<SelectionCard fixture={fixture} />}
          tabs={[page(1, teamOneName || 'Team One'), page(2, teamTwoName || 'Team Two')]}
        />
      </Box>
      {isCreating && <LoaderComponent />}
      {lacksCaptain && (
        <InfoModal
          showModal
          headerTitle={t('ALERT')}
          description={`The Captain is not part of the selected team for ${decodeEntities(teamOf(getState().createMatch.matchDetails, lacksCaptain).name)}. Please select the correct captain or modify the player selection before creating the match.`}
          rightButtonTitle={t('CONTINUE')}
          onClickOk={closeAlert}
          onClose={closeAlert}
        />
      )}
    </Box>
  )
}
