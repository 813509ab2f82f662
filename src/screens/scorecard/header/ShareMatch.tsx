import { useEffect, useEffectEvent } from 'react'

import { openScreen, openTab } from '#/navigation/navigate'
import { shareText } from '#/platform/links'
import { ShareSheet } from '#/screens/shared/ShareSheet'
import { scorecardLink } from '#/screens/shared/webLinks'

import type { MatchTabProps } from '../matchTabs'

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
  const writePost = () => {
    const teams = [headers?.teamOneName, headers?.teamTwoName].join(' and ')
    const post = `Hey! Check this match between ${teams} on Orvello. <br>Scorecard: <a href="${link}" target="_new"> ${link} </a>`
    openScreen('ManagePostScreen', {
      mode: 'Add',
      clubId: String(clubId),
      matchId: String(matchId),
      post,
      onSuccess: () => openTab('Home'),
    })
  }
  return <ShareSheet isOpen={isOpen} onClose={onClose} link={link} title="Match Scorecard" onPost={writePost} />
}
