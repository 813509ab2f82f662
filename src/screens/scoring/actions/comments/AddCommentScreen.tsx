import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'

import { useGlSelector, useMatchSession } from '#/core/state/gl'
import { getLiveMatchDetails } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import { ACTION_LOGS, addActionsBeforeBallSave, excuteFunction } from '#/scoring/engine'
import { ofMatch } from '#/screens/shared/ofMatch'
import { useClose } from '#/screens/shared/useClose'
import { CancelButton } from '#/ui/controls/buttons/CancelButton'
import { SubmitButton } from '#/ui/controls/buttons/SubmitButton'
import { CheckBox } from '#/ui/controls/inputs/CheckBox'
import { Dropdown } from '#/ui/controls/inputs/Dropdown'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { AboveKeyboard } from '#/ui/kit/AboveKeyboard'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Field } from '#/ui/kit/Field'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'
import { variants } from '#/ui/theme/variants'

import { remarkOnLastBall, saveComment, suggestions } from './comments'
import { commentsList } from './phrases'

/** The scorer adds a line to the commentary, in his own words or with a phrase. */
export default ofMatch(function AddCommentScreen() {
  const close = useClose()
  const session = useMatchSession()
  const { t } = useTranslation()
  const { tossWon } = useGlSelector(getLiveMatchDetails)
  const [before] = useState(() => remarkOnLastBall(session))
  const [text, setText] = useState(before)
  const [isOnMatch, setIsOnMatch] = useState(false)
  const [isSaving, setIsSaving] = useState(false)

  useFocusEffect(useCallback(() => setText((typed) => session.Comment.selectedComment || typed), [session]))

  const chooseMatch = (isChosen: boolean) => {
    if (isChosen) addActionsBeforeBallSave(session, ACTION_LOGS.MATCH_COMMENT_SAVE)
    setIsOnMatch(isChosen)
    // What stands with the ball already is not meant for the match.
    setText((typed) => (isChosen && typed === before ? '' : typed || (isChosen ? '' : before)))
  }
  const cancel = () => {
    addActionsBeforeBallSave(session, ACTION_LOGS.COMMENT_CANCEL)
    close()
  }
  const save = async () => {
    setIsSaving(true)
    await saveComment(session, text, isOnMatch)
    close()
  }

  if (isSaving) return <LoaderComponent />
  return (
    <AboveKeyboard style={styles.screen}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <CommentField text={text} onChange={setText} />
        <CheckBox
          label={t('MATCH_LEVEL_COMMENTS')}
          checked={isOnMatch}
          disabled={!tossWon}
          onPress={chooseMatch}
          style={{ minHeight: 44 }}
        />
        <HStack style={{ alignItems: 'center', gap: 8 }}>
          <Icon name="info" size={18} color={newDesignColors.dotColor} />
          <Text variant="mediumText11DotColor" style={{ flex: 1 }}>
            You can select a comment from the below options also
          </Text>
        </HStack>
        {commentsList.map(({ title, data }) => (
          <Dropdown
            key={title}
            title={title}
            selectedItem={text}
            data={data.map((phrase) => ({ key: phrase, value: phrase, action: () => setText(phrase) }))}
          />
        ))}
      </ScrollView>
      <HStack p={13} bg={newDesignColors.white} style={{ gap: 10 }}>
        <CancelButton title={t('CANCEL')} onPress={cancel} pressableStyle={styles.button} />
        <SubmitButton
          title={t('SAVE_CAMEL_CASE')}
          disabled={!text}
          pressableStyle={styles.button}
          onPress={() => excuteFunction({ callback: save })}
        />
      </HStack>
    </AboveKeyboard>
  )
})

interface CommentFieldProps {
  text: string
  onChange: (text: string) => void
}

/** In a browser the field loses the focus when a press begins. What lies below it may not move before the press ends. */
const longestPress = 300

/** Offers the phrases that hold what is being typed. */
function CommentField({ text, onChange }: CommentFieldProps) {
  const { t } = useTranslation()
  const [isTyping, setIsTyping] = useState(false)
  const change = (typed: string) => {
    onChange(typed)
    setIsTyping(true)
  }
  return (
    <Box style={styles.card}>
      <Text variant="semiBoldText13Black">{t('COMMENTS')}</Text>
      <Field
        multiline
        accessibilityLabel={t('COMMENTS')}
        placeholder={t('WRITE_HERE')}
        value={text}
        onChangeText={change}
        onFocus={() => setIsTyping(false)}
        onBlur={() => setTimeout(() => setIsTyping(false), longestPress)}
        style={styles.field}
        inputStyle={[variants.text.mediumText14Black, styles.input]}
      />
      {isTyping && !text && <Text variant="mediumText12Red">{t('PLEASE_ENTER_COMMENTS')}</Text>}
      {isTyping && !!text && (
        <Suggestions
          phrases={suggestions(text)}
          onChoose={(phrase) => {
            onChange(phrase)
            setIsTyping(false)
          }}
        />
      )}
    </Box>
  )
}

function Suggestions({ phrases, onChoose }: { phrases: string[]; onChoose: (phrase: string) => void }) {
  const { t } = useTranslation()
  if (!phrases.length) return <Text variant="mediumTextDotColor">{t('NO_RESULTS_FOUND')}</Text>
  return (
    <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="handled" style={{ maxHeight: 220 }}>
      {phrases.map((phrase) => (
        <Pressable key={phrase} onPress={() => onChoose(phrase)} style={styles.suggestion}>
          <Text variant="mediumTextBlack">{phrase}</Text>
        </Pressable>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  button: { flex: 1, paddingVertical: 14 },
  screen: { backgroundColor: newDesignColors.backgroundColor },
  content: { padding: 13, gap: 12 },
  card: {
    gap: 10,
    padding: 15,
    ...frame,
  },
  field: { height: 110, paddingVertical: 10, borderRadius: 10 },
  input: { height: '100%', textAlignVertical: 'top' },
  suggestion: {
    minHeight: 44,
    justifyContent: 'center',
    paddingVertical: 8,
    borderTopWidth: 1,
    borderColor: newDesignColors.borderColor,
  },
})
