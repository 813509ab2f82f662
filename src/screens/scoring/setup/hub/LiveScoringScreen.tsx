/*
 * Lists a league's fixtures in sections and offers what can be done with the one pressed, for
 * scoring or for streaming by the route's type. useSchedules supplies the fixtures, the filter and
 * the reloads; filledSections turns them into sections, to which this screen adds folding and a
 * card renderer. A press on a card stores the fixture with its section and opens the action sheet,
 * whose items are built from that pair. A streaming action may then ask a question, which brings
 * up the stream dialogs.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'
import { useRef, useState } from 'react'
import { RefreshControl, SectionList, StyleSheet } from 'react-native'

import { report } from '#/core/analytics'
import { decodeEntities } from '#/core/decodeEntities'
import { setIsMultiSportSupportModalOpen } from '#/core/state/appSlices'
import { dispatch } from '#/core/state/storeRef'
import { useTranslation } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import type { FixtureDetails } from '#/scoring/engine'
import { FixtureCard } from '#/screens/shared/FixtureCard'
import { FixtureFilterButton } from '#/screens/shared/FixtureFilterButton'
import { LeagueDropdown } from '#/screens/shared/LeagueDropdown'
import { playingLeagues, selectedLeague } from '#/screens/shared/scoringLeague'
import { ActionSheetComponent, type ActionSheetHandle } from '#/ui/controls/dialogs/ActionSheetComponent'
import { LiveScoringSectionHeaderComponent } from '#/ui/controls/headers/LiveScoringSectionHeaderComponent'
import { EmptyDataComponent } from '#/ui/controls/placeholders/EmptyDataComponent'
import { FailureNotice } from '#/ui/controls/placeholders/FailureNotice'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { Box, HStack } from '#/ui/kit/Box'
import { PagedCarousel } from '#/ui/media/PagedCarousel'
import { newDesignColors } from '#/ui/theme/palettes'

import { StreamDialogs } from '../streaming/StreamDialogs'
import { streamActions, type StreamQuestion } from '../streaming/streamActions'
import { scoringActions } from './matchActions'
import { filledSections, type SectionKey } from './schedules'
import { useSchedules } from './useSchedules'

/** What is said when there are no fixtures; the name of the league follows on the first text. */
const emptyTexts = {
  scoring: {
    inLeague: 'THERE_ARE_NOT_ANY_MATCHES_AVAILABLE_FOR_SCORING',
    atAll: 'NO_MATCHES_AVAILABLE_TO_SCORE',
  },
  streaming: {
    inLeague: 'THERE_ARE_NOT_ANY_MATCHES_AVAILABLE_FOR_STREAMING',
    atAll: 'NO_MATCHES_AVAILABLE_TO_STREAM',
  },
} as const

