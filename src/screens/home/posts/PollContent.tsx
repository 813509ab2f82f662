/*
 * Shows a poll's title, description, options and number of votes, or a placeholder if the post
 * came without its poll. The only state is whether the author is looking at the votes. It goes
 * down to PollOptions, which then shows the shares and takes no vote until they are hidden again.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'

import type { FeedPost } from '#/api/posts'
import { useTranslation } from '#/i18n'
import { toldWaiting } from '#/ui/controls/dialogs/told'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { Clipped } from '#/ui/controls/texts/Clipped'
import { Box, HStack, Pressable, thumbRoom } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'

import { isOwn } from './author'
import { PollOptions } from './PollOptions'
import { loadPoll } from './votes'

/**
 * Serves both the text and its clipping, so that whole lines show: four of them make 4 * 19 = 76.
 */
const lineHeight = 19

/** What a poll asks, and how it stands. Its author may look at the votes before he gives his own. */
export function PollContent({ post }: { post: FeedPost }) {
  const { t } = useTranslation()
  const [showsVotes, setShowsVotes] = useState(false)
  const { pollsData } = post
  // The placeholder gets an answer put together by hand: not loading, failed, and with a reload
  // that fetches this poll alone.
  if (!pollsData) {
    const reload = () => toldWaiting(loadPoll(post))
    return <NothingThere answer={{ isLoading: false, failure: {}, reload }} text="" hideImage />
  }
  const { title, pollDesc, pollVotes = 0, status } = pollsData
  // With status 1 PollOptions shows the shares anyway, so the switch is dropped. An own poll with
  // 3 votes and another status has it, one with 0 votes doesn't.
  const mayLook = isOwn(post) && pollVotes > 0 && status !== 1
  // A description is long from 151 characters on, whatever number of lines it takes.
  return (
    <Box style={styles.poll}>
      <Text variant="semiBoldText15Black">{title}</Text>
      {!!pollDesc && (
        <Clipped height={4 * lineHeight} isLong={pollDesc.length > 150}>
          <Text variant="regularText12DotColor" style={{ lineHeight }}>
            {pollDesc}
          </Text>
        </Clipped>
      )}
      <PollOptions post={post} showsVotes={mayLook && showsVotes} />
      <HStack style={styles.votes}>
        <Text variant="mediumText11DotColor">{`${pollVotes} Votes`}</Text>
        {mayLook && (
          <Pressable onPress={() => setShowsVotes(!showsVotes)} style={thumbRoom(16)}>
            <Text variant="semiBoldText11Primary">{t(showsVotes ? 'HIDE_VOTING' : 'SHOW_VOTING')}</Text>
          </Pressable>
        )}
      </HStack>
    </Box>
  )
}

const styles = StyleSheet.create({
  poll: { gap: 10, paddingHorizontal: 13 },
  votes: { alignItems: 'center', justifyContent: 'space-between' },
})
