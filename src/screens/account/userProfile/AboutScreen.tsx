/*
 * Loads a player's statistics and leagues and stacks up to three sections: his figures and
 * details, his leagues, and a few connections. The two answers are loaded here, while the user and
 * the connections are handed in by the parent. A pull to refresh comes in through the ref and
 * reloads both answers. Pressing a league opens it with the role kept on the user's own profile
 * and removed on that of somebody else, so that the opened screen doesn't take another person's
 * role for the user's.
 */
import { useImperativeHandle, useState, type Ref } from 'react'
import { StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'

import { isSameId } from '#/api/ids'
import { getMyClubsThunk, type LeagueListItem } from '#/api/leagues'
import type { SocialUserItem, UserDetails } from '#/api/people'
import { getStatsThunk } from '#/api/statistics'
import { useAnswer } from '#/core/answers/useAnswer'
import { fullName, getProfileImageUrl } from '#/core/format'
import { withAccount } from '#/core/session/guestMode'
import { getOwnUserId } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import type { ProfileIds } from '#/navigation/routes'
import { LeagueCard } from '#/screens/shared/LeagueCard'
import { openLeague } from '#/screens/shared/openLeague'
import { Avatar } from '#/ui/controls/cards/Avatar'
import { LabeledValueWithBorder } from '#/ui/controls/cards/LabeledValueWithBorder'
import { TotalCard } from '#/ui/controls/cards/TotalCard'
import { LiveScoringSectionHeaderComponent } from '#/ui/controls/headers/LiveScoringSectionHeaderComponent'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack } from '#/ui/kit/Box'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'

import { careerTotals } from './career/careerTotals'

interface AboutScreenProps {
  /**
   * The parent calls onRefresh through this ref; the promise settles once both reloads have, or as
   * soon as one of them rejects.
   */
  ref: Ref<{ onRefresh: () => Promise<unknown> }>
  ids: ProfileIds
  user: UserDetails
  /**
   * Used for the statistics only. The leagues are asked for by user.userId, which may be a
   * different number, so the two must not be swapped.
   */
  playerId: number
  connections?: SocialUserItem[]
}

/** A player in short: figures, how he plays, his leagues and the first of those he is connected with. */
export function AboutScreen({ ref, ids, user, playerId, connections = [] }: AboutScreenProps) {
  const ownId = useSelector(getOwnUserId)
  const stats = useAnswer(getStatsThunk, { playerId }, { onFocus: true })
  const leagues = useAnswer(getMyClubsThunk, { playerId: user.userId }, { onFocus: true })
  // Without a dependency list the handle is rebuilt after each render, so it calls the current
  // reload functions. It has to stay above the early return: hooks must run in the same order on
  // every render, and the return below leaves the function early.
  useImperativeHandle(ref, () => ({ onRefresh: () => Promise.all([stats.reload(), leagues.reload()]) }))
  // One of the two still loading is enough to hold back the whole page, so sections don't appear
  // one after the other.
  if (stats.isLoading || leagues.isLoading) return <LoaderComponent />
  // A missing or empty list of leagues leaves out its section with the header, and so does an
  // empty list of connections. Of ten connections the first three are passed on, in the order in
  // which they came.
  return (
    <Box pb={20}>
      <MyInfo user={user} totals={careerTotals(stats.data)} />
      {!!leagues.data?.length && <MyLeagues leagues={leagues.data} isOwn={isSameId(user.userId, ownId)} />}
      {connections.length > 0 && <MyConnections ids={ids} connections={connections.slice(0, 3)} />}
    </Box>
  )
}

function MyInfo({
  user,
  totals: { batting, bowling },
}: {
  user: UserDetails
  /**
   * Tied to what careerTotals returns, so a change there shows up here as a type error.
   */
  totals: ReturnType<typeof careerTotals>
}) {
  const { t } = useTranslation()
  // The translated caption doubles as the React key, so no two captions within one of these lists
  // may read the same in any language.
  const numbers = [
    [t('MATCHES'), batting.matches],
    [t('RUNS1'), batting.runs],
    [t('WICKETS'), bowling.wickets],
  ] as const
  const details = [
    [t('PLAYER_ID'), user.playerID],
    [t('PLAYING_ROLE'), user.playingRole],
    [t('BATTING_STYLE'), user.battingStyle],
    [t('BOWLING_STYLE'), user.bowlingStyle],
  ] as const
  return (
    <>
      <LiveScoringSectionHeaderComponent title={t('MY_INFO')} hideViewMore />
      <HStack style={styles.row}>
        {numbers.map(([caption, number]) => (
          <TotalCard key={caption} caption={caption} total={number} />
        ))}
      </HStack>
      <HStack style={styles.details}>
        {details.map(([caption, value]) => (
          <Box key={caption} style={styles.detail}>
            <LabeledValueWithBorder label={caption} value={value} missing="" color={newDesignColors.orange} />
          </Box>
        ))}
      </HStack>
    </>
  )
}

/**
 * Of five leagues three are drawn at first; after a press on the header the end of the slice is
 * undefined and all five are.
 */
const fewLeagues = 3

/** What somebody else is in a league says nothing of the user. */
const others = (league: LeagueListItem) => ({ ...league, role: undefined })

function MyLeagues({ leagues, isOwn }: { leagues: LeagueListItem[]; isOwn: boolean }) {
  const { t } = useTranslation()
  // Lives in this section alone, so the list is short again whenever the section is mounted anew.
  const [showsAll, setShowsAll] = useState(false)
  return (
    <>
      <LiveScoringSectionHeaderComponent
        title={t('MY_LEAGUES')}
        isMoreClicked={showsAll}
        onPress={() => setShowsAll(!showsAll)}
      />
      {leagues.slice(0, showsAll ? undefined : fewLeagues).map((league) => (
        <LeagueCard key={league.clubId} league={league} onPress={() => openLeague(isOwn ? league : others(league))} />
      ))}
    </>
  )
}

/**
 * Draws all it is given: the caller has already cut the list. The ids are not needed for the
 * people shown, only to open the full list of the same profile.
 */
function MyConnections({ ids, connections }: { ids: ProfileIds; connections: SocialUserItem[] }) {
  const { t } = useTranslation()
  return (
    <>
      <LiveScoringSectionHeaderComponent
        title={t('MY_CONNECTIONS')}
        showrightArrow
        onPress={() => withAccount(() => openScreen('ConnectionsScreen', ids))}
      />
      <HStack style={styles.row}>
        {connections.map((person) => (
          <Box key={person.userId} style={styles.connection}>
            <Avatar size={45} logoFilePath={getProfileImageUrl(person.profileImagePath)} />
            <HtmlEntitiesText
              text={fullName(person)}
              variant="mediumTextBlack"
              numberOfLines={2}
              style={{ textAlign: 'center' }}
            />
          </Box>
        ))}
      </HStack>
    </>
  )
}

/**
 * Two details of 50% fill a line completely, so the space between them comes from paddingRight. A
 * column gap would make them too wide together and wrap the second one onto a line of its own.
 */
const styles = StyleSheet.create({
  row: { gap: 10, paddingHorizontal: 13 },
  details: { ...frame, flexWrap: 'wrap', rowGap: 16, margin: 13, padding: 14 },
  detail: { width: '50%', minHeight: 34, paddingRight: 8 },
  connection: { width: '30%', alignItems: 'center', gap: 6 },
})