/** A league's matches: those that the scorer has begun, those to come and those of other scorers. */
export default function LiveScoringScreen() {
  const { t } = useTranslation()
  const { type: mode } = useRoute<RouteProp<RootRoutes, 'liveScoringScreen'>>().params
  const hub = useSchedules(mode)
  const leagues = playingLeagues()
  // Falls back to the first league while none is selected. With no leagues at all it is undefined:
  // the dropdown and filter are left out, and the empty text names no league.
  const league = selectedLeague() ?? leagues[0]

  // Holds keys, not the sections themselves, as those are built anew on each render; a section
  // thus stays unfolded through a reload.
  const [expanded, setExpanded] = useState<SectionKey[]>([])
  // The section is kept along with the fixture because the actions on offer depend on it.
  const [chosen, setChosen] = useState<{ fixture: FixtureDetails; section: SectionKey }>()
  // Set through streamActions, so in scoring mode it stays undefined and the dialogs never show.
  // Closing them clears the question but leaves the chosen fixture.
  const [question, setQuestion] = useState<StreamQuestion>()
  const sheet = useRef<ActionSheetHandle>(null)

  if (hub.isLoading) return <LoaderComponent />

  // Where nothing is known of the schedules, the empty object yields no sections, and the list
  // falls to its empty component.
  const sections = filledSections(mode, hub.schedules ?? {}, hub.filter).map((section) => {
    const { key, event, fixtures } = section
    const isExpanded = expanded.includes(key)
    const choose = (fixture: FixtureDetails) => {
      // A league of another sport gets the modal and nothing else: no event is reported and no
      // sheet opens. A league without a sport is let through as cricket.
      if (league?.sport && league.sport !== 'Cricket') return void dispatch(setIsMultiSportSupportModalOpen(true))
      report(event)
      setChosen({ fixture, section: key })
      sheet.current?.open()
    }
    // The list's rows are arrays of fixtures. With fixtures a, b and c, an unfolded section has
    // the rows [a], [b] and [c], while a folded one has the single row [a, b, c], which renderItem
    // puts in a carousel. No row is empty, since filledSections drops sections without fixtures;
    // the key and the single card rely on that when they take the first element.
    return {
      ...section,
      isExpanded,
      toggle: () => setExpanded(isExpanded ? expanded.filter((other) => other !== key) : [...expanded, key]),
      // Folded, a section is one row: its cards side by side.
      data: isExpanded ? fixtures.map((fixture) => [fixture]) : [fixtures],
      // Carried by the section so that renderItem, which is shared by the sections, needs to know
      // neither the key nor the handler.
      renderCard: (fixture: FixtureDetails) => (
        <FixtureCard fixture={fixture} isUpcoming={key === 'UPCOMING_GAMES'} onPress={choose} style={styles.card} />
      ),
    }
  })
  const actionsFor = ({ fixture, section }: NonNullable<typeof chosen>) =>
    mode === 'scoring'
      ? scoringActions(fixture, section)
      : streamActions({ fixture, section, ask: setQuestion, reload: hub.refresh })

  const nothing = emptyTexts[mode]

  // The filter button is disabled by the unfiltered sections: a filter that hides every fixture
  // can still be changed back. An empty list has two meanings, told apart by hub.schedules: an
  // object, even an empty one, means there is nothing to show, while undefined means no answer is
  // known and offers another try.
  return (
    <Box bg={newDesignColors.backgroundColor} style={{ flex: 1 }}>
      {league && (
        <HStack style={styles.tools}>
          <LeagueDropdown leagues={leagues} selected={league} onSelect={hub.changeLeague} />
          <FixtureFilterButton
            isDisabled={!filledSections(mode, hub.schedules ?? {}).length}
            seriesNames={hub.seriesNames}
            filter={hub.filter}
            onChange={hub.setFilter}
          />
        </HStack>
      )}
      <SectionList
        sections={sections}
        stickySectionHeadersEnabled={false}
        keyExtractor={([fixture]) => `${fixture!.fixtureId}-${fixture!.matchId}`}
        renderSectionHeader={({ section: { title, fixtures, isExpanded, toggle } }) => (
          <LiveScoringSectionHeaderComponent
            title={t(title)}
            isMoreClicked={isExpanded}
            hideViewMore={fixtures.length === 1}
            onPress={toggle}
          />
        )}
        renderItem={({ item, section: { renderCard } }) =>
          item.length > 1 ? (
            <PagedCarousel data={item} renderItem={({ item: fixture }) => renderCard(fixture)} />
          ) : (
            renderCard(item[0]!)
          )
        }
        ListEmptyComponent={
          hub.schedules ? (
            <EmptyDataComponent
              title={league ? `${t(nothing.inLeague)} ${decodeEntities(league.clubName)}.` : t(nothing.atAll)}
              style={{ paddingHorizontal: 20 }}
            />
          ) : (
            <FailureNotice reply={hub.failure} onTryAgain={hub.refresh} />
          )
        }
        refreshControl={
          <RefreshControl
            refreshing={hub.isRefreshing}
            onRefresh={hub.refresh}
            colors={[newDesignColors.primaryColor]}
          />
        }
        contentContainerStyle={styles.list}
      />
      <ActionSheetComponent ref={sheet} actionSheetItems={chosen ? actionsFor(chosen) : []} />
      {chosen && question && (
        <StreamDialogs
          streamed={chosen}
          question={question}
          reload={hub.refresh}
          onClose={() => setQuestion(undefined)}
        />
      )}
    </Box>
  )
}

/**
 * flexGrow lets the content fill the screen when it is short, which gives the empty and failure
 * notices the full height.
 */
const styles = StyleSheet.create({
  tools: { gap: 10, padding: 13 },
  list: { flexGrow: 1, paddingBottom: 20 },
  card: { marginHorizontal: 13, marginBottom: 10 },
})
