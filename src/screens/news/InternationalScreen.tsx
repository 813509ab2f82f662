/*
 * Puts the international matches above the international news in one scrolling list. Two answers
 * are asked for side by side: the news fills the rows, while the matches fill the header with
 * series chips and a carousel. Coming into focus also makes the international league the selected
 * one in the store.
 */
import { useFocusEffect } from '@react-navigation/native'

import { getInternationalMatchesThunk, type InternationalMatch } from '#/api/matches'
import { getInternationalNewsThunk } from '#/api/news'
import { useAnswer } from '#/core/answers/useAnswer'
import { decodeEntities } from '#/core/decodeEntities'
import { INTERNATIONAL_CLUB_ID, internationalAdUnitIds } from '#/core/settings'
import { dispatch } from '#/core/state/storeRef'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { setSelectedLeague } from '#/screens/shared/leagueSlice'
import { MatchCard } from '#/screens/shared/MatchCard'
import { matchCentreParams } from '#/screens/shared/matchCentre'
import { summaryOfListItem } from '#/screens/shared/matchSummary'
import { LiveScoringSectionHeaderComponent } from '#/ui/controls/headers/LiveScoringSectionHeaderComponent'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { HorizontalScrollingTabs } from '#/ui/controls/tabs/HorizontalScrollingTabs'
import { Box } from '#/ui/kit/Box'
import { PagedCarousel } from '#/ui/media/PagedCarousel'

import { NewsList } from './NewsList'

const openInternationalLeague = () => openScreen('LeagueTabs', { clubId: INTERNATIONAL_CLUB_ID })

/**
 * Defined outside the component so that it stays the same function; a new one on each render would
 * run the focus effect again. The void makes it return nothing, since a returned value would be
 * taken for a cleanup.
 */
const selectInternationalLeague = () => void dispatch(setSelectedLeague({ clubId: INTERNATIONAL_CLUB_ID }))

/** International cricket: its series, its matches and its news. */
export default function InternationalScreen() {
  const { t } = useTranslation()
  useFocusEffect(selectInternationalLeague)
  const answer = useAnswer(getInternationalMatchesThunk, {})
  const news = useAnswer(getInternationalNewsThunk, { clubId: INTERNATIONAL_CLUB_ID })
  // Must stay below the hooks, which have to run in the same order on each render.
  if (answer.isLoading || news.isLoading) return <LoaderComponent />

  const { liveMatches = [], completedMatches = [], upcomingMatches = [] } = answer.data ?? {}
  // Live matches come first, then completed and upcoming ones. Both the carousel and the chips
  // follow this order.
  const matches = [...liveMatches, ...completedMatches, ...upcomingMatches]
  // A failure of the matches is shown within the header, so the news below can still be read.
  // Refreshing waits for both answers. Matches without a series id are left out of the chips but
  // stay in the carousel.
  return (
    <NewsList
      answer={news}
      onRefresh={() => Promise.all([answer.reload(), news.reload()])}
      adUnits={internationalAdUnitIds}
      header={
        <>
          {answer.data && <SeriesChips matches={matches.filter(({ seriesId }) => seriesId)} />}
          {answer.failure && <NothingThere answer={answer} text="" hideImage />}
          {matches.length > 0 && (
            <>
              <LiveScoringSectionHeaderComponent
                title={t('MATCHES')}
                showrightArrow
                onPress={openInternationalLeague}
              />
              <PagedCarousel data={matches} renderItem={({ item }) => <Match match={item} />} />
            </>
          )}
          <LiveScoringSectionHeaderComponent title={t('NEWS')} hideViewMore />
        </>
      }
    />
  )
}

/** Each series once. A match names its league, which may be another than the international one. */
function SeriesChips({ matches }: { matches: InternationalMatch[] }) {
  // A Map keeps the last value for a key, so going backwards lets the first match of a series win.
  // The list is copied because reverse works in place.
  const ofSeries = new Map([...matches].reverse().map((match) => [String(match.seriesId), match]))
  // Taken from the list in its own order: for series 7, 9, 5 the reversed map would give 5, 9, 7.
  const ids = [...new Set(matches.map(({ seriesId }) => String(seriesId)))]
  const open = (id: string) => {
    // "All Series" isn't in the map, so both ids are undefined and the international league opens.
    // The same happens for a match that names no club.
    const { clubId, seriesId } = ofSeries.get(id) ?? {}
    if (clubId && seriesId) openScreen('LeagueSeriesTabs', { clubId, seriesId })
    else openInternationalLeague()
  }
  return (
    <Box pl={15} pt={10}>
      <HorizontalScrollingTabs
        data={[
          { id: 'All Series', value: 'All Series' },
          ...ids.map((id) => ({ id, value: decodeEntities(ofSeries.get(id)?.seriesName) })),
        ]}
        onPressTab={open}
        disableFocus
      />
    </Box>
  )
}

function Match({ match }: { match: InternationalMatch }) {
  // A match without an id hasn't been created yet and is opened as a fixture.
  const open = () =>
    match.matchId
      ? openScreen('ScoreCardScreen', matchCentreParams({ ...match }))
      : openScreen('FixtureDetailsScreen', { schedule: match })
  // The day of such a match is in date, so it stands in when matchDate is missing. Scores show
  // once overs has a value other than zero or empty.
  return (
    <Box px={13}>
      <MatchCard
        match={summaryOfListItem({ ...match, matchDate: match.matchDate ?? match.date })}
        showScores={Boolean(match.overs)}
        onPress={open}
        style={{ minHeight: 170 }}
      />
    </Box>
  )
}
