/*
 * Turns an answer with posts into a list with room for ads after its rows, for the home page as
 * well as for a hashtag. A loader stands in for everything, header included, until all answers
 * have come. Refreshing reloads them all, while reaching the end loads more posts only.
 */
import type { ReactElement } from 'react'

import type { FeedPost } from '#/api/posts'
import type { AnswerView } from '#/core/answers/useAnswer'
import { homeAdUnitIds } from '#/core/settings'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { TabList } from '#/ui/controls/tabs/TabList'
import { AdAfterRow } from '#/ui/ads/ads'

import { PostCard } from './posts/PostCard'

/**
 * Called twice, outside the component, so the list gets the same function at each render. One made
 * during rendering would be new each time and could make the list draw its rows again.
 */
const rowsWith = (areTagsLinks: boolean) =>
  function renderPost(post: FeedPost, index: number) {
    return (
      <>
        <PostCard post={post} areTagsLinks={areTagsLinks} />
        <AdAfterRow index={index} every={5} adUnits={homeAdUnitIds} />
      </>
    )
  }
const homeRow = rowsWith(true)
const hashTagRow = rowsWith(false)

interface PostFeedProps {
  answer: AnswerView<FeedPost[]>
  /** Stands above the posts. */
  header?: ReactElement
  /** What the header shows. It is waited for, and loaded anew, with the posts. */
  others?: AnswerView<unknown>[]
  isOfHashTag?: boolean
}

/** Posts below each other, as far as somebody reads. */
export function PostFeed({ answer, header, others = [], isOfHashTag = false }: PostFeedProps) {
  const answers = [answer, ...others]
  // The slowest answer decides. Only loading counts here, not failure: a failed one that has
  // stopped loading doesn't hold up the page.
  if (answers.some(({ isLoading }) => isLoading)) return <LoaderComponent />
  return (
    <TabList
      data={answer.data}
      keyOf={({ postId }) => postId}
      renderRow={isOfHashTag ? hashTagRow : homeRow}
      isFeed
      header={header}
      empty={<NothingThere answer={answer} text="" hideImage />}
      onEndReached={answer.loadMore}
      onRefresh={() => Promise.all(answers.map(({ reload }) => reload()))}
    />
  )
}
