import { useEffect, useState } from 'react'
import { ScrollView } from 'react-native'

import { isDone, type Reply } from '#/core/rest/judge'
import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { useGlSelector, useMatchSession } from '#/core/state/gl'
import type { MatchState } from '#/core/state/glTypes'
import { useTranslation } from '#/i18n'
import { excuteFunction, getDLInterruptionsThunk, type DLInterruption, type MatchSession } from '#/scoring/engine'
import { ofMatch } from '#/screens/shared/ofMatch'
import { useClose } from '#/screens/shared/useClose'
import { CustomButton } from '#/ui/controls/buttons/CustomButton'
import { DeleteButton } from '#/ui/controls/buttons/DeleteButton'
import { SubmitButton } from '#/ui/controls/buttons/SubmitButton'
import { InfoModal } from '#/ui/controls/dialogs/InfoModal'
import { Dropdown } from '#/ui/controls/inputs/Dropdown'
import { EmptyDataComponent } from '#/ui/controls/placeholders/EmptyDataComponent'
import { FailureNotice } from '#/ui/controls/placeholders/FailureNotice'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { deleteInterruption, inningsOf, saveInterruption, type LostOvers } from './interruptions'
import { LostOversModal } from './LostOversModal'

/** What the scorer is asked at the moment. */
type Question =
  | { about: 'delay' }
  /** Without an interruption it is a new one. */
  | { about: 'lostOvers'; interruption?: DLInterruption }
  | { about: 'deletion'; interruption: DLInterruption }

const fetchInterruptions = (session: MatchSession) => session.dispatch(getDLInterruptionsThunk())

/** The interruptions of the match by rain, with the overs that each has cost. */
export default ofMatch(function InterruptionsScreen() {
  const leave = useClose()
  const session = useMatchSession()
  const { t } = useTranslation()
  const [interruptions, setInterruptions] = useState<DLInterruption[]>()
  const [failure, setFailure] = useState<Reply>()
  const [isBusy, setIsBusy] = useState(true)
  const [question, setQuestion] = useState<Question>()
  const close = () => setQuestion(undefined)

  const show = (reply?: Reply<DLInterruption[]>) => {
    if (isDone(reply)) setInterruptions(reply.data ?? [])
    else setFailure(reply)
    setIsBusy(false)
    triggerForceUpdateForCreateBall()
  }
  useEffect(() => void fetchInterruptions(session).then(show), [session])

  /** Leaves the screen when the service has agreed. Else it may have done so unheard: the list tells. */
  const change = (send: () => Promise<boolean>) => {
    close()
    excuteFunction({
      callback: async () => {
        setIsBusy(true)
        if (!(await send())) show(await fetchInterruptions(session))
        else leave()
      },
    })
  }

  if (isBusy) return <LoaderComponent />
  return (
    <Box bg={newDesignColors.backgroundColor} style={{ flex: 1 }}>
      <ScrollView contentContainerStyle={{ flexGrow: 1, padding: 13, gap: 12 }}>
        {interruptions?.map((interruption, index) => (
          <Dropdown
            key={interruption.dlId}
            title={`Interruptions ${index + 1}`}
            render={
              <Interruption
                interruption={interruption}
                onEdit={() => setQuestion({ about: 'lostOvers', interruption })}
                onDelete={() => setQuestion({ about: 'deletion', interruption })}
              />
            }
          />
        ))}
        {!interruptions && <FailureNotice reply={failure} onTryAgain={() => fetchInterruptions(session).then(show)} />}
        {interruptions?.length === 0 && <EmptyDataComponent title={t('NO_INTERRUPTIONS')} />}
        <CustomButton
          title={t('ADD_INTERRUPTION')}
          textVariant="semiBoldText12White"
          pressableStyle={{ paddingVertical: 14, paddingHorizontal: 20 }}
          onPress={() => setQuestion({ about: 'delay' })}
        />
      </ScrollView>
      <HStack p={13} bg={newDesignColors.white}>
        <SubmitButton title={t('SAVE_CAMEL_CASE')} onPress={leave} pressableStyle={{ flex: 1, paddingVertical: 14 }} />
      </HStack>

      {question?.about === 'delay' && (
        <YesModal
          headerTitle={t('DELAY_MATCH')}
          description={t('IS_THIS_A_DELAYED_MATCH')}
          onClickOk={() => setQuestion({ about: 'lostOvers' })}
          onClose={close}
        />
      )}
      {question?.about === 'lostOvers' && (
        <LostOversModal
          lost={question.interruption?.reducedOvers}
          onSave={(lost: LostOvers) => change(() => saveInterruption(session, lost, question.interruption))}
          onClose={close}
        />
      )}
      {question?.about === 'deletion' && (
        <YesModal
          headerTitle={t('CONFIRM_DELETE')}
          description={t('ARE_YOU_SURE_TO_DELETE_THE_DL')}
          onClickOk={() => change(() => deleteInterruption(session, question.interruption))}
          onClose={close}
        />
      )}
    </Box>
  )
})

interface YesModalProps {
  headerTitle: string
  description: string
  onClickOk: () => void
  onClose: () => void
}

function YesModal({ onClose, ...question }: YesModalProps) {
  const { t } = useTranslation()
  return (
    <InfoModal
      showModal
      disableCancelButton={false}
      rightButtonTitle={t('YES')}
      onClickCancel={onClose}
      onClose={onClose}
      {...question}
    />
  )
}

/** The side that was batting. */
const sideOf =
  (session: MatchSession, interruption: DLInterruption) =>
  ({ continueScoring: { liveMatchDetails, battingTeamName } }: MatchState) => {
    const innings = inningsOf(session, interruption)
    if (innings === 1) return liveMatchDetails.teamOneName
    return innings === 2 ? liveMatchDetails.teamTwoName : battingTeamName
  }

interface InterruptionProps {
  interruption: DLInterruption
  onEdit: () => void
  onDelete: () => void
}

function Interruption({ interruption, onEdit, onDelete }: InterruptionProps) {
  const session = useMatchSession()
  const { t } = useTranslation()
  const side = useGlSelector(sideOf(session, interruption))
  return (
    <Box p={15} style={{ gap: 8 }}>
      <Text variant="mediumText12DotColor">{`${t('INTERRUPTION_OCCURRED_AT')}:`}</Text>
      <HtmlEntitiesText text={`${side} - ${interruption.interruptionAt}`} variant="semiBoldText13Black" />
      <Text variant="semiBoldText13Black">{`${t('OVERS_REDUCED')} - ${interruption.reducedOvers}`}</Text>
      <HStack mt={5} style={{ gap: 10 }}>
        <DeleteButton onPress={onDelete} />
        <SubmitButton title={t('EDIT')} onPress={onEdit} />
      </HStack>
    </Box>
  )
}
