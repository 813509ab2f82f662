/*
 * Lets the scorer choose an innings, an over and a ball, and then correct or delete that ball, or
 * go on to the screen that adds one. The screen stores the choices and works out what they point
 * at from the match state at each render, so its lists follow the scorebook. BallEditor keeps the
 * draft and asks before it reports back; the screen then has the engine do the work and shows a
 * save's outcome in SaveBanner. The end time of a save is part of the keys below, so the row and
 * the editor start afresh from the present record.
 */
import { useRef, useState, type ReactNode } from 'react'
import { ScrollView, StyleSheet } from 'react-native'

import { useGlSelector, useMatchSession } from '#/core/state/gl'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import {
  ACTION_LOGS,
  addActionsBeforeBallSave,
  deletePastBall,
  excuteFunction,
  type BallRecord,
} from '#/scoring/engine'
import { ofMatch } from '#/screens/shared/ofMatch'
import { useClose } from '#/screens/shared/useClose'
import { CustomButton } from '#/ui/controls/buttons/CustomButton'
import { SubmitButton } from '#/ui/controls/buttons/SubmitButton'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { SelectCard } from '#/ui/controls/inputs/SelectCard'
import { BgLoader } from '#/ui/controls/placeholders/BgLoader'
import { AboveKeyboard } from '#/ui/kit/AboveKeyboard'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'

import { ScoringCard } from '../live/card/ScoringCard'
import { placeOfBall } from '../live/strips/places'
import { BallMark } from '../live/strips/RunningOver'
import { BallFields, Pair } from './BallFields'
import {
  ballsInOver,
  ballsToEdit,
  bowlerScopes,
  formOf,
  inningsToEdit,
  isUnchanged,
  oversBegun,
  saveCorrection,
  type BallForm,
  type Scope,
} from './corrections'
import { SaveBanner, type Save } from './SaveBanner'

const numbered = (id: number) => ({ id, value: String(id) })

