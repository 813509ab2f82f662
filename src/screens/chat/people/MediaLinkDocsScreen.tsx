/*
 * Loads the messages of a conversation and shares the one list among the tabs. Media and Links
 * each pick their part of it with a function from sharedMedia and pass it to Years, which puts the
 * messages under their years and leaves the drawing of a cell to its caller. The Docs tab shows a
 * fixed text and uses no messages.
 */
import { useState, type ReactNode } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native'

import { getMessagesThunk, type ChatMessage } from '#/api/messages'
import { useAnswer } from '#/core/answers/useAnswer'
import { RESOURCE_URL } from '#/core/settings'
import { VideoPlayer } from '#/platform/VideoPlayer'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { Tabs } from '#/ui/controls/tabs/Tabs'
import { Box, HStack } from '#/ui/kit/Box'
import { IconButton } from '#/ui/kit/Icon'
import { Image } from '#/ui/kit/Image'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { messagesOf } from '../conversation/heldMessages'
import { useConversation } from '../useConversation'
import { byYear, mediaOf, positionsOf } from './sharedMedia'

/** What was shared in a conversation, by kinds. */
export default function MediaLinkDocsScreen() {
  const answer = useAnswer(getMessagesThunk, messagesOf(useConversation()))
  if (answer.isLoading) return <LoaderComponent />
  // An answer without data counts as an empty list, so the tabs still open.
  const { data: messages = [] } = answer
  return (
    <Tabs
      tabType="normal"
      activeTextColor={newDesignColors.primaryColor}
      data={[
        { key: 'media', title: 'Media', children: <Media messages={messages} /> },
        { key: 'docs', title: 'Docs', children: <Text>Docs Screen</Text> },
        { key: 'links', title: 'Links', children: <Links messages={messages} /> },
      ]}
    />
  )
}

interface MessagesProps {
  messages: ChatMessage[]
}

/** Three share a row. */
const useSide = () => useWindowDimensions().width / 3

/**
 * Tiles are square, with a third of the window as their side: 130 on a window 390 wide. The side
 * is also passed to the player as a number, since it takes its width and height as props.
 */
function Media({ messages }: MessagesProps) {
  const side = useSide()
  const tile = [styles.tile, { width: side, height: side }]
  // All videos play and pause together.
  const [isPlaying, setIsPlaying] = useState(false)
  return (
    <Years
      messages={mediaOf(messages)}
      renderCell={({ msgType, text }) => {
        // The text of a picture or video is its path, which becomes an address only behind
        // RESOURCE_URL.
        const address = RESOURCE_URL + text
        if (msgType === 'IMAGE') return <Image source={address} accessibilityLabel="Picture" style={tile} />
        // Whatever mediaOf lets through that isn't an IMAGE is played as a video.
        return (
          <Box style={tile}>
            <VideoPlayer address={address} width={side} height={side} cover={{ isPlaying }} />
            <IconButton
              name="play"
              label="Play"
              size={48}
              color={newDesignColors.white}
              filled
              onPress={() => setIsPlaying(!isPlaying)}
              style={styles.play}
            />
          </Box>
        )
      }}
    />
  )
}

/**
 * Shows each position as plain coordinates: a lat of 48.2 and a long of 16.4 read "48.2,16.4".
 */
const Links = ({ messages }: MessagesProps) => (
  <Years
    messages={positionsOf(messages)}
    renderCell={({ text }) => (
      <Text variant="regularText12Black" style={styles.position}>{`${text!.lat},${text!.long}`}</Text>
    )}
  />
)

/**
 * The type parameter carries the narrower type of the picked messages into renderCell, which is
 * how Links can read lat and long from a text.
 */
interface YearsProps<Message> {
  messages: Message[]
  renderCell: (message: Message) => ReactNode
}

/** Three in a row, under the year that they are from. */
function Years<Message extends ChatMessage>({ messages, renderCell }: YearsProps<Message>) {
  // Cells a third of the window wide wrap after the third, so seven messages of a year make rows
  // of three, three and one. The title is the key of its block, so byYear must give each year only
  // once. A ScrollView renders all its cells at once, not just the visible ones.
  const side = useSide()
  return (
    <ScrollView contentContainerStyle={{ paddingBottom: 10 }}>
      {byYear(messages).map(({ title, ofYear }) => (
        <Box key={title}>
          <Text variant="boldTextBlack" p={10}>
            {title}
          </Text>
          <HStack style={{ flexWrap: 'wrap' }}>
            {ofYear.map((message) => (
              <Box key={message.messageId} w={side}>
                {renderCell(message)}
              </Box>
            ))}
          </HStack>
        </Box>
      ))}
    </ScrollView>
  )
}

/**
 * The play button has no offsets, so the centring of the tile places it in the middle, over the
 * video.
 */
const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: newDesignColors.grey3,
  },
  play: { position: 'absolute', margin: 0 },
  position: { padding: 10 },
})
