/*
 * Draws an assessment's picture as a circle, a size of 60 giving a radius of 30, with a default
 * image when there is no URL.
 */
import type { Assessment } from '#/api/assessments'
import { getFileUrl } from '#/core/format'
import { DEFAULT_LEAGUE_IMAGE } from '#/core/settings'
import { Image } from '#/ui/kit/Image'

export const AssessmentPicture = ({ assessment, size }: { assessment: Assessment; size: number }) => (
  <Image
    source={getFileUrl(assessment.imagePath) ?? DEFAULT_LEAGUE_IMAGE}
    style={{ width: size, height: size, borderRadius: size / 2 }}
  />
)
