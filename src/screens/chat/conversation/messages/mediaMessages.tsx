import { useCallback, useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import dayjs from 'dayjs'

import type { ChatMessage, MapPosition } from '#/api/messages'
import { getFileSize, openLink } from '#/core/deviceActions'
import { getFileExtension } from '#/core/format'
import { HAS_MAP, MAPS_URL, RESOURCE_URL } from '#/core/settings'
import { openScreen } from '#/navigation/navigate'
import { PositionMap } from '#/platform/PositionMap'
import { VideoPlayer } from '#/platform/VideoPlayer'
import { Image } from '#/ui/kit/Image'
import { FileIcon, fileIconObj } from '#/ui/media/FileIcon'
import { Box, HStack } from '#/ui/kit/Box'
import { Drawing } from '#/ui/kit/Drawing'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { useConversationView } from '../conversationView'
import { Bubble } from './Bubble'
import { openPage, WebLink } from './WebLink'

type Message<Kind> = Extract<ChatMessage, { msgType: Kind }>

const side = 232

const addressOf = ({ uri, text }: Message<'IMAGE' | 'VIDEO'>) => uri ?? (text && RESOURCE_URL + text)

export function ChatMessageImage({ item }: { item: Message<'IMAGE' | 'VIDEO'> }) {
  const { conversation, openOptions } = useConversationView()
  const imageUrl = addressOf(item)
  const open = () => openScreen('ImagePreviewScreen', { conversation, imageUrl: imageUrl!, onPressMore: openOptions })
  return (
    <Bubble message={item} onPress={imageUrl ? open : undefined}>
      {!!imageUrl && <Image source={imageUrl} accessibilityLabel="Picture" style={styles.picture} />}
    </Bubble>
  )
}

export function ChatMessageVideo({ item }: { item: Message<'IMAGE' | 'VIDEO'> }) {
  const address = addressOf(item)
  const [height, setHeight] = useState(200)
  const handleVideoLoad = useCallback((heightForWidth: number) => setHeight(side * heightForWidth), [])
  return (
    <Bubble message={item}>
      {!!address && <VideoPlayer address={address} width={side} height={height} onLoad={handleVideoLoad} />}
    </Bubble>
  )
}

/** The size of a file in words, once the service has told it. */
function useFileSize(address: string) {
  const [size, setSize] = useState('')
  useEffect(() => {
    let isWanted = true
    void getFileSize(address).then((answer) => {
      // In place of a size it may say that there is none.
      if (isWanted) setSize(/^\d/.test(answer) ? answer : '')
    })
    return () => void (isWanted = false)
  }, [address])
  return size
}

export const ChatMessageFile = ({ item }: { item: Message<'FILE'> }) =>
  item.text ? <FileMessage message={item} path={item.text} /> : null

function FileMessage({ message, path }: { message: Message<'FILE'>; path: string }) {
  const isOwn = useConversationView().isOwn(message)
  const size = useFileSize(RESOURCE_URL + path)
  const color = isOwn ? newDesignColors.white : undefined
  const facts = [
    dayjs(message.timestamp).format('DD MMM, YYYY'),
    size,
    getFileExtension(message.fileType)?.toUpperCase(),
  ].filter(Boolean)
  return (
    <Bubble message={message}>
      <HStack style={styles.file}>
        <FileIcon {...fileIconObj.pdf!} />
        <Box style={styles.fileTexts}>
          <Text variant="regularText14Black" color={color} isTruncated style={styles.fileName}>
            {message.fileType}
          </Text>
          <Text variant="regularText10Black1" color={color}>
            {facts.join(' • ')}
          </Text>
        </Box>
        {!isOwn && <Icon name="circledDown" size={20} />}
      </HStack>
    </Bubble>
  )
}

export function ChatMessageLocation({ item }: { item: Message<'LOCATION'> }) {
  const { text: position } = item
  return (
    <Bubble message={item} onPress={position && (() => openMap(position))}>
      {position && (
        <Box accessibilityLabel="Map" style={styles.picture}>
          {HAS_MAP ? (
            <PositionMap
              size={side}
              latitude={Number(position.lat)}
              longitude={Number(position.long)}
              latitudeDelta={0.0922}
              longitudeDelta={0.0421}
            />
          ) : (
            <DrawnMap />
          )}
        </Box>
      )}
    </Bubble>
  )
}

const openMap = ({ lat, long }: MapPosition) =>
  openLink(`${MAPS_URL}/maps?q=${encodeURIComponent(`${lat},${long}`)}&z=17&hl=en`)

const street = { stroke: newDesignColors.white, strokeWidth: 7 }

/** Stands for a map where there is none. */
const DrawnMap = () => (
  <>
    <Drawing
      board={[116, 116]}
      width={side}
      height={side}
      paths={[
        { d: 'M0 0h116v116H0z', fill: '#DCE8D6' },
        { d: 'M70 0c-8 30 12 50 46 54V0z', fill: '#BBD6EC' },
        { d: 'M-5 84L121 62M30 -5L52 121M-5 34L62 22M96 66l8 55', ...street },
      ]}
    />
    <Box style={styles.pin}>
      <Icon name="place" size={44} color={newDesignColors.red} />
    </Box>
  </>
)

export function ChatMessageObject({ item }: { item: Message<'OBJECT'> }) {
  const isOwn = useConversationView().isOwn(item)
  if (!item.text) return <Bubble message={item} />
  const { text: address, image } = item.text
  return (
    <Bubble message={item} onPress={() => openPage(address)}>
      {!!image && <Image source={RESOURCE_URL + image} style={styles.picture} />}
      <Box w={side} style={{ maxWidth: '100%' }}>
        <WebLink message={item} address={address} color={isOwn ? newDesignColors.white : undefined} />
      </Box>
    </Bubble>
  )
}

const styles = StyleSheet.create({
  picture: { width: side, height: side, borderRadius: 8, overflow: 'hidden' },
  file: { alignItems: 'center', gap: 8 },
  fileTexts: { flexShrink: 1, gap: 4 },
  fileName: { maxWidth: 156, flexShrink: 1 },
  pin: { position: 'absolute', top: side / 2 - 41, left: side / 2 - 22 },
})
