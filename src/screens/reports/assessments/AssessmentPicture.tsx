import type { Assessment } from '#/api/assessments'
import { DEFAULT_LEAGUE_IMAGE } from '#/core/settings'
import { Avatar } from '#/ui/controls/cards/Avatar'

export const AssessmentPicture = ({ assessment, size }: { assessment: Assessment; size: number }) => (
  <Avatar size={size} logoFilePath={assessment.imagePath || DEFAULT_LEAGUE_IMAGE} />
)
