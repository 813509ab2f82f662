import { useRoute, type RouteProp } from '@react-navigation/native'
import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'

import { useGlSelector, useMatchSession } from '#/core/state/gl'
import { useTranslation } from '#/i18n'
import { backToScoring, closeScreensOf, screenInFront } from '#/navigation/navigate'
import type { RootRoutes } from '#/navigation/routes'
import { overInPlay } from '#/scoring/engine'
import { ofMatch } from '#/screens/shared/ofMatch'
import { useClose } from '#/screens/shared/useClose'
import { CancelButton } from '#/ui/controls/buttons/CancelButton'
import { SubmitButton } from '#/ui/controls/buttons/SubmitButton'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { SelectCard } from '#/ui/controls/inputs/SelectCard'
import { BgLoader } from '#/ui/controls/placeholders/BgLoader'
import { AboveKeyboard } from '#/ui/kit/AboveKeyboard'
import { Box, HStack } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'

import { BallFields } from './BallFields'
import { addBall, ballAt, ballsToEdit, overwriteBall, type BallForm } from './corrections'

const numbered = (id: number) => ({ id, value: String(id) })

const noBall: BallForm = {
  batsman: 0,
  runner: 0,
  bowler: 0,
  runs: '',
  ballType: 'Good Ball',
  outMethod: '',
  outPerson: 0,
  wicketTaker1: 0,
  wicketTaker2: 0,
}

/** The scorer writes down a ball that was missed, or another one in its place. */
export default ofMatch(function AddBallScreen() {
  const close = useClose()
  const session = useMatchSession()
  const { t } = useTranslation()
  const { innings, over } = useRoute<RouteProp<RootRoutes, 'AddBallsScreen'>>().params
  const state = useGlSelector(({ continueScoring }) => continueScoring)
  const [number, setNumber] = useState(1)
  const [form, setForm] = useState<BallForm>(() => {
    const { striker, nonStriker, bowler, currentInningsNumber, isSuperOverClicked } = state
    // In the over under way it is the next ball, and the last one may have been a wicket.
    const isNext = innings === currentInningsNumber && over > overInPlay(state) && !isSuperOverClicked
    const last = isNext ? undefined : ballsToEdit(state, innings).findLast((ball) => ball.over < over)
    if (!last) return { ...noBall, batsman: striker.id ?? 0, runner: nonStriker.id ?? 0, bowler: bowler.id ?? 0 }
    return { ...noBall, batsman: last.batsman, runner: last.runner, bowler: last.bowler }
  })
  const [question, setQuestion] = useState<keyof typeof questions>()
  const [isSaving, setIsSaving] = useState(false)
  const closeQuestion = () => setQuestion(undefined)

  const save = async (isSure = false) => {
    if (isSaving) return
    if (!form.runs) return setQuestion('runs')
    if (!form.batsman || !form.runner || !form.bowler) return setQuestion('players')
    const present = ballAt(state, innings, over - 1, number)
    if (present && !isSure) return setQuestion('exists')
    closeQuestion()
    const isInFront = screenInFront()
    setIsSaving(true)
    if (present) await overwriteBall(session, present, form)
    else await addBall(session, { inningsNumber: innings, over: over - 1, ball: number }, form)
    if (isInFront()) backToScoring(session)
    else closeScreensOf(session, ['AddBallsScreen', 'EditBallsScreenV1'])
  }
  const questions = {
    runs: { headerTitle: 'Warning!', text: 'Runs are mandatory', rightButtonTitle: t('OK'), onClickOk: closeQuestion },
    players: {
      headerTitle: 'Fill mandatory fields',
      text: 'Please fill all mandatory fields',
      disableCancelButton: true,
      onClickOk: closeQuestion,
    },
    exists: {
      headerTitle: 'Ball Exists',
      text: 'The selected ball already exists, edit the existing ball or delete the existing ball and add new ball again',
      onClickOk: () => save(true),
    },
  }
  const { text, ...modal } = questions[question ?? 'runs']
  const slots = state.liveMatchDetails.seriesType === '100b' ? 5 : 6
  return (
    <AboveKeyboard style={{ backgroundColor: newDesignColors.backgroundColor }}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ padding: 13, gap: 12 }}>
        <SelectCard
          title={t('BALL_NUMBER')}
          options={Array.from({ length: slots }, (_, index) => numbered(index + 1))}
          value={numbered(number)}
          onChange={({ id }) => setNumber(Number(id))}
        />
        <Box style={styles.card}>
          <Text variant="mediumText12Black">{`Ball Type : ${form.ballType}`}</Text>
          <Text variant="mediumText12Black">{`Runs : ${form.runs || 0}`}</Text>
        </Box>
        <Box style={styles.card}>
          <BallFields form={form} onChange={(part) => setForm({ ...form, ...part })} />
        </Box>
      </ScrollView>
      <HStack p={13} bg={newDesignColors.white} style={{ gap: 10 }}>
        <CancelButton title={t('CANCEL')} onPress={close} pressableStyle={styles.button} />
        <SubmitButton title={t('SAVE_CAMEL_CASE')} onPress={() => save()} pressableStyle={styles.button} />
      </HStack>
      <ModalComponent
        showModal={!!question}
        rightButtonTitle="Ok"
        {...modal}
        onClickCancel={closeQuestion}
        onClose={closeQuestion}
      >
        <Text variant="mediumText14Black" style={{ textAlign: 'center' }}>
          {text}
        </Text>
      </ModalComponent>
      {isSaving && <BgLoader />}
    </AboveKeyboard>
  )
})

const styles = StyleSheet.create({
  card: { ...frame, padding: 12, gap: 4 },
  button: { flex: 1, paddingVertical: 14 },
})
