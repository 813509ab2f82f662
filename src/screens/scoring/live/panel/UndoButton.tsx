/*
 * A button that hands the session to undo, disabled and dimmed while the match is busy or nothing
 * can be taken back.
 */
import { useGlSelector, useMatchSession } from '#/core/state/gl'
import { canUndo } from '#/scoring/engine'
import { Pressable } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'

import { isBusy } from '../isBusy'
import { ScoringIcon } from '../ScoringIcon'
import { undo } from './undo'

/** Takes back what the scorer did last. It fills its cell. */
export function UndoButton() {
  const session = useMatchSession()
  // Only isBusy looks at the state given to the selector; canUndo asks the session itself each
  // time the selector runs.
  const isDisabled = useGlSelector((state) => isBusy(state) || !canUndo(session))
  return (
    <Pressable
      disabled={isDisabled}
      ignoresBounces
      onPress={() => undo(session)}
      style={{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: 4, opacity: isDisabled ? 0.5 : 1 }}
    >
      <ScoringIcon name="undo" />
      <Text variant="mediumText12Primary">Undo</Text>
    </Pressable>
  )
}
