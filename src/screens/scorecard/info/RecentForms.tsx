/*
 * Shows the latest results of both sides as rows of small coloured chips. The answer is a table
 * from team name to results, and the names in the match headers are the keys into it. The title
 * stays visible while the answer is loading, with a loader in place of the rows.
 */
import { StyleSheet } from 'react-native'

import { getRecentFormsThunk } from '#/api/matches'
import { useTranslation } from '#/i18n'
import { Avatar } from '#/ui/controls/cards/Avatar'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'

import type { MatchTabProps } from '../matchTabs'
import { InfoSection } from './InfoSection'
import { useFixtureAnswer } from './useFixtureAnswer'

/** How both sides have done lately. */
export function RecentForms(page: MatchTabProps) {
  const { t } = useTranslation()
  const { data: forms, isLoading } = useFixtureAnswer(getRecentFormsThunk, page)
  // The names must be spelled as in the answer, because they are used for the lookup as they are.
  // A side without an entry still gets its row, just without chips.
  const { teamOneName = '', teamTwoName = '', t1_logo_file_path, t2_logo_file_path } = page.headers ?? {}
  return (
    <InfoSection title={t('RECENT_FORM')} isLoading={isLoading}>
      <HStack style={{ justifyContent: 'space-between' }}>
        <Text variant="mediumText11DotColor">{t('IN_THIS_SERIES')}</Text>
        <Text variant="mediumText11DotColor">{t('LATEST_FIRST')}</Text>
      </HStack>
      <Box style={frame}>
        <TeamForms teamName={teamOneName} teamImage={t1_logo_file_path} forms={forms?.[teamOneName]} showBottomBorder />
        <TeamForms teamName={teamTwoName} teamImage={t2_logo_file_path} forms={forms?.[teamTwoName]} />
      </Box>
    </InfoSection>
  )
}

interface TeamFormsProps {
  teamName: string
  teamImage?: string
  forms?: string[]
  showBottomBorder?: boolean
}

/**
 * The results are drawn in the order received; nothing here sorts them to fit the "latest first"
 * heading. They repeat, as in W, W, L, so the index has to be the key. The name takes the width
 * that the chips leave.
 */
const TeamForms = ({ teamName, teamImage, forms = [], showBottomBorder = false }: TeamFormsProps) => (
  <HStack style={[styles.team, showBottomBorder && styles.ruled]}>
    <Avatar size={35} title={teamName} logoFilePath={teamImage} />
    <HtmlEntitiesText text={teamName} variant="semiBoldText12Black" numberOfLines={2} style={{ flex: 1 }} />
    {forms.map((result, index) => (
      <Box key={index} style={[styles.chip, { backgroundColor: formColorHandler(result) }]}>
        <Text variant={result === 'L' ? 'mediumText12White' : 'mediumText12Black'}>{result}</Text>
      </Box>
    ))}
  </HStack>
)

/**
 * W and L have their own colours, and any other result falls back to gold. Being a constant
 * declared below its user is fine, as it is called while rendering, after the module has loaded.
 */
const formColorHandler = (result: string) =>
  ({ W: newDesignColors.lightGreen, L: newDesignColors.deleteButtonColor })[result] ?? newDesignColors.brightGold

const styles = StyleSheet.create({
  team: { alignItems: 'center', gap: 6, padding: 10 },
  ruled: { borderBottomWidth: 1, borderColor: newDesignColors.borderColor },
  chip: { width: 25, height: 25, borderRadius: 5, alignItems: 'center', justifyContent: 'center' },
})
