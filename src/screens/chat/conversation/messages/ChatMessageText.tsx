import { StyleSheet } from 'react-native'

import { getUrlMetaDataThunk, plainContent, type ChatMessage } from '#/api/messages'
import { useAnswer } from '#/core/answers/useAnswer'
import { isWebAddress } from '#/core/format'
import { useTranslation } from '#/i18n'
import { Box } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Image } from '#/ui/kit/Image'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { messageKinds } from '../../messageKinds'
import { useConversationView } from '../conversationView'
import { Bubble } from './Bubble'
import { WebLink } from './WebLink'

type TextMessage = Extract<ChatMessage, { msgType: 'TEXT' }>

interface ChatMessageTextProps {
  item: TextMessage
  /** The message that it answers, once it is there. */
  quoted?: ChatMessage
}

export function ChatMessageText({ item, quoted }: ChatMessageTextProps) {
  const { isOwn } = useConversationView()
  if (!item.text) return null
  if (item.isURL) return <LinkMessage message={item} address={item.text} />
  return (
    <Bubble message={item}>
      {quoted && <Quote message={item} answered={quoted} />}
      <Text variant="regularText14Black" style={isOwn(item) ? styles.own : styles.text}>
        {item.text}
      </Text>
    </Bubble>
  )
}

/** The page's picture and title come when the service knows them. */
function LinkMessage({ message, address }: { message: TextMessage; address: string }) {
  const { isOwn } = useConversationView()
  const { data: page } = useAnswer(getUrlMetaDataThunk, { urlStr: address })
  const hasPreview = Boolean(page?.image || page?.title)
  const color = isOwn(message) ? newDesignColors.white : hasPreview ? undefined : newDesignColors.black
  return (
    <Bubble message={message}>
      <Box w={224} style={styles.link}>
        {hasPreview && (
          <Box w={224} h={224} style={styles.preview}>
            {isWebAddress(page!.image) ? (
              <Image source={page!.image} accessibilityLabel={page!.title} style={StyleSheet.absoluteFill} />
            ) : (
              <Icon name="globe" size={60} />
            )}
          </Box>
        )}
        <WebLink message={message} address={address} color={color} />
        {!!page?.title && (
          <Text variant="regularText12Black" style={isOwn(message) && styles.white}>
            {page.title}
          </Text>
        )}
      </Box>
    </Bubble>
  )
}

function Quote({ message, answered }: { message: ChatMessage; answered: ChatMessage }) {
  const { t } = useTranslation()
  const { isOwn, nameOf } = useConversationView()
  const color = isOwn(message) ? newDesignColors.white : undefined
  const kind = messageKinds.get(answered.msgType)
  return (
    <Box bg={isOwn(message) ? newDesignColors.gradientColor1 : newDesignColors.grey4} style={styles.quote}>
      <Text variant="semiBoldText12Black" color={color} isTruncated>
        {nameOf(answered.sender)}
      </Text>
      <Text variant="regularText12Black" color={color} numberOfLines={3} style={styles.text}>
        {kind ? t(kind.label) : plainContent(answered)}
      </Text>
    </Box>
  )
}

const styles = StyleSheet.create({
  text: { flexShrink: 1 },
  own: { flexShrink: 1, textAlign: 'right', color: newDesignColors.white },
  white: { color: newDesignColors.white },
  link: { maxWidth: '100%', gap: 6 },
  preview: {
    maxWidth: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: newDesignColors.white,
  },
  quote: { padding: 8, gap: 2, borderRadius: 6, borderLeftWidth: 2, borderColor: newDesignColors.white },
})
