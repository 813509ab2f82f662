import { rcc, useSelectiveForceUpdate } from '#/core/state/forceUpdate'
import { useGlSelector, useMatchSession } from '#/core/state/gl'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { useIsSmallPhone } from '../useIsSmallPhone'
import { chaseText, hasParScores } from './chase'
import { getLastBallDescription } from './lastBall'

/** What happened last, and what the side batting second needs. */
export function LastBallDescription() {
  useSelectiveForceUpdate(rcc.scoring.lastBallDescription)
  const { t } = useTranslation()
  const isSmallPhone = useIsSmallPhone()
  const lastBall = useGlSelector(getLastBallDescription)
  const chase = useGlSelector(chaseText)
  const isParScoreOffered = useGlSelector(hasParScores)
  const session = useMatchSession()
  if (!lastBall && !chase && !isParScoreOffered) return null
  return (
    <HStack px={12} py={isSmallPhone ? 3 : 5} bg={newDesignColors.ligntOrange} style={{ alignItems: 'center', gap: 8 }}>
      <Box style={{ flex: 1, gap: 2 }}>
        {lastBall && (
          <HStack style={{ gap: 3 }}>
            <HtmlEntitiesText text={lastBall.title} variant="mediumText12Black" isTruncated style={{ flexShrink: 1 }} />
            <Text variant="mediumText12Orange" numberOfLines={1} style={{ flexShrink: 0 }}>
              {lastBall.subTitle}
            </Text>
          </HStack>
        )}
        {chase && (
          <Text variant="mediumText12Primary" isTruncated>
            {chase}
          </Text>
        )}
      </Box>
      {isParScoreOffered && (
        <Pressable
          onPress={() => openScreen('PARSCORE CHART', session.ids)}
          hitSlop={10}
          px={4}
          py={4}
          rounded={4}
          bg={newDesignColors.primaryColor}
          style={{ maxWidth: 72 }}
        >
          <Text variant="regularText8White" style={{ textAlign: 'center' }}>
            {t('PARSCORE_CHART')}
          </Text>
        </Pressable>
      )}
    </HStack>
  )
}
