import { useRoute, type RouteProp } from '@react-navigation/native'
import { useState } from 'react'
import { useWindowDimensions } from 'react-native'

import type { RootRoutes } from '#/navigation/routes'
import { ACTION_LOGS, addActionsBeforeBallSave } from '#/scoring/engine'

import { finishDelivery } from '../live/entry/enterDelivery'
import { CaptureScreen } from './CaptureScreen'
import { directionText, shotTo, striker, type Shot } from './field'
import { FieldPicture } from './FieldPicture'

/** Where the shot went. */
export default function WagonWheelScreen() {
  const { data, pitchMap } = useRoute<RouteProp<RootRoutes, 'Wagon Wheel'>>().params
  const { width } = useWindowDimensions()
  const [shot, setShot] = useState<Shot>()

  const save = () => {
    addActionsBeforeBallSave(ACTION_LOGS.SAVE_WAGON_WHEEL)
    finishDelivery({ ...data, pitchMap, direction: shot && directionText(shot) })
  }
  return (
    <CaptureScreen delivery={data} cancelLog={ACTION_LOGS.WAGON_WHEEL_CANCEL} onSave={save}>
      <FieldPicture width={width} shot={shot ?? striker} onTap={(tap) => setShot(shotTo(tap, width))} />
    </CaptureScreen>
  )
}
