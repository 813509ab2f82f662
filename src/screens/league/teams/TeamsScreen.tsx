/*
 * Lists the teams of a league or series page and offers a menu of actions for the team that is
 * pressed. `useTeams` supplies the answer and the user's rights, `teamRows` flattens the groups
 * into rows, and the pressed row is kept in `chosen`, from which both the action sheet and the
 * deletion take their team. Deleting goes from the sheet to a question in a modal, and only its OK
 * button sends the request. While that runs, a loader takes the place of the list.
 */
import { useRef, useState } from 'react'

import { deleteTeamThunk } from '#/api/teams'
import { decodeEntities } from '#/core/decodeEntities'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { ActionSheetComponent, type ActionSheetHandle } from '#/ui/controls/dialogs/ActionSheetComponent'
import { ModalMessage } from '#/ui/controls/dialogs/InfoModal'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { LiveScoringSectionHeaderComponent } from '#/ui/controls/headers/LiveScoringSectionHeaderComponent'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { TabList } from '#/ui/controls/tabs/TabList'
import { Box } from '#/ui/kit/Box'
import { useBusy } from '#/ui/kit/useBusy'
import { toldInModal } from '#/ui/controls/dialogs/told'

import { ListRow } from '../ListRow'
import type { SeriesTabProps } from '../seriesTab'
import { CreateTeamButton } from './CreateTeamButton'
import { openTeamForm } from './openTeamForm'
import { teamRows, type TeamRow } from './teamRows'
import { useTeams } from './useTeams'

/** What a series without teams says, to those who may add some and to the others. */
const emptyTexts = {
  league: ['LEAGUE_TEAMS_EMPTY', 'LEAGUE_TEAMS_EMPTY_NORMAL'],
  series: ['SERIES_TEAMS_EMPTY', 'SERIES_TEAMS_EMPTY_NORMAL'],
} as const

/** The teams of a series by their groups, with what an administrator can do with each. */
export function TeamsScreen(tab: SeriesTabProps & { page: keyof typeof emptyTexts }) {
  const { page, clubId, seriesId, choices } = tab
  const { t } = useTranslation()
  const { answer, series, isGuest, mayCreate } = useTeams(tab)
  const sheet = useRef<ActionSheetHandle>(null)
  // Stays set after the sheet has closed, because the question and `deleteChosen` come later and
  // still need the team. Only rows that have a team can set it, which is why the code below may
  // write `team!`.
  const [chosen, setChosen] = useState<TeamRow>()
  const [isAsking, setIsAsking] = useState(false)
  const { isBusy: isDeleting, run } = useBusy()
  const [forCreators, forOthers] = emptyTexts[page]

  // The details are offered to everybody. Editing and deleting depend on the flags of the team
  // itself and are withheld from guests whatever these say, so a team with neither flag leaves a
  // menu with one entry.
  const actionsFor = ({ team, groupId }: TeamRow) =>
    [
      {
        isOffered: true,
        title: t('TEAM_DETAILS'),
        action: () => openScreen('LeagueTeamTabs', { clubId, seriesId, teamId: team!.teamID }),
      },
      {
        isOffered: Boolean(team?.canUpdate) && !isGuest,
        title: t('EDIT_TEAM'),
        // The group is taken from the row, so the form receives the one under which the team was
        // listed.
        action: () => openTeamForm(clubId, series, { teamId: team!.teamID, groupId }),
      },
      {
        isOffered: Boolean(team?.canDelete) && !isGuest,
        title: t('DELETE_TEAM'),
        // Deletes nothing yet: it shows the modal, whose OK button runs `deleteChosen`.
        action: () => setIsAsking(true),
      },
    ].filter(({ isOffered }) => isOffered)

  async function deleteChosen() {
    // Closes the question before the request starts, so it can't be confirmed a second time while
    // the first deletion is under way.
    setIsAsking(false)
    await toldInModal(t('DELETE_TEAM'), deleteTeamThunk({ clubId, seriesId, teamId: chosen!.team!.teamID }))
  }

  // During a deletion the list is given no rows, so it shows `empty`, which is the loader then.
  // The choices above the list are hidden for the same time.
  return (
    <>
      {!isDeleting && choices}
      <TabList
        data={isDeleting ? [] : teamRows(answer.data?.teamsList)}
        keyOf={({ key }) => key}
        renderRow={(row) => (
          <>
            {!!row.title && <LiveScoringSectionHeaderComponent title={decodeEntities(row.title)} hideViewMore />}
            {row.team && (
              <ListRow
                title={row.team.teamName}
                logo={row.team.logo_file_path}
                facts={[
                  [t('CAPTAIN'), row.team.captainName || 'N/A'],
                  [t('VICE_CAPTAIN'), row.team.viceCaptainName || 'N/A'],
                ]}
                onPress={() => {
                  setChosen(row)
                  sheet.current?.open()
                }}
              />
            )}
          </>
        )}
        empty={
          isDeleting ? (
            <LoaderComponent />
          ) : (
            <Box pb={20} style={{ gap: 20 }}>
              <NothingThere answer={answer} text={t(mayCreate ? forCreators : forOthers)} hideImage />
              <CreateTeamButton {...tab} />
            </Box>
          )
        }
        footer={<Box h={70} />}
        onRefresh={answer.reload}
      />
      <ActionSheetComponent
        ref={sheet}
        title={decodeEntities(chosen?.team?.teamName)}
        actionSheetItems={chosen ? actionsFor(chosen) : []}
      />
      <ModalComponent
        showModal={isAsking}
        headerTitle={t('DELETE_TEAM')}
        rightButtonTitle={t('OK')}
        onClickOk={() => void run(deleteChosen)}
        onClickCancel={() => setIsAsking(false)}
        onClose={() => setIsAsking(false)}
      >
        <ModalMessage text={t('ARE_YOU_SURE_YOU_WANT_TO_DELETE_TEAM')} />
      </ModalComponent>
    </>
  )
}
