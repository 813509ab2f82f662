/*
 * Shows match cards, result cards, fixture cards and the dialogs around them on one page, with a
 * row of buttons that picks the part to show. The samples grow out of one ordinary match and one
 * ordinary fixture, and each variant overrides just the fields that make it special. Matches pass
 * through `summaryOfListItem` before they reach a card, while fixtures are handed over as they
 * are.
 */
import dayjs from 'dayjs'
import { useRef, useState } from 'react'
import { ScrollView } from 'react-native'

import type { FixtureListItem } from '#/api/fixtures'
import type { MatchListItem } from '#/api/matches'
import { AvailabilityDialog } from '#/screens/shared/AvailabilityDialog'
import { FixtureCard } from '#/screens/shared/FixtureCard'
import { FixtureSheet, type FixtureSheetHandle } from '#/screens/shared/FixtureSheet'
import { MatchCard } from '#/screens/shared/MatchCard'
import { summaryOfListItem } from '#/screens/shared/matchSummary'
import { ShareSheet } from '#/screens/shared/ShareSheet'
import { leagueLink } from '#/screens/shared/webLinks'
import { CustomButton } from '#/ui/controls/buttons/CustomButton'
import { Box, HStack } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { showPage } from './showPage'

/**
 * The numbers agree with each other: 145 against 133 gives the 12 runs of the result, and 120
 * balls are the full 20 overs. A change to one of them needs the others changed too.
 */
const match: MatchListItem = {
  clubId: 1,
  matchId: 900,
  seriesName: 'Summer League',
  seriesType: 'Twenty20',
  matchType: 'l',
  matchDate: '05/03/2026',
  location: 'Merrow Park',
  overs: 20,
  isComplete: 1,
  result: 'Red Hawks won by 12 runs',
  teamOneName: 'Red Hawks',
  teamTwoName: 'Blue Jays',
  t1_logo_file_path: '/documentsRep/logos/Red-Hawks.svg',
  t1total: 145,
  t1wickets: 6,
  t1balls: 120,
  t2total: 133,
  t2wickets: 10,
  t2balls: 113,
}
/**
 * Stretches names, place and result, and carries entities in them. Totals per innings such as
 * `t1_1total` come on top of the single totals, which the spread still brings along from `match`.
 */
const long: MatchListItem = {
  ...match,
  seriesName: 'Merrowfield &amp; District Women’s Midweek Evening League, Second Division',
  location: 'The Old Brickworks Recreation Ground, Merrowfield',
  seriesType: 'Test',
  result: 'Merrowfield &amp; District Veterans lead by 1,204 runs with three days and a session to play',
  isComplete: 0,
  status: 'INNINGS BREAK',
  teamOneName: 'Merrowfield &amp; District Veterans',
  teamTwoName: 'Royal Harbour Gulls Second Eleven',
  t1_1total: 645,
  t1_1wickets: 10,
  t1_2total: 559,
  t1_2wickets: 10,
  t2_1total: 301,
  t2_1wickets: 10,
}
const hundred = { ...match, seriesType: '100b', t1balls: 63, t2balls: 100, time: '06:30:00.000 PM' }
/**
 * Setting `t2balls` to undefined removes the 113 that the spread would otherwise keep.
 */
const live = { ...match, isComplete: 0, status: 'LIVE', timeSinceLastUpdate: '2 mins ago', t2balls: undefined }
/**
 * The least a card has to cope with: no totals, no series, and "TBD" where a date and a time are
 * expected.
 */
const bare: MatchListItem = { clubId: 1, teamOneName: 'Lions', teamTwoName: 'Tigers', matchDate: 'TBD', time: 'TBD' }
/**
 * Two links in a single string, separated by a comma.
 */
const videos = { live_streaming_link: 'https://video.example/1,https://video.example/2' }

/**
 * Taken once when the page loads, so the fixture starts just under three minutes later. Date and
 * time come from the same moment: a page loaded at 11:58:30 PM gives 12:01:20 AM with the next
 * day's date.
 */
