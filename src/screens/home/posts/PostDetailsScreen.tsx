/*
 * Loads one post by the id in the route and shows it as a card above an ad banner. While there is
 * no post, a placeholder that knows the answer takes its place. If a post that was there
 * disappears from the answer, the screen closes itself.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef } from 'react'
import { ScrollView } from 'react-native'

import { getPostByIdThunk } from '#/api/posts'
import { useAnswer } from '#/core/answers/useAnswer'
import { stickyFooterAdUnitId } from '#/core/settings'
import { useTranslation } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import { useClose } from '#/screens/shared/useClose'
import { AdBanner } from '#/ui/ads/ads'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'

import { PostCard } from './PostCard'

/** The post or poll that a link, a push message or a notification is about. */
export default function PostDetailsScreen() {
  const { t } = useTranslation()
  const { postId } = useRoute<RouteProp<RootRoutes, 'PostDetailsScreen'>>().params
  const answer = useAnswer(getPostByIdThunk, { postId })
  const post = answer.data

  // Lets the effect call the current close function without depending on it, so it runs only when
  // the post changes.
  const close = useEffectEvent(useClose())
  // Tells a post that has gone from one that hasn't come yet, as both leave `post` empty. Empty,
  // post, empty closes at the third step, not at the first.
  const wasThere = useRef(false)
  useEffect(() => {
    // Once it is deleted there is nothing to stay for.
    if (!post && wasThere.current) close()
    // Has to follow the check, which needs the value from the run before.
    wasThere.current = Boolean(post)
  }, [post])

  return (
    <>
      <ScrollView contentContainerStyle={{ flexGrow: 1 }}>
        {post ? <PostCard post={post} /> : <NothingThere answer={answer} text={t('NO_DATA_FOUND')} />}
      </ScrollView>
      <AdBanner adUnitId={stickyFooterAdUnitId.id} />
    </>
  )
}
