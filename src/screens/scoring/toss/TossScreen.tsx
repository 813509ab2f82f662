/*
 * Lets the scorer enter the toss by hand or by flipping a coin, and saves or abandons it. Both
 * ways fill the same two states, winner and decision, and saving is possible once both are set.
 * save translates them into the ids of the toss winner and of the side that bats first, and
 * saveToss does the rest. cancel resets the request for a change of toss and then either redraws
 * the scoring or leaves the screen.
 */
import { useNavigation } from '@react-navigation/native'
import { useEffect, useState, type ReactNode } from 'react'
import { ScrollView, StyleSheet } from 'react-native'

import { events, report } from '#/core/analytics'
import { rcc, triggerForceUpdateForCreateBall, useSelectiveForceUpdate } from '#/core/state/forceUpdate'
import { useMatchSession } from '#/core/state/gl'
import { useTranslation, type TextKey } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { ACTION_LOGS, addActionsBeforeBallSave, setChangeTossState, type MatchSession } from '#/scoring/engine'
import { ofMatch } from '#/screens/shared/ofMatch'
import { CancelButton } from '#/ui/controls/buttons/CancelButton'
import { PrimaryButton } from '#/ui/controls/buttons/PrimaryButton'
import { SubmitButton } from '#/ui/controls/buttons/SubmitButton'
import type { SelectOption } from '#/ui/controls/dialogs/SelectModalComponent'
import { Radio } from '#/ui/controls/inputs/Radio'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { Box, HStack } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { FlipCoin } from './FlipCoin'
import { saveToss } from './saveToss'

type Decision = 'BATTING' | 'BOWLING'
/**
 * Gives the order of the choices; the values also serve as translation keys for their labels.
 */
const decisions: Decision[] = ['BATTING', 'BOWLING']

/**
 * A tossWon that is missing or 0 counts as no toss.
 */
const isTossRecorded = (session: MatchSession) => Boolean(session.continueScoring.liveMatchDetails.tossWon)

/**
 * The action is logged before the comment screen opens, so the log keeps the order in which things
 * were done.
 */
function openComment(session: MatchSession) {
  addActionsBeforeBallSave(session, ACTION_LOGS.COMMENT_BUTTON)
  openScreen('ADD COMMENT', session.ids)
}

/** Records who won the toss and what he chose, before the first ball. */
export default ofMatch(function TossScreen() {
  const session = useMatchSession()
  useSelectiveForceUpdate(rcc.scoring.toss)
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  const { fixture } = session
  const [winner, setWinner] = useState<SelectOption>()
  const [decision, setDecision] = useState<Decision>()
  const [isSaving, setIsSaving] = useState(false)

  // The empty dependency list reports the toss once per mount and not again on every choice.
  useEffect(() => report(events.initToss), [])

  // The array is built anew on each render, which is why teams are compared by id below and not as
  // objects. FlipCoin needs exactly two, hence the tuple type.
  const teams: [SelectOption, SelectOption] = [
    { id: fixture.teamOne ?? 0, value: fixture.teamOneName ?? 'Team One' },
    { id: fixture.teamTwo ?? 0, value: fixture.teamTwoName ?? 'Team Two' },
  ]
  const save = async () => {
    // Repeats the condition that disables the button, and tells the compiler that both values are
    // set from here on.
    if (!winner || !decision) return
    // With teams 1 and 2, a winner 1 who chooses BOWLING gives batsFirst 2. If both teams carry
    // the same id there is no other one, and the winner stands in.
    const other = teams.find(({ id }) => id !== winner.id) ?? winner
    // The loader replaces the whole screen, so Save cannot be pressed twice. It also unmounts the
    // coin, whose pending draw is cancelled and cannot change the winner any more.
    setIsSaving(true)
    await saveToss(session, {
      winner: Number(winner.id),
      batsFirst: Number((decision === 'BATTING' ? winner : other).id),
    })
    // The choices live in this component and outlast the loader, so they are still there if the
    // toss was not saved.
    setIsSaving(false)
  }
  /** A change of the toss that is given up leaves the match as it was; without any toss there is nothing to score. */
  const cancel = () => {
    addActionsBeforeBallSave(session, ACTION_LOGS.CANCEL_TOSS)
    session.dispatch(setChangeTossState(false))
    // With a recorded toss there is no navigation here: the reset flag and the forced update bring
    // the change to the screen.
    if (isTossRecorded(session)) triggerForceUpdateForCreateBall()
    else goBack()
  }

  // This early return has to stay below all hooks, since React needs the same hooks in the same
  // order on every render.
  if (isSaving) return <LoaderComponent />
  return (
    <Box bg={newDesignColors.white} style={{ flex: 1 }}>
      <ScrollView contentContainerStyle={styles.content}>
        <Box style={styles.coin}>
          <FlipCoin
            teams={teams}
            onDraw={(team) => {
              // The drawn team is also set to bat, so the toss can be saved right after the flip.
              // Both answers can still be changed with the radios below.
              setWinner(team)
              setDecision('BATTING')
            }}
          />
          <Text variant="mediumText12DotColor">{t('TAP_TO_FLIP_THE_COIN')}</Text>
        </Box>

        <Section title="TOSS_WON_BY">
          {teams.map((team) => (
            <Choice
              key={team.id}
              label={team.value}
              isActive={team.id === winner?.id}
              onPress={() => setWinner(team)}
            />
          ))}
        </Section>
        {winner && (
          <Section title="TOSS_RESULT">
            {decisions.map((option) => (
              <Choice
                key={option}
                label={t(option)}
                isActive={option === decision}
                onPress={() => setDecision(option)}
              />
            ))}
          </Section>
        )}
        <PrimaryButton title={t('ADD_COMMENT')} onPress={() => openComment(session)} />
      </ScrollView>

      <HStack p={15} style={{ gap: 10 }}>
        <CancelButton title={t('CANCEL')} onPress={cancel} pressableStyle={styles.button} />
        <SubmitButton
          title={t('SAVE_CAMEL_CASE')}
          disabled={!winner || !decision}
          onPress={save}
          pressableStyle={[{ flex: 1 }, styles.button]}
        />
      </HStack>
    </Box>
  )
})

/**
 * Takes a translation key for its title, whereas Choice takes finished text, because team names
 * have no key.
 */
const Section = ({ title, children }: { title: TextKey; children: ReactNode }) => {
  const { t } = useTranslation()
  return (
    <Box style={{ gap: 8 }}>
      <Text variant="semiBoldText13Black">{t(title)}</Text>
      <HStack style={{ gap: 10 }}>{children}</HStack>
    </Box>
  )
}

/**
 * Holds no state of its own: the parent decides what is active, so one choice per section is
 * marked.
 */
const Choice = ({ label, isActive, onPress }: { label: string; isActive: boolean; onPress: () => void }) => (
  <Radio
    label={label}
    isActive={isActive}
    handlePress={onPress}
    pressableStyle={[styles.choice, isActive && styles.chosen]}
  />
)

const styles = StyleSheet.create({
  content: { padding: 15, gap: 24 },
  coin: { alignItems: 'center', gap: 10, paddingVertical: 10 },
  choice: {
    flex: 1,
    minHeight: 56,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: newDesignColors.borderColor,
  },
  chosen: { borderColor: newDesignColors.orange, backgroundColor: newDesignColors.ligntOrange },
  button: { paddingVertical: 14 },
})