/** The scorer picks a ball that was bowled, and puts it right. */
export default ofMatch(function EditBallsScreen() {
  const close = useClose()
  const session = useMatchSession()
  const { t } = useTranslation()
  const state = useGlSelector(({ continueScoring }) => continueScoring)
  const allInnings = inningsToEdit(state)
  // Worked out once, at mount, so the choice stays put while the match goes on. A current innings
  // without records isn't in the list: with innings 2 just started and only [1] recorded, innings
  // 1 is shown. With no records at all it is 1.
  const [innings, setInnings] = useState(() => {
    const { currentInningsNumber, isSuperOverClicked } = state
    const isShown = !isSuperOverClicked && allInnings.includes(currentInningsNumber)
    return isShown ? currentInningsNumber : (allInnings.at(-1) ?? 1)
  })
  const balls = ballsToEdit(state, innings)
  const [chosenOver, setOver] = useState<number>()
  // Records count overs from 0 and the screen from 1: a last ball in over 3 shows as 4, and an
  // innings without balls as 1. The list of overs can go further than this, when a new bowler has
  // come but hasn't bowled.
  const over = chosenOver ?? (balls.at(-1)?.over ?? 0) + 1
  const inOver = ballsInOver(balls, over - 1)
  const [clientId, setClientId] = useState<BallRecord['clientId']>()
  // An id that isn't in this over, or none, falls back to the over's last ball, so a change of
  // over needs no reset of the id. An over without balls leaves this undefined, and the editor
  // isn't drawn.
  const ball = inOver.find((other) => other.clientId === clientId) ?? inOver.at(-1)
  const [lastSave, setLastSave] = useState<Save>()
  const [isDeleting, setIsDeleting] = useState(false)
  const isBusy = lastSave?.state === 'Saving'

  const save = async (corrected: BallRecord, form: BallForm, scope: Scope) => {
    if (isBusy) return
    const place = placeOfBall(corrected, state.liveMatchDetails.seriesType)
    setLastSave({ place, state: 'Saving' })
    const outcome = await saveCorrection(session, corrected, form, scope)
    setClientId(undefined)
    // The new endedAt remounts the editor, also after 'Not saved', so its form shows what the
    // record now holds instead of the old draft.
    setLastSave({ place, state: outcome, endedAt: Date.now() })
  }
  const remove = async (deleted: BallRecord) => {
    if (isDeleting) return
    // Not set back afterwards: the screen closes once the deletion has ended, and the loader is
    // shown until then.
    setIsDeleting(true)
    addActionsBeforeBallSave(session, ACTION_LOGS.EDIT_BALL_DELETE_SAVE(deleted.clientId))
    await deletePastBall(session, deleted)
    close()
  }
  const addBall = () => {
    addActionsBeforeBallSave(session, ACTION_LOGS.EDIT_ADD_BALL_OPENED)
    // The over goes along as shown, counted from 1, while the over of a record counts from 0.
    openScreen('AddBallsScreen', { ...session.ids, innings, over })
  }
  return (
    <AboveKeyboard style={{ backgroundColor: newDesignColors.backgroundColor }}>
      <ScoringCard />
      {lastSave && <SaveBanner {...lastSave} />}
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ padding: 13, gap: 12 }}>
        <Pair>
          <SelectCard
            title={t('SELECT_INNINGS')}
            options={allInnings.map((id) => ({ id, value: `Innings ${id}` }))}
            value={numbered(innings)}
            onChange={({ id }) => {
              setInnings(Number(id))
              // The other innings may have fewer overs, so the choice goes back to its newest one
              // with a ball.
              setOver(undefined)
            }}
          />
          <SelectCard
            title={t('SELECT_OVER')}
            options={Array.from({ length: oversBegun(state, innings) }, (_, index) => numbered(index + 1))}
            value={numbered(over)}
            onChange={({ id }) => setOver(Number(id))}
          />
        </Pair>
        <CustomButton
          type="link"
          title={`+ ${t('ADD_BALL')}`}
          textVariant="semiBoldText12Primary"
          pressableStyle={{ alignSelf: 'flex-end', minHeight: 44 }}
          onPress={() => excuteFunction({ callback: addBall })}
        />
        {ball && (
          <Box pointerEvents={isBusy ? 'none' : 'auto'} style={{ gap: 12, opacity: isBusy ? 0.5 : 1 }}>
            <Text variant="semiBoldText13Black">{t('SELECT_BALL')}</Text>
            <NewestInSight key={`${innings} ${over} ${lastSave?.endedAt}`}>
              {inOver.map((other) => (
                <Pressable
                  key={String(other.clientId)}
                  accessibilityRole="radio"
                  aria-checked={other === ball}
                  onPress={() => setClientId(other.clientId)}
                  style={[styles.ball, other === ball && { borderColor: newDesignColors.orange }]}
                >
                  <BallMark ball={other} />
                </Pressable>
              ))}
            </NewestInSight>
            <BallEditor
              key={`${ball.clientId} ${lastSave?.endedAt}`}
              ball={ball}
              onSave={(form, scope) => save(ball, form, scope)}
              onDelete={() => remove(ball)}
            />
          </Box>
        )}
      </ScrollView>
      {isDeleting && <BgLoader />}
    </AboveKeyboard>
  )
})

/** A row of balls that begins at its end, where the chosen one stands at first. */
function NewestInSight({ children }: { children: ReactNode }) {
  const row = useRef<ScrollView>(null)
  // A ref, as a change of it needs no redraw. It lets the row jump once, when its content is first
  // measured; later size changes leave the scroll position alone, and the screen gives a new key
  // to make it jump again.
  const isShown = useRef(false)
  const showEnd = () => {
    if (!isShown.current) row.current?.scrollToEnd({ animated: false })
    isShown.current = true
  }
  return (
    <ScrollView
      ref={row}
      horizontal
      keyboardShouldPersistTaps="handled"
      onContentSizeChange={showEnd}
      contentContainerStyle={{ gap: 6 }}
    >
      {children}
    </ScrollView>
  )
}

