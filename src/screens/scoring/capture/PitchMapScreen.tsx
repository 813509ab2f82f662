import { useRoute, type RouteProp } from '@react-navigation/native'
import { useState } from 'react'

import { useMatchSession } from '#/core/state/gl'
import { openScreen } from '#/navigation/navigate'
import type { RootRoutes } from '#/navigation/routes'
import { ACTION_LOGS, addActionsBeforeBallSave } from '#/scoring/engine'
import { ofMatch } from '#/screens/shared/ofMatch'
import { pitchSize } from '#/ui/field/pitch'
import { pitchCells, PitchPicture, waysOfBalls } from '#/ui/field/PitchPicture'
import { TapPicture } from '#/ui/field/TapPicture'
import { newDesignColors } from '#/ui/theme/palettes'

import { finishDelivery } from '../live/entry/enterDelivery'
import { CaptureScreen } from './CaptureScreen'
import { pitchMapText, tapPitch, type PitchMap } from './pitch'

const tappedCell = '#B3B3B3'

/** Where the ball pitched and where it reached the batter. */
export default ofMatch(function PitchMapScreen() {
  const session = useMatchSession()
  const { data } = useRoute<RouteProp<RootRoutes, 'Pitch Map'>>().params
  const [map, setMap] = useState<PitchMap>({})

  const save = () => {
    addActionsBeforeBallSave(session, ACTION_LOGS.SAVE_PITCHMAP)
    const pitchMap = pitchMapText(map)
    if (session.actions.actionsData.enableDirections) openScreen('Wagon Wheel', { ...session.ids, data, pitchMap })
    else finishDelivery(session, data, { pitchMap })
  }
  const { batterCell, lengthCell, first, second } = map
  const isAtBatter = first !== second || !lengthCell
  return (
    <CaptureScreen delivery={data} cancelLog={ACTION_LOGS.PITCHMAP_CANCEL} onSave={save}>
      <TapPicture {...pitchSize} label="Pitch" onTap={(point) => setMap((before) => tapPitch(before, point))}>
        {(scale) => (
          <PitchPicture
            scale={scale}
            ground={pitchCells((cell) => (isAtBatter && cell === batterCell ? tappedCell : '#FFF2E2'))}
            marks={
              first && second ? waysOfBalls([{ lengthCell, first, second, color: newDesignColors.primaryColor }]) : []
            }
          />
        )}
      </TapPicture>
    </CaptureScreen>
  )
})
