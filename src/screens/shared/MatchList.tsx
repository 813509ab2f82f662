import type { ReactElement } from 'react'

import type { MatchListItem } from '#/api/matches'
import type { AnswerView } from '#/core/answers/useAnswer'
import { openScreen } from '#/navigation/navigate'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { TabList } from '#/ui/controls/tabs/TabList'

import { cardStyle } from './cardStyle'
import { MatchCard } from './MatchCard'
import { matchCentreParams } from './matchCentre'
import { summaryOfListItem } from './matchSummary'

interface MatchListProps {
  answer: Pick<AnswerView<unknown>, 'isLoading' | 'failure' | 'loadMore'> & { reload: () => Promise<unknown> }
  matches?: MatchListItem[]
  /** Says that there are none. */
  emptyText: string
  /** Shows them as results. */
  isResult?: boolean
  /** What the "more" button of a match does, where it has one. */
  onMore?: (match: MatchListItem) => (() => void) | undefined
  footer?: ReactElement
  loadingText?: string
}

/** Matches that lead to their match centres; more of them come at the end. */
export const MatchList = ({ answer, matches, emptyText, isResult = false, onMore, ...list }: MatchListProps) => (
  <TabList
    data={matches}
    keyOf={({ clubId, matchId }, index) => (matchId ? `${clubId} ${matchId}` : index)}
    renderRow={(match) => (
      <MatchCard
        match={summaryOfListItem(match)}
        isResult={isResult}
        onPress={() => openScreen('ScoreCardScreen', matchCentreParams({ ...match }))}
        onMore={onMore?.(match)}
        style={cardStyle}
      />
    )}
    empty={<NothingThere answer={answer} text={emptyText} hideImage={isResult} />}
    onEndReached={answer.loadMore}
    onRefresh={answer.reload}
    {...list}
  />
)
