/*
 * Compares the two sides by wins and draws, as numbers and as a bar in three colours. It asks two
 * questions about the fixture: the previous encounters decide whether the card appears, and the
 * recent forms supply the counts through `headToHead`.
 */
import { StyleSheet } from 'react-native'

import { getPreviousEncountersThunk, getRecentFormsThunk } from '#/api/matches'
import { useTranslation } from '#/i18n'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'

import type { MatchTabProps } from '../matchTabs'
import { headToHead } from './history'
import { SectionLoader } from './InfoSection'
import { useFixtureAnswer } from './useFixtureAnswer'

/** How often each side has won, once they have met before. */
export function PreviousEncounters(page: MatchTabProps) {
  const { t } = useTranslation()
  const encounters = useFixtureAnswer(getPreviousEncountersThunk, page)
  const { data: forms } = useFixtureAnswer(getRecentFormsThunk, page)
  if (encounters.isLoading) return <SectionLoader />
  // The loader above waits for the encounters alone. If the forms are still on their way after
  // that, the card stays away until they are there.
  if (!encounters.data || !forms || !page.info) return null

  const { drawMatches, teamsData } = headToHead(page.info, forms)
  // `teamsData` must hold both sides, left one first, since the entries below take them as
  // present.
  const [left, right] = teamsData.map(({ teamName, wins }) => ({ title: teamName, count: wins, text: `${wins} Wins` }))
  // `align` serves as the React key as well, so it must differ between the parts. `count` sets the
  // share of the bar, with 0 drawn as 1: counts of 3, 0 and 1 give widths of 3:1:1, so no colour
  // vanishes.
  const parts = [
    { ...left!, color: newDesignColors.primaryColor, align: 'left' },
    { title: 'Draws', count: drawMatches, text: drawMatches, color: newDesignColors.borderColor, align: 'center' },
    { ...right!, color: newDesignColors.orange, align: 'right' },
  ] as const
  return (
    <Box style={styles.card}>
      <Text variant="semiBoldText13Black">{t('HEAD_TO_HEAD')}</Text>
      <Text variant="mediumText11DotColor">{t('IN_THIS_SERIES')}</Text>
      <HStack style={{ gap: 8 }}>
        {parts.map(({ title, text, align }) => (
          <Box key={align} style={{ flex: 1, gap: 3 }}>
            <HtmlEntitiesText text={title} variant="mediumText11DotColor" isTruncated style={{ textAlign: align }} />
            <Text variant="semiBoldText12Black" style={{ textAlign: align }}>
              {text}
            </Text>
          </Box>
        ))}
      </HStack>
      <HStack style={{ gap: 2 }}>
        {parts.map(({ count, color, align }) => (
          <Box key={align} h={6} bg={color} style={{ flex: count || 1 }} />
        ))}
      </HStack>
    </Box>
  )
}

const styles = StyleSheet.create({ card: { ...frame, gap: 8, padding: 13 } })
