import { useState } from 'react'

import { rcc, useSelectiveForceUpdate } from '#/core/state/forceUpdate'
import { useGlSelector, useMatchSession } from '#/core/state/gl'
import { getBowlerData, getLiveMatchDetails, getPrevBowlerData } from '#/core/state/selectors'
import { SELECT_BOWLER, SELECT_PREV_BOWLER } from '#/core/strings'
import { useTranslation } from '#/i18n'
import {
  ACTION_LOGS,
  addActionsBeforeBallSave,
  calculateBallsInOver,
  getAvailableBowlingTeamPlayers,
  type BowlerFigures,
  type MatchSession,
} from '#/scoring/engine'
import { Box } from '#/ui/kit/Box'

import { getPlayerRole } from '../playerRoles'
import { SelectPlayerModal } from '../SelectPlayerModal'
import { FiguresRow, TableHeader, useNameWithJersey } from './PlayerTable'
import { RunningOver } from './RunningOver'

const columns = ['O', 'M', 'R', 'W', 'Econ']
const columnsInBalls = ['B', 'M', 'R', 'W', 'Econ']

/** Everybody but the bowler of now. Asked for the previous one, the list holds him too. */
function replacements(session: MatchSession) {
  const { bowlingTeamPlayers, bowler, liveMatchDetails } = session.continueScoring
  return getAvailableBowlingTeamPlayers({
    players: bowlingTeamPlayers,
    bowlerId: bowler.id,
    jerseyNumbers: liveMatchDetails.playersLatestJerseyNumbers,
  })
}

/** Who bowls, who bowled the over before, and the over under way. */
export function BowlingStats() {
  const session = useMatchSession()
  useSelectiveForceUpdate(rcc.scoring.bowlingStats)
  const { t } = useTranslation()
  const isHundred = useGlSelector(getLiveMatchDetails).seriesType === '100b'
  const bowler = useGlSelector(getBowlerData)
  const previous = useGlSelector(getPrevBowlerData)
  const nameWithJersey = useNameWithJersey()
  const [role, setRole] = useState<typeof SELECT_BOWLER | typeof SELECT_PREV_BOWLER>()

  const figures = ({ balls, maiden, runs, wickets, economy }: BowlerFigures) => [
    isHundred ? balls : calculateBallsInOver(session.continueScoring, balls),
    maiden,
    runs,
    wickets,
    economy,
  ]
  const edit = (replaced: NonNullable<typeof role>) => () => {
    addActionsBeforeBallSave(session, ACTION_LOGS.EDIT_SELECT_BOWLER)
    setRole(replaced)
  }
  const close = () => setRole(undefined)
  return (
    <Box>
      <TableHeader title={t('BOWLING')} columns={isHundred ? columnsInBalls : columns} />
      {!!bowler.name && <FiguresRow player={bowler} figures={figures(bowler)} onEdit={edit(SELECT_BOWLER)} />}
      {!!previous.name && previous.id !== bowler.id && (
        <FiguresRow player={previous} figures={figures(previous)} onEdit={edit(SELECT_PREV_BOWLER)} />
      )}
      <RunningOver />

      {role && (
        <SelectPlayerModal
          title={t(role === SELECT_BOWLER ? 'REPLACE_BOWLER' : 'REPLACE_PREV_BOWLER')}
          role={role}
          players={replacements(session)}
          currentPlayerName={nameWithJersey(role === SELECT_BOWLER ? bowler : previous)}
          saveTitle={t('SAVE')}
          onSave={({ id }, selectedOver) => {
            addActionsBeforeBallSave(session, ACTION_LOGS.SELECT_PLAYER_SAVE(getPlayerRole(role)))
            void session.engine.editBowlerAndPrevBowler({
              newPlayerId: Number(id),
              playerRole: role,
              selectedOver,
            })
          }}
          onCancel={() => {
            addActionsBeforeBallSave(session, ACTION_LOGS.SELECT_PLAYER_CANCEL(getPlayerRole(role)))
            close()
          }}
          onClose={close}
        />
      )}
    </Box>
  )
}
