import { useRef } from 'react'
import { ScrollView } from 'react-native'

import { useGlSelector, useMatchSession } from '#/core/state/gl'
import type { MatchState } from '#/core/state/glTypes'
import { getCurrentInningNumber, getLiveMatchDetails } from '#/core/state/selectors'
import { balltypes, calculateRunsForExtras, eliminateCountBalls, type BallRecord } from '#/scoring/engine'
import { Box, HStack } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Spinner } from '#/ui/kit/Spinner'
import { Text } from '#/ui/kit/Text'

import { useIsSmallPhone } from '../useIsSmallPhone'
import { ballMarkStyle } from './ballMark'
import { currentPlace, placeOfBall, savedUpTo } from './places'

const runningOver = ({ continueScoring }: MatchState) =>
  continueScoring.currentRunningOver.filter(({ ballType }) => !balltypes.includes(ballType))

const isSaving = ({ continueScoring }: MatchState) => continueScoring.isWaiting

/** What a ball brought, in a ring that is filled once the service has it. */
export function BallMark({ ball }: { ball: BallRecord }) {
  const session = useMatchSession()
  const { seriesType } = useGlSelector(getLiveMatchDetails)
  return (
    <Box style={{ alignItems: 'center', gap: 2 }}>
      <Box
        h={26}
        px={4}
        rounded={13}
        style={[{ minWidth: 26, alignItems: 'center', justifyContent: 'center' }, ballMarkStyle(ball)]}
      >
        <Text variant={ball.isSaved ? 'mediumText11White' : 'mediumText11'}>
          {calculateRunsForExtras(session, ball)}
        </Text>
      </Box>
      <Text variant="mediumText9Grey1">{placeOfBall(ball, seriesType)}</Text>
    </Box>
  )
}

/** Whether the service has what was scored: a scorer looks here before he trusts it. */
function SaveState() {
  const isUnderWay = useGlSelector(isSaving)
  const place = useGlSelector((state) => (isUnderWay ? currentPlace(state) : savedUpTo(state)))
  const inningsNumber = useGlSelector(getCurrentInningNumber)
  if (!place) return null
  return (
    <>
      <HStack style={{ alignItems: 'center', gap: 4 }}>
        {isUnderWay ? <Spinner size={12} /> : <Icon name="check" size={12} />}
        <Text variant="mediumText10Primary">{isUnderWay ? 'Saving' : 'Saved'}</Text>
      </HStack>
      <Text variant="mediumText10DotColor">{`at ${place} (${inningsNumber}Inn)`}</Text>
    </>
  )
}

/** The balls of the over under way, what they brought and whether they are saved. */
export function RunningOver() {
  const session = useMatchSession()
  const marks = useRef<ScrollView>(null)
  const over = useGlSelector(runningOver)
  // It has its room before the first ball as well: the keys below must not move under the scorer's thumb.
  const rowHeight = useIsSmallPhone() ? 45 : 51
  const showLast = () => marks.current?.scrollToEnd()
  if (!over.length) return <Box h={rowHeight} />
  return (
    <HStack px={12} style={{ minHeight: rowHeight, alignItems: 'center', gap: 8 }}>
      <ScrollView
        ref={marks}
        horizontal
        showsHorizontalScrollIndicator={false}
        onContentSizeChange={showLast}
        // What stands beside it grows and shrinks.
        onLayout={showLast}
        contentContainerStyle={{ gap: 8 }}
        style={{ flex: 1 }}
      >
        {eliminateCountBalls(over).map((ball) => (
          <BallMark key={String(ball.clientId)} ball={ball} />
        ))}
      </ScrollView>
      <Box style={{ alignItems: 'flex-end' }}>
        <Text variant="semiBoldText11Primary">{`${session.engine.calculateInningsScore({ data: over })} Runs`}</Text>
        <SaveState />
      </Box>
    </HStack>
  )
}
