import { useGlSelector } from '#/core/state/gl'
import type { GlState } from '#/core/state/glTypes'
import { Box } from '#/ui/kit/Box'
import { Spinner } from '#/ui/kit/Spinner'

import { UndoButton } from './UndoButton'

const isTakingBack = ({ continueScoring }: GlState) =>
  continueScoring.isUndoClicked && Boolean(continueScoring.meta.isLoading)

/** Keeps the undo within reach while there are no keys. */
export const ScoringPanelSideBar = () => (
  <Box w={60} style={{ justifyContent: 'center' }}>
    {useGlSelector(isTakingBack) ? <Spinner /> : <UndoButton />}
  </Box>
)
