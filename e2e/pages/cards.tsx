import { MatchCard } from '#/screens/shared/MatchCard'
import { summaryOfListItem } from '#/screens/shared/matchSummary'
import type { MatchListItem } from '#/screens/shared/matchTypes'
import { ScrollView } from 'react-native'

import { Box } from '#/ui/kit/Box'
import { newDesignColors } from '#/ui/theme/palettes'

import { showPage } from './showPage'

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
const live = { ...match, isComplete: 0, status: 'LIVE', timeSinceLastUpdate: '2 mins ago', t2balls: undefined }
const bare: MatchListItem = { clubId: 1, teamOneName: 'Lions', teamTwoName: 'Tigers', matchDate: 'TBD', time: 'TBD' }
const videos = { live_streaming_link: 'https://video.example/1,https://video.example/2' }

showPage(
  <ScrollView style={{ backgroundColor: newDesignColors.backgroundColor }}>
    <Box p={13} style={{ gap: 10 }}>
      {[match, long, hundred, { ...live, t2total: undefined }, bare].map((item, index) => (
        <MatchCard key={index} match={summaryOfListItem(item)} onPress={() => {}} />
      ))}
      {[{ ...match, ...videos }, long, hundred, live].map((item, index) => (
        <MatchCard key={index} isResult match={summaryOfListItem(item)} onPress={() => {}} onMore={() => {}} />
      ))}
    </Box>
  </ScrollView>,
)
