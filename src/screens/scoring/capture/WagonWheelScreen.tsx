import { useRoute, type RouteProp } from '@react-navigation/native'
import { useState } from 'react'
import { useWindowDimensions } from 'react-native'

import { useMatchSession } from '#/core/state/gl'
import type { RootRoutes } from '#/navigation/routes'
import { ACTION_LOGS, addActionsBeforeBallSave } from '#/scoring/engine'
import { ofMatch } from '#/screens/shared/ofMatch'
import { striker } from '#/ui/field/field'
import { FieldPicture } from '#/ui/field/FieldPicture'
import type { Point } from '#/ui/field/pitch'
import { TapPicture } from '#/ui/field/TapPicture'

import { finishDelivery } from '../live/entry/enterDelivery'
import { CaptureScreen } from './CaptureScreen'
import { directionText, shotTo } from './field'

/** The lines that part the field around the striker. */
const guides: [Point, Point][] = [
  [striker, { x: 1773.7, y: 379.2 }],
  [striker, { x: 219.3, y: 371.5 }],
  [striker, { x: 234.7, y: 1640.3 }],
  [striker, { x: 1747.2, y: 1647.2 }],
  [
    { x: 0, y: 875 },
    { x: 1980, y: 876 },
  ],
  [
    { x: 990, y: 5 },
    { x: 995, y: 1995 },
  ],
]

/** Where the shot went. */
export default ofMatch(function WagonWheelScreen() {
  const session = useMatchSession()
  const { data, pitchMap } = useRoute<RouteProp<RootRoutes, 'Wagon Wheel'>>().params
  const { width } = useWindowDimensions()
  const [shot, setShot] = useState<Point>()

  const save = () => {
    addActionsBeforeBallSave(session, ACTION_LOGS.SAVE_WAGON_WHEEL)
    finishDelivery(session, data, { pitchMap, direction: shot && directionText(shot) })
  }
  return (
    <CaptureScreen delivery={data} cancelLog={ACTION_LOGS.WAGON_WHEEL_CANCEL} onSave={save}>
      <TapPicture width={width} height={width} label="Field" onTap={(tap) => setShot(shotTo(tap, width))}>
        {(scale) => (
          <FieldPicture width={width * scale} shots={shot ? [{ ...shot, color: '#D63B4E' }] : []} guides={guides} />
        )}
      </TapPicture>
    </CaptureScreen>
  )
})
