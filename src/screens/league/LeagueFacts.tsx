/*
 * Draws the place, the followers and the buttons under the name of a league. The details come from
 * the page, while the followers are asked for here, so neither waits for the other. Scoring passes
 * its league on through chooseLeague and then opens the scoring screen; the control panel belongs
 * to the page, which is told of the press.
 */
import { StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'

import type { Id } from '#/api/ids'
import { getLeagueSocialThunk, type LeagueDetails } from '#/api/leagues'
import { useAnswer } from '#/core/answers/useAnswer'
import { isEdition } from '#/core/settings'
import { getSkipLogin } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { chooseLeague } from '#/screens/shared/scoringLeague'
import { CustomButton } from '#/ui/controls/buttons/CustomButton'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

interface LeagueFactsProps {
  clubId: Id
  details?: LeagueDetails
  /** The user plays in the league. */
  isPlaying: boolean
  onPressControlPanel: () => void
}

/** What stands under the name of a league: where it is, who follows it, and the ways to score and to run it. */
export function LeagueFacts({ clubId, details, isPlaying, onPressControlPanel }: LeagueFactsProps) {
  const { t } = useTranslation()
  const isGuest = Boolean(useSelector(getSkipLogin))
  const { data: social } = useAnswer(getLeagueSocialThunk, { clubId })
  // Either right is enough, and they are the same two that fill the control panel, so the button
  // doesn't lead to an empty sheet. Keep both places in step.
  const isAdministrator = details?.canApprovePlayers === 1 || details?.canApproveProfileClaims === 1
  // Three players and two claims give a badge with 5; a sum of 0 gives none.
  const waiting = (details?.approvePlayersCount ?? 0) + (details?.profileClaimsCount ?? 0)
  // The id may be a string, as it comes from the route, so it is made a number for chooseLeague:
  // '12' becomes 12.
  const score = () => {
    // Else the matches of the league that was scored last would come up.
    if (details && isPlaying) chooseLeague({ clubId: Number(clubId), clubName: details.clubName, role: 'Playing' })
    // The screen is told no league here, which is why the choice has to be made before it opens.
    openScreen('liveScoringScreen', { type: 'scoring' })
  }
  // The label of the followers is there at once and its number follows with the answer; an answer
  // without a count shows 0. A guest gets none of the buttons, whatever the other conditions say.
  return (
    <>
      <HtmlEntitiesText text={details?.location} variant="regularText12DotColor" />
      <HStack style={styles.followers}>
        {social && <Text variant="semiBoldText12Black">{social.followersCount ?? 0}</Text>}
        <Text variant="regularText12DotColor">{t('FOLLOWERS')}</Text>
      </HStack>
      {!isGuest && (
        <HStack style={styles.buttons}>
          {(isPlaying || isEdition()) && (
            <CustomButton
              title={t('LIVE_SCORING')}
              onPress={score}
              prefix={<Icon name="edit" size={14} color={newDesignColors.white} />}
              textVariant="mediumText12White"
            />
          )}
          {isAdministrator && (
            <Box>
              <CustomButton
                title={t('CONTROL_PANEL')}
                onPress={onPressControlPanel}
                prefix={<Icon name="settings" size={14} color={newDesignColors.white} />}
                textVariant="mediumText12White"
              />
              {waiting > 0 && (
                <Box style={styles.badge}>
                  <Text variant="boldText10White">{waiting}</Text>
                </Box>
              )}
            </Box>
          )}
        </HStack>
      )}
    </>
  )
}

/**
 * `minHeight` holds the row of followers open while it has no number. The badge is placed against
 * the box that wraps its button, over the upper left corner; 20 wide with a radius of 10 it is a
 * circle, and it grows sideways for longer numbers.
 */
const styles = StyleSheet.create({
  followers: { alignItems: 'center', gap: 4, minHeight: 19 },
  buttons: { gap: 10, paddingTop: 8 },
  badge: {
    position: 'absolute',
    top: -8,
    left: -4,
    minWidth: 20,
    height: 20,
    paddingHorizontal: 4,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: newDesignColors.red,
  },
})
