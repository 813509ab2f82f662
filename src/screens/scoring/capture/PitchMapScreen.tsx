import { useRoute, type RouteProp } from '@react-navigation/native'
import { useState } from 'react'

import { getGlState } from '#/core/state/gl'
import { openScreen } from '#/navigation/navigate'
import type { RootRoutes } from '#/navigation/routes'
import { ACTION_LOGS, addActionsBeforeBallSave } from '#/scoring/engine'

import { finishDelivery } from '../live/entry/enterDelivery'
import { CaptureScreen } from './CaptureScreen'
import { pitchMapText, tapPitch, type PitchMap } from './pitch'
import { PitchPicture } from './PitchPicture'

/** Where the ball pitched and where it reached the batter. */
export default function PitchMapScreen() {
  const { data } = useRoute<RouteProp<RootRoutes, 'Pitch Map'>>().params
  const [map, setMap] = useState<PitchMap>({})

  const save = () => {
    addActionsBeforeBallSave(ACTION_LOGS.SAVE_PITCHMAP)
    const pitchMap = pitchMapText(map)
    if (getGlState().actions.actionsData.enableDirections) openScreen('Wagon Wheel', { data, pitchMap })
    else finishDelivery({ ...data, pitchMap })
  }
  return (
    <CaptureScreen delivery={data} cancelLog={ACTION_LOGS.PITCHMAP_CANCEL} onSave={save}>
      <PitchPicture map={map} onTap={(point) => setMap((before) => tapPitch(before, point))} />
    </CaptureScreen>
  )
}
