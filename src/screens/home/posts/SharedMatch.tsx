import type { MatchIds } from '#/api/ids'
import { matchOfPost } from '#/api/posts'
import { getScoreCardSummaryThunk } from '#/api/scorecards'
import { useAnswer } from '#/core/answers/useAnswer'
import { ScorecardSummaryComponent } from '#/screens/shared/ScorecardSummaryComponent'
import { Box } from '#/ui/kit/Box'

interface SharedMatchProps extends Partial<MatchIds> {
  /** The room beside it. */
  mx?: number
}

/** The match that a post is about, if there is one. */
export function SharedMatch({ mx, ...post }: SharedMatchProps) {
  const { data } = useAnswer(getScoreCardSummaryThunk, matchOfPost(post))
  if (!data || !Object.keys(data).length) return null
  return (
    <Box mx={mx}>
      <ScorecardSummaryComponent scoreCardSummary={data} />
    </Box>
  )
}