const soon = dayjs().add(170, 'seconds')
const fixture: FixtureListItem = {
  fixtureId: 501,
  seriesName: 'Summer League',
  date: soon.format('MM/DD/YYYY'),
  time: soon.format('hh:mm:ss.SSS A'),
  ground: 'Merrow Park',
  location: 'Merrow Park',
  teamOneName: 'Red Hawks',
  teamTwoName: 'Blue Jays',
  t1_logo_file_path: '/documentsRep/logos/Red-Hawks.svg',
  matchType: 'l',
  playerRole: 'vice captain',
  countOfPlayerStatus: { countOfAvailablePlayers: 8, countOfNotAvailablePlayers: 2, countOfNotSurePlayers: 12 },
}
const open: FixtureListItem = { ...fixture, date: 'TBD', time: 'TBD', streamerName: 'Sam Field' }
/**
 * `countOfPlayerStatus` is replaced as a whole, not merged, so the counts for unavailable and
 * unsure players are missing here.
 */
const longFixture: FixtureListItem = {
  ...fixture,
  seriesName: long.seriesName,
  location: long.location,
  ground: long.location,
  teamOneName: long.teamOneName,
  teamTwoName: long.teamTwoName,
  streamerName: 'Maximiliana Featherstonehaugh-Smythe',
  youtubePublicUrl: 'https://video.example/1',
  status: 'innings break',
  countOfPlayerStatus: { countOfAvailablePlayers: 11, isTeamFinalized: true },
}

/**
 * The three dialogs are opened in different ways. The share sheet stays mounted and follows
 * `isOpen`, the availability dialog exists only while `isAsked` is true, and the fixture sheet is
 * opened through its ref with the fixture that the card hands over. The saved code is written to
 * the page, where a test can read it.
 */
function Dialogs() {
  const [isSharing, setIsSharing] = useState(false)
  const [isAsked, setIsAsked] = useState(false)
  const [saved, setSaved] = useState('')
  const sheet = useRef<FixtureSheetHandle>(null)
  return (
    <>
      <CustomButton title="Share" onPress={() => setIsSharing(true)} />
      <CustomButton title="Answer" onPress={() => setIsAsked(true)} />
      <FixtureCard
        fixture={{ ...fixture, canUpdate: 1, canDelete: 1 }}
        isUpcoming
        onPress={(chosen) => sheet.current?.open(chosen)}
      />
      <Text>{saved}</Text>
      <FixtureSheet ref={sheet} page="league" clubId={12} />
      <ShareSheet isOpen={isSharing} onClose={() => setIsSharing(false)} link={leagueLink(12)} />
      {isAsked && (
        <AvailabilityDialog
          fixture={{ clubId: 12, fixtureId: 501 }}
          onClose={() => setIsAsked(false)}
          onSaved={(code) => setSaved(`Saved ${code}`)}
        />
      )}
    </>
  )
}

/**
 * Each fixture gives three cards: one with answers, one as upcoming, and one without any handlers.
 * The suffixes keep their keys apart, as in `0`, `0-upcoming` and `0-live`.
 */
const parts = {
  Matches: [match, long, hundred, { ...live, t2total: undefined }, bare].map((item, index) => (
    <MatchCard key={index} match={summaryOfListItem(item)} onPress={() => {}} />
  )),
  Results: [{ ...match, ...videos }, long, hundred, live].map((item, index) => (
    <MatchCard key={index} isResult match={summaryOfListItem(item)} onPress={() => {}} onMore={() => {}} />
  )),
  Fixtures: [fixture, open, longFixture].flatMap((item, index) => [
    <FixtureCard key={index} showAnswers fixture={item} onPress={() => {}} onMore={() => {}} />,
    <FixtureCard key={`${index}-upcoming`} isUpcoming fixture={item} onPress={() => {}} onMore={() => {}} />,
    <FixtureCard key={`${index}-live`} fixture={item} />,
  ]),
  Dialogs: <Dialogs />,
}

/**
 * Only the chosen part is mounted, so leaving "Dialogs" discards what was open or saved there. The
 * cast is needed because `Object.keys` gives plain strings.
 */
function Cards() {
  const [shown, setShown] = useState<keyof typeof parts>('Matches')
  return (
    <ScrollView style={{ backgroundColor: newDesignColors.backgroundColor }}>
      <HStack pt={10} style={{ justifyContent: 'space-around' }}>
        {Object.keys(parts).map((name) => (
          <CustomButton key={name} type="link" title={name} onPress={() => setShown(name as keyof typeof parts)} />
        ))}
      </HStack>
      <Box p={13} style={{ gap: 10 }}>
        {parts[shown]}
      </Box>
    </ScrollView>
  )
}

showPage(<Cards />)