/**
 * The dialog that is open: 'delete' and 'update' ask before they act, while 'runs' just tells that
 * the field is empty.
 */
type Question = 'runs' | 'delete' | 'update'

interface BallEditorProps {
  ball: BallRecord
  onSave: (form: BallForm, scope: Scope) => void
  onDelete: () => void
}

/**
 * Holds a draft that the screen gets when the scorer confirms. The ball fills the form at mount
 * alone, so the screen must key this by ball, or the draft of one ball would be saved over
 * another.
 */
function BallEditor({ ball, onSave, onDelete }: BallEditorProps) {
  const session = useMatchSession()
  const { t } = useTranslation()
  const [form, setForm] = useState(formOf(ball))
  const [scope, setScope] = useState<Scope>({ isAllBalls: false, bowler: bowlerScopes[0] })
  const [question, setQuestion] = useState<Question>()
  const close = () => setQuestion(undefined)

  const askToDelete = () => {
    addActionsBeforeBallSave(session, ACTION_LOGS.EDIT_BALL_DELETE)
    setQuestion('delete')
  }
  const remove = () => {
    close()
    onDelete()
  }
  const save = () => {
    close()
    // The scope isn't compared: choosing all overs without another bowler counts as no change.
    // Emptying the dismissal counts as none either, since the ball's own is then taken.
    if (isUnchanged(ball, form)) ShowToast({ title: 'No Changes have been made', variant: 'Warning' })
    else onSave(form, scope)
  }
  const questions = {
    runs: { headerTitle: 'Warning!', text: 'Runs are mandatory', rightButtonTitle: t('YES'), onClickOk: close },
    delete: {
      headerTitle: t('DELETE_BALL'),
      text: t('ARE_YOU_SURE_TO_DELETE_THE_BALL'),
      rightButtonTitle: t('YES'),
      onClickOk: remove,
    },
    update: {
      headerTitle: t('UPDATE_BALLS'),
      text: t('CHANGES_CANNOT_BE_REVERTED'),
      rightButtonTitle: t('SAVE_CAMEL_CASE'),
      onClickOk: save,
    },
  }
  // The modal gets its props even when nothing is asked; 'update' supplies them while showModal is
  // false.
  const { text, ...modal } = questions[question ?? 'update']
  // Save opens the 'runs' notice for an empty field. A ball without runs passes, as its runs are
  // the text '0', which is truthy.
  return (
    <>
      <Box style={styles.card}>
        <BallFields
          hasDismissal
          form={form}
          onChange={(part) => setForm({ ...form, ...part })}
          scope={scope}
          onScopeChange={setScope}
        />
      </Box>
      <HStack style={{ gap: 10 }}>
        <CustomButton
          title={t('DELETE')}
          textVariant="mediumText12Red"
          pressableStyle={[styles.button, styles.delete]}
          onPress={() => excuteFunction({ callback: askToDelete })}
        />
        <SubmitButton
          title={t('SAVE_CAMEL_CASE')}
          pressableStyle={styles.button}
          onPress={() => (form.runs ? excuteFunction({ callback: () => setQuestion('update') }) : setQuestion('runs'))}
        />
      </HStack>
      <ModalComponent showModal={!!question} {...modal} onClickCancel={close} onClose={close}>
        <Text variant="mediumText14Black" style={{ textAlign: 'center' }}>
          {text}
        </Text>
      </ModalComponent>
    </>
  )
}

/**
 * The balls have their bottom border from the start, in a transparent colour, so choosing one
 * doesn't shift the row.
 */
const styles = StyleSheet.create({
  ball: { minWidth: 44, alignItems: 'center', padding: 6, borderBottomWidth: 2, borderColor: 'transparent' },
  card: { ...frame, padding: 12 },
  button: { flex: 1, paddingVertical: 14 },
  delete: { backgroundColor: newDesignColors.white, borderColor: newDesignColors.red },
})
