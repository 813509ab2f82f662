import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useEffectEvent, useState } from 'react'
import { AppState, Platform, ScrollView } from 'react-native'
import { useSelector } from 'react-redux'

import { events, report } from '#/core/analytics'
import { VERSION_NO } from '#/core/settings'
import { rcc, useSelectiveForceUpdate } from '#/core/state/forceUpdate'
import { useGlSelector, useMatchSession } from '#/core/state/gl'
import type { MatchState } from '#/core/state/glTypes'
import { getIsConnected } from '#/core/state/selectors'
import { getStoredValueForKey } from '#/core/storage'
import { useTranslation } from '#/i18n'
import {
  ACTION_LOGS,
  addActionsBeforeBallSave,
  connectAndSendToHC05,
  takeInHand,
  type MatchSession,
} from '#/scoring/engine'
import { ofMatch } from '#/screens/shared/ofMatch'
import { InfoModal } from '#/ui/controls/dialogs/InfoModal'
import { FailureNotice } from '#/ui/controls/placeholders/FailureNotice'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { Box } from '#/ui/kit/Box'
import { newDesignColors } from '#/ui/theme/palettes'

import { askIfLeftBehind } from '../offline/unsavedBalls'
import { UnsavedBallsModal } from '../offline/UnsavedBallsModal'
import TossScreen from '../toss/TossScreen'
import { ScoringCard } from './card/ScoringCard'
import { inTime, isNothingKnown, leaveMatch, openMatch } from './openMatch'
import { openScorecard } from './openScorecard'
import { ScoringPanel } from './panel/ScoringPanel'
import { openFirstInnings } from './startingRuns'
import { BattingStats } from './strips/BattingStats'
import { BowlingStats } from './strips/BowlingStats'
import { LastBallDescription } from './strips/LastBallDescription'

/** A match that couldn't be loaded may well have its toss. */
const isTossDue = ({ continueScoring: { liveMatchDetails, isChangeTossRequested } }: MatchState) =>
  isChangeTossRequested || (Boolean(liveMatchDetails.matchId) && !liveMatchDetails.tossWon)

function beginSession(session: MatchSession) {
  if (Platform.OS === 'android' && getStoredValueForKey('connectToScoreboard')) {
    void connectAndSendToHC05(session, { showDevicesModal: false })
  }
  report(events.liveScoringSuccessful)
}

/** Where the scorer stands during a match. */
export default ofMatch(function ScoringScreen() {
  const session = useMatchSession()
  useSelectiveForceUpdate(rcc.scoringScreen)
  const { t } = useTranslation()
  const isConnected = useSelector(getIsConnected)
  const [isLoading, setIsLoading] = useState(true)
  /** Whether it is settled what becomes of balls from earlier sessions. Those of this one are nobody's question. */
  const [isSettled, setIsSettled] = useState(false)
  // Held here, since a failure is told after the loader has taken everything below off the screen.
  const [failure, setFailure] = useState<string>()

  useEffect(() => {
    beginSession(session)
    void openMatch(session).then(() => setIsLoading(false))
    return () => leaveMatch(session)
  }, [session])

  useFocusEffect(useCallback(() => takeInHand(session), [session]))

  const complete = async () => {
    const isWaiting = isNothingKnown(session)
    if (isWaiting) setIsLoading(true)
    await inTime(session, session.loader.load())
    if (isWaiting) setIsLoading(false)
  }
  const completeMatch = useEffectEvent(() => {
    if (!isConnected || isLoading) return
    void complete()
    if (isSettled) void askIfLeftBehind(session)
  })
  useEffect(() => {
    addActionsBeforeBallSave(session, ACTION_LOGS.APP_INIT(VERSION_NO))
    completeMatch()
  }, [session, isConnected])
  useEffect(() => {
    // While the phone lay there, somebody else may have gone on.
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return
      session.loader.doubt()
      completeMatch()
    })
    return () => subscription.remove()
  }, [session])

  const isReady = isSettled && session.loader.isComplete
  useEffect(() => {
    if (isReady) void openFirstInnings(session)
  }, [session, isReady])

  const isTossShown = useGlSelector(isTossDue)
  if (isLoading) return <LoaderComponent />
  if (isNothingKnown(session)) return <FailureNotice onTryAgain={complete} />
  if (isTossShown) return <TossScreen />
  return (
    <Box bg={newDesignColors.white} style={{ flex: 1 }}>
      {!isSettled && <UnsavedBallsModal onSettled={() => setIsSettled(true)} />}
      <ScrollView
        style={{ flexGrow: 0, flexShrink: 1 }}
        contentContainerStyle={{ backgroundColor: newDesignColors.white }}
      >
        <ScoringCard onClickScorecard={() => openScorecard(session)} />
        <LastBallDescription />
        <BattingStats />
        <BowlingStats />
      </ScrollView>
      <ScoringPanel setIsLoading={setIsLoading} onFailure={setFailure} />
      <InfoModal
        showModal={failure !== undefined}
        headerTitle={t('ERROR')}
        description={failure}
        rightButtonTitle={t('OK')}
        onClickOk={() => setFailure(undefined)}
        onClose={() => setFailure(undefined)}
      />
    </Box>
  )
})
