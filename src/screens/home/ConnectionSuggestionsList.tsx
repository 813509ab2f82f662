/*
 * Shows people in a row that scrolls sideways, each on a card with a picture, a name, the number
 * of followers and a button to follow. A press on the card leads to the profile, a press on the
 * button follows. No state is kept: the row is filtered from `people` at each render, so somebody
 * leaves it once the caller hands down data that says they are followed.
 */
import { ScrollView, StyleSheet } from 'react-native'

import type { FoundPerson } from '#/api/people'
import { fullName } from '#/core/format'
import { useTranslation } from '#/i18n'
import { followPerson } from '#/screens/shared/relate'
import { userProfileNavigationHandler } from '#/screens/shared/openUserProfile'
import { CustomButton } from '#/ui/controls/buttons/CustomButton'
import { Avatar } from '#/ui/controls/cards/Avatar'
import { CardWithButtons } from '#/ui/controls/cards/CardWithButtons'
import { LiveScoringSectionHeaderComponent } from '#/ui/controls/headers/LiveScoringSectionHeaderComponent'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'

/**
 * The conversion lets 1, '1' and true count as followed. A missing value becomes NaN, which equals
 * nothing, so that person stays in the row.
 */
const isFollowed = ({ isFollowing }: FoundPerson) => Number(isFollowing) === 1

/** Whom the user may want to follow. Who is followed leaves the row. */
export function ConnectionSuggestionsList({ people = [] }: { people?: FoundPerson[] }) {
  // Has to stand before the early return below, as hooks must run in the same order at each
  // render.
  const { t } = useTranslation()
  const suggested = people.filter((person) => !isFollowed(person))
  // The header goes together with the row. Of three people with one followed, two cards remain;
  // with all three followed, or before any have come, nothing is drawn.
  if (!suggested.length) return null
  return (
    <>
      <LiveScoringSectionHeaderComponent title={t('FRIEND_SUGGESTIONS')} hideViewMore />
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
        {suggested.map((person) => (
          <FriendSuggestionCard key={person.userId} person={person} />
        ))}
      </ScrollView>
    </>
  )
}

function FriendSuggestionCard({ person }: { person: FoundPerson }) {
  const { t } = useTranslation()
  // Only the id is passed on to the profile and to following. An undefined follower count is shown
  // as 0.
  const { userId, profilePicPath, followersCount = 0 } = person
  const name = fullName(person)
  return (
    <CardWithButtons label={name} onPress={() => void userProfileNavigationHandler({ id: userId })} style={styles.card}>
      <Avatar size={50} title={name} logoFilePath={profilePicPath?.trim()} />
      <HtmlEntitiesText text={name} variant="semiBoldText12Black" style={styles.name} />
      <Text variant="mediumText10DotColor">{`${followersCount} ${t('FOLLOWERS')}`}</Text>
      <CustomButton
        title={t('FOLLOW')}
        textVariant="semiBoldText11Primary"
        onPress={() => void followPerson(userId)}
        pressableStyle={styles.button}
      />
    </CardWithButtons>
  )
}

/**
 * `frame` is spread first, so the card's own values win over it. The button's automatic top margin
 * takes up the free height and keeps it at the lower edge of the card.
 */
const styles = StyleSheet.create({
  row: { gap: 10, paddingHorizontal: 13, paddingBottom: 13 },
  card: { ...frame, width: 122, alignItems: 'center', gap: 6, padding: 10 },
  name: { maxWidth: '100%', textAlign: 'center' },
  button: { marginTop: 'auto', alignSelf: 'stretch', paddingVertical: 7, backgroundColor: newDesignColors.white },
})
