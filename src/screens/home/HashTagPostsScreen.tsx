/*
 * Hands the posts found for the route's hashtag to the shared feed, marked so that the hashtags in
 * its rows don't lead anywhere.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'

import { getPostsByHashTagThunk } from '#/api/posts'
import { useAnswer } from '#/core/answers/useAnswer'
import type { RootRoutes } from '#/navigation/routes'

import { PostFeed } from './PostFeed'

/** All posts with one hashtag. */
export default function HashTagPostsScreen() {
  const { hashTag } = useRoute<RouteProp<RootRoutes, 'HashTagPostsScreen'>>().params
  return <PostFeed answer={useAnswer(getPostsByHashTagThunk, { hashTag })} isOfHashTag />
}
