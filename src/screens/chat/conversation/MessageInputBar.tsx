import { Platform, StyleSheet } from 'react-native'

import type { ChatMessage } from '#/api/messages'
import { useTranslation } from '#/i18n'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Drawing } from '#/ui/kit/Drawing'
import { Field } from '#/ui/kit/Field'
import { IconButton } from '#/ui/kit/Icon'
import { Spinner } from '#/ui/kit/Spinner'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

interface MessageInputBarProps {
  message: string
  setMessage: (text: string) => void
  /** Something is on its way: it has to arrive before the next message goes. */
  isSending: boolean
  onClickSendMessage: () => void
  /** The message that is answered, and who wrote it. */
  answered?: ChatMessage
  answeredName?: string
  endReply: () => void
  openAttachments: () => void
  openEmojis: () => void
}

export function MessageInputBar(bar: MessageInputBarProps) {
  const { t } = useTranslation()
  const { message, answered } = bar
  return (
    <>
      {answered && (
        <Box style={styles.reply}>
          <HStack style={styles.replyHead}>
            <Text variant="semiBoldText12White" isTruncated style={styles.wide}>
              {bar.answeredName}
            </Text>
            <IconButton name="close" label="Close" size={18} color={newDesignColors.white} onPress={bar.endReply} />
          </HStack>
          {answered.msgType === 'TEXT' && (
            <Text variant="regularText12White" numberOfLines={2} style={styles.quoted}>
              {answered.text}
            </Text>
          )}
        </Box>
      )}
      <HStack style={styles.bar}>
        <IconButton name="clip" label={t('SELECT_ATTACHMENT_SOURCE')} onPress={bar.openAttachments} />
        <IconButton name="smile" label="Emoji" onPress={bar.openEmojis} />
        <Field
          multiline
          numberOfLines={isBrowser ? 1 : undefined}
          value={message}
          onChangeText={bar.setMessage}
          placeholder={t('MESSAGE')}
          accessibilityLabel={t('MESSAGE')}
          inputStyle={styles.text}
          style={styles.field}
        />
        {bar.isSending ? (
          <Spinner accessibilityLabel="Sending" style={styles.spinner} />
        ) : (
          <Pressable
            accessibilityLabel="Send"
            disabled={!message}
            onPress={bar.onClickSendMessage}
            style={!message && styles.disabled}
          >
            <SendIcon />
          </Pressable>
        )}
      </HStack>
    </>
  )
}

const SendIcon = () => (
  <Drawing
    board={[134, 134]}
    width={34}
    height={34}
    paths={[
      {
        d: 'M67 3a64 64 0 1 0 0 128a64 64 0 1 0 0-128z',
        fill: newDesignColors.primaryColor,
        stroke: '#D9DADC',
        strokeWidth: 3,
      },
      { d: 'M37 36L106 67L37 98L46 67z', fill: '#FBFCFD' },
      { d: 'M46 67H74', stroke: newDesignColors.primaryColor, strokeWidth: 6 },
    ]}
  />
)

/** It has to be told that a second line needs room. */
const isBrowser = Platform.OS === 'web'

const styles = StyleSheet.create({
  wide: { flex: 1 },
  reply: {
    marginHorizontal: 13,
    padding: 10,
    gap: 4,
    borderRadius: 8,
    borderLeftWidth: 4,
    borderColor: newDesignColors.primaryColor,
    backgroundColor: newDesignColors.secondaryColor,
  },
  replyHead: { alignItems: 'center', gap: 10 },
  quoted: { flexShrink: 1 },
  bar: {
    height: 60,
    alignItems: 'center',
    gap: 10,
    marginHorizontal: 13,
    marginVertical: 6,
    paddingHorizontal: 13,
    borderWidth: 1,
    borderRadius: 30,
    borderColor: newDesignColors.borderColor,
    backgroundColor: newDesignColors.white,
  },
  field: { flex: 1, height: 44, borderWidth: 0, paddingHorizontal: 0 },
  text: {
    // Two lines.
    maxHeight: 40,
    lineHeight: 20,
    fontSize: 14,
    ...(isBrowser && ({ fieldSizing: 'content' } as object)),
  },
  spinner: { width: 34 },
  disabled: { opacity: 0.5 },
})
