import { StyleSheet } from 'react-native'

import type { FeedPost } from '#/api/posts'
import { withAccount } from '#/core/session/guestMode'
import { Box, Pressable } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { useBusy } from '#/ui/kit/useBusy'
import { newDesignColors } from '#/ui/theme/palettes'

import { vote } from './votes'

interface PollOptionsProps {
  post: FeedPost
  /** Shows how others have voted before the user has. Meanwhile he can't vote. */
  showsVotes?: boolean
  /** Taller rows, for the dark page of a poll. */
  isTall?: boolean
}

/** The options of a poll. A press votes; from then on each shows its share of the votes. */
export function PollOptions({
  post: { pollsData, pollsResponse },
  showsVotes = false,
  isTall = false,
}: PollOptionsProps) {
  const { run } = useBusy()
  const isClosed = pollsData?.status === 1 || showsVotes
  return (
    <Box style={{ gap: isTall ? 10 : 8 }}>
      {pollsData?.pollOptions?.map((option) => {
        // Without the votes, which may not have come, nothing is said of them.
        const percentage = pollsResponse && (pollsResponse[option.id]?.pollsPercentage ?? 0)
        return (
          <Pressable
            key={option.id}
            // A disabled one would leave its presses to the card.
            accessibilityRole={isClosed ? 'none' : 'button'}
            onPress={isClosed ? undefined : () => withAccount(() => void run(() => vote(option)))}
            style={[styles.option, { minHeight: isTall ? 48 : 35 }]}
          >
            {isClosed && !!percentage && (
              // Phones would leave the option's padding out of its width.
              <Box style={StyleSheet.absoluteFill}>
                <Box w={`${percentage}%`} style={styles.bar} />
              </Box>
            )}
            <Text variant="mediumText12Black" style={{ flex: 1, minWidth: 0 }}>
              {option.pollOption}
            </Text>
            {isClosed && percentage !== undefined && <Text variant="mediumText12Black">{`${percentage}%`}</Text>}
          </Pressable>
        )
      })}
    </Box>
  )
}

const styles = StyleSheet.create({
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    overflow: 'hidden',
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: newDesignColors.borderColor,
    backgroundColor: newDesignColors.white,
  },
  bar: { flex: 1, backgroundColor: newDesignColors.primaryColor50Opacity },
})
