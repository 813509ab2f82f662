import { useState } from 'react'
import { StyleSheet } from 'react-native'

import { rcc, triggerForceUpdateForCreateBall, useSelectiveForceUpdate } from '#/core/state/forceUpdate'
import { useGlSelector, useMatchSession } from '#/core/state/gl'
import { getNonStrikerData, getStrikerData } from '#/core/state/selectors'
import { SELECT_BATTER, SELECT_RUNNER } from '#/core/strings'
import { useTranslation } from '#/i18n'
import { ACTION_LOGS, addActionsBeforeBallSave, type BatterFigures, type MatchSession } from '#/scoring/engine'
import { Box, Pressable } from '#/ui/kit/Box'
import { newDesignColors } from '#/ui/theme/palettes'

import { offeredPlayers } from '../offeredPlayers'
import { getPlayerRole } from '../playerRoles'
import { ScoringIcon } from '../ScoringIcon'
import { SelectPlayerModal } from '../SelectPlayerModal'
import { FiguresRow, TableHeader, useNameWithJersey, useRowHeight } from './PlayerTable'

const columns = ['R', 'B', '4s', '6s', 'SR']
const figures = (batter: BatterFigures) => [
  batter.runs,
  batter.balls,
  batter['4s'],
  batter['6s'],
  (batter.sr || 0).toFixed(2),
]

/** The icon stands beside both rows. */
const swapWidth = 26

function swapEnds(session: MatchSession) {
  addActionsBeforeBallSave(session, ACTION_LOGS.SWAP_PLAYERS)
  session.engine.swapEnds()
  triggerForceUpdateForCreateBall()
}

/** Who is in. The one on strike comes first. */
export function BattingStats() {
  const session = useMatchSession()
  useSelectiveForceUpdate(rcc.scoring.battingStats)
  const { t } = useTranslation()
  const striker = useGlSelector(getStrikerData)
  const nonStriker = useGlSelector(getNonStrikerData)
  const nameWithJersey = useNameWithJersey()
  const rowHeight = useRowHeight()
  const [role, setRole] = useState<typeof SELECT_BATTER | typeof SELECT_RUNNER>()

  const edit = (replaced: NonNullable<typeof role>, log: string) => () => {
    addActionsBeforeBallSave(session, log)
    setRole(replaced)
  }
  const close = () => setRole(undefined)
  return (
    <Box>
      <TableHeader title={t('BATTING')} columns={columns} />
      {!!striker.name && (
        <FiguresRow
          player={striker}
          figures={figures(striker)}
          onEdit={edit(SELECT_BATTER, ACTION_LOGS.EDIT_SELECT_BATSMAN)}
          indent={swapWidth}
          bg={newDesignColors.backgroundColor}
        />
      )}
      {!!nonStriker.name && (
        <FiguresRow
          player={nonStriker}
          figures={figures(nonStriker)}
          onEdit={edit(SELECT_RUNNER, ACTION_LOGS.EDIT_SELECT_RUNNER)}
          indent={swapWidth}
        />
      )}
      {!!striker.name && !!nonStriker.name && (
        <Pressable
          accessibilityLabel="Swap Players"
          onPress={() => swapEnds(session)}
          style={[styles.swap, { height: 2 * rowHeight }]}
        >
          <ScoringIcon name="swap" size={22} />
        </Pressable>
      )}

      {role && (
        <SelectPlayerModal
          title={t(role === SELECT_BATTER ? 'REPLACE_BATTER' : 'REPLACE_RUNNER')}
          role={role}
          players={offeredPlayers(session, role)}
          currentPlayerName={nameWithJersey(role === SELECT_BATTER ? striker : nonStriker)}
          onSave={({ id }) => {
            addActionsBeforeBallSave(session, ACTION_LOGS.SELECT_PLAYER_SAVE(getPlayerRole(role)))
            void session.engine.editStrikerAndNonStriker({ newPlayerId: Number(id), playerRole: role })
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

const styles = StyleSheet.create({
  swap: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    width: 12 + swapWidth,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
