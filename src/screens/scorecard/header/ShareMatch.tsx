/*
 * Picks how a match is shared when `isOpen` turns true. A scorecard gets a sheet with its web link
 * and a way to post about it, while a stream draws nothing and goes straight to sharing its
 * address.
 */
import { useEffect, useEffectEvent } from 'react'

import { shareText } from '#/platform/links'
import { ShareSheet } from '#/screens/shared/ShareSheet'
import { scorecardLink } from '#/screens/shared/webLinks'

import type { MatchTabProps } from '../matchTabs'
import { postAboutMatch } from '../postAboutMatch'

interface ShareMatchProps extends MatchTabProps {
  isVideo?: boolean
  isOpen: boolean
  onClose: () => void
}

/** Shares a match in a post, a conversation or another app; of a stream, its address. */
export function ShareMatch({ isVideo = false, ...props }: ShareMatchProps) {
  return isVideo ? <ShareVideo {...props} /> : <ShareScorecard {...props} />
}

function ShareVideo({ match, isOpen, onClose }: ShareMatchProps) {
  // An effect event reads the latest `match` and `onClose`, so the effect can depend on `isOpen`
  // alone. Closing first lets the owner reset the flag, without which a second opening would not
  // trigger the effect.
  const share = useEffectEvent(() => {
    onClose()
    shareText(match.live_streaming_link ?? '').catch(console.log)
  })
  useEffect(() => {
    if (isOpen) share()
  }, [isOpen])
  return null
}

function ShareScorecard({ clubId, matchId, headers, isOpen, onClose }: ShareMatchProps) {
  const link = scorecardLink({ clubId, matchId })
  const post = () => postAboutMatch({ clubId, matchId }, headers)
  return <ShareSheet isOpen={isOpen} onClose={onClose} link={link} title="Match Scorecard" onPost={post} />
}
