import { events } from '#/core/analytics'
import type { TextKey } from '#/i18n'
import type { LiveScoringRouteParams } from '#/navigation/routes'
import type { FixtureDetails } from '#/scoring/engine'
import { passesFilter, type FixtureFilter } from '#/screens/shared/fixtureFilter'

export type HubMode = LiveScoringRouteParams['type']

/** What the scorer can do with the fixtures of a section: go on, begin, or take over from somebody else. */
export type SectionKey = 'PICK_FROM_WHERE_YOU_LEFT' | 'UPCOMING_GAMES' | 'LIVE_GAMES'

type ListName =
  | 'myMatches'
  | 'matchesReadyToStart'
  | 'otherInprogressMatches'
  | 'myStreams'
  | 'readyToStream'
  | 'otherInprogressStreams'

/** A league's fixtures, in the lists of one mode. */
export type LiveSchedules = Partial<Record<ListName, FixtureDetails[]>>

interface Section {
  key: SectionKey
  title: TextKey
  list: ListName
  /** Sent when a fixture of the section is chosen. */
  event: (typeof events)[keyof typeof events]
}

const sections: Record<HubMode, Section[]> = {
  scoring: [
    {
      key: 'PICK_FROM_WHERE_YOU_LEFT',
      title: 'PICK_FROM_WHERE_YOU_LEFT',
      list: 'myMatches',
      event: events.initResumeScoring,
    },
    {
      key: 'UPCOMING_GAMES',
      title: 'UPCOMING_GAMES',
      list: 'matchesReadyToStart',
      event: events.initScoringSelectUpcomingGame,
    },
    { key: 'LIVE_GAMES', title: 'LIVE_GAMES', list: 'otherInprogressMatches', event: events.initScoringTakeover },
  ],
  streaming: [
    {
      key: 'PICK_FROM_WHERE_YOU_LEFT',
      title: 'PICK_FROM_WHERE_YOU_LEFT',
      list: 'myStreams',
      event: events.initResumeStreaming,
    },
    {
      key: 'UPCOMING_GAMES',
      title: 'UPCOMING_STREAMS',
      list: 'readyToStream',
      event: events.initStreamingSelectUpcomingGame,
    },
    { key: 'LIVE_GAMES', title: 'LIVE_STREAMS', list: 'otherInprogressStreams', event: events.initStreamingTakeover },
  ],
}

/** The sections that have fixtures, of those that the filter lets through. */
export const filledSections = (mode: HubMode, schedules: LiveSchedules, filter: FixtureFilter = {}) =>
  sections[mode]
    .map((section) => ({
      ...section,
      fixtures: (schedules[section.list] ?? []).filter((fixture) => passesFilter(fixture, filter)),
    }))
    .filter(({ fixtures }) => fixtures.length)
