/*
 * Builds the sample content of the leagues once, when the module loads. Small builders derive
 * picture, file and link paths from titles, names and dates, so renaming an entry also changes the
 * path it points to. Most days go through the season functions and move with the day the service
 * starts on, while the weekly reports keep their dates in 2025. Several texts hold HTML tags and
 * entities, which whoever shows them has to interpret.
 */
import { seasonDate, seasonDay } from './days'
import { internationalClubId } from './leagues'

/** What leagues publish and what waits for their administrators. */

interface OfLeague {
  clubId: number
}

export interface NewsItem extends OfLeague {
  title: string
  /** MM/DD/YYYY */
  date: string
  image: string
  videoUrl: string
  news: string
  newsLink: string
}

/**
 * Each run of characters other than letters, digits and underscores becomes one hyphen, so "New
 * nets at Riverside" leads to `New-nets-at-Riverside-banner.svg`. An item with a video gets no
 * picture path. The link depends on the date alone, so items of the same day share it.
 */
const newsItem = (clubId: number, date: string, title: string, news: string, videoUrl = ''): NewsItem => ({
  clubId,
  title,
  date,
  image: videoUrl ? '' : `/images/news/${title.replaceAll(/\W+/g, '-')}-banner.svg`,
  videoUrl,
  news,
  newsLink: `https://merrowfield.example/news/${date.replaceAll('/', '')}`,
})

/**
 * Eight reports a month, three days apart, from the newest back. Index 0 is week 24 on 06/24/2025,
 * index 8 is week 16 on 05/24/2025, and index 23 is week 1 on 04/03/2025.
 */
const reports = Array.from({ length: 24 }, (_, week) =>
  newsItem(
    38131,
    `0${6 - Math.floor(week / 8)}/${String(24 - (week % 8) * 3).padStart(2, '0')}/2025`,
    `Week ${24 - week} in the sixes`,
    '<p>All results are in.</p>',
  ),
)

/**
 * The position serves as a negative number of days, so each item is a day older than the one
 * before. The twelve run from 05/05 back to 04/24, before the season is shifted.
 */
const internationalNews = [
  // Some titles are written in bytes of Windows-1252.
  ['Scotland &amp; Ireland agree on \x93three more summers\x94', 'The two boards will meet again in May.'],
  ['Denmark win in the last over', '<h2>A night to remember</h2><p>It took <b>two sixes</b>.</p>'],
  ...Array.from({ length: 10 }, (_, day) => [`Northern Trophy, day ${10 - day}`, '<p>All scores of the day.</p>']),
].map(([title = '', text = ''], index) => newsItem(internationalClubId, seasonDay('05/05/2026', -index), title, text))

/**
 * As written, the items of each league run from the newest to the oldest, but the list as a whole
 * isn't in order of date.
 */
export const news = [
  newsItem(
    38131,
    seasonDay('05/04/2026'),
    'Otters &amp; Harriers open the midweek season',
    '<p>The <b>Midweek League</b> is under way at Merrow Park.</p><ul><li>Play starts at six.</li><li>Tea is free.</li></ul>',
  ),
  newsItem(
    38131,
    seasonDay('04/28/2026'),
    'Catches of the month',
    'Five catches that you have to see.',
    'https://video.example/embed/catches26',
  ),
  ...reports,
  ...internationalNews,
  newsItem(12, seasonDay('05/02/2026'), 'New nets at Riverside', '<p>Three new nets are open to all members.</p>'),
]

export const articles = [
  {
    clubId: 38131,
    articleId: 1,
    title: 'How to keep a scorebook',
    date: seasonDay('03/14/2026'),
    image: '/images/news/Scorebook-banner.svg',
    article: '<p>Count the balls aloud, and agree with the umpire after each over.</p>',
  },
]

export const sponsors = [
  {
    clubId: 38131,
    title: 'Merrow Bakery',
    imagePath: '/images/sponsors/Merrow-Bakery.svg',
    link: 'https://bakery.example/',
  },
]

/**
 * Photo ids start from 1 in each album, so one identifies a picture only together with its album.
 * A count of 0 gives an empty list.
 */
const photos = (album: string, count: number) =>
  Array.from({ length: count }, (_, index) => ({
    photoId: index + 1,
    description: `${album}, picture ${index + 1}`,
    imagePath: `/images/albums/${album.replaceAll(' ', '-')}-${index + 1}-banner.svg`,
    videoLink: '',
  }))

/**
 * The date is midnight in UTC and is formatted in UTC as well; in a zone west of it the day before
 * would appear. An album without a team has `teamId` 0.
 */
const album = (albumId: number, clubId: number, name: string, count: number, teamId = 0) => ({
  clubId,
  teamId,
  albumId,
  name,
  albumDate: seasonDate('04/30/2026').toLocaleDateString('en-US', { dateStyle: 'medium', timeZone: 'UTC' }),
  photos: photos(name, count),
})

export const albums = [
  album(1, 38131, 'Opening day', 7),
  album(2, 38131, 'Otters on tour', 3, 21),
  album(3, 38131, 'Club dinner', 0),
  album(4, 12, 'Riverside by night', 2),
]

/** The photos of a match that is under way. */
export const matchPhotos = [
  { title: 'Opening over', description: 'Liam Marsh &amp; Mia North walk out to bat', name: 'Openers' },
  { title: '', description: '', name: 'Ground-banner' },
  { title: 'A full house at the far end of Merrow Park', description: 'Tea', name: 'Crowd' },
].map(({ name, ...texts }, index) => ({ id: index + 1, path: `/images/matches/${name}.svg`, ...texts }))

/**
 * The league's id in the path keeps documents of the same name apart. The day is written year
 * first here, as in 2026/03/07.
 */
const document = (clubId: number, name: string, description: string, size: number) => ({
  clubId,
  name,
  description,
  url: `/documentsRep/documents/${clubId}/${name.replaceAll(' ', '-')}.pdf`,
  date: seasonDate('03/07/2026').toISOString().slice(0, 10).replaceAll('-', '/'),
  size,
})

/** Two leagues have their own rules under the same name. */
export const documents = [
  document(38131, 'Rules', 'Playing conditions of the Merrowfield leagues', 1536),
  document(38131, 'Fixtures', '', 88),
  document(12, 'Rules', 'Playing conditions at Riverside', 40),
]

/** A page with one line of text, for what the documents hold. */
export const pdfOf = (text: string) => {
  // The text goes unescaped into a PDF string, which parentheses delimit, so it must hold no
  // backslash or unpaired parenthesis.
  const content = `BT /F 14 Tf 20 90 Td (${text}) Tj ET`
  const font = '<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>'
  // `Length` has to be the number of bytes in the stream. `content.length` counts UTF-16 units,
  // which is the same for ASCII text.
  return [
    '%PDF-1.1',
    '1 0 obj<</Type/Catalog/Pages 2 0 R>>endobj',
    '2 0 obj<</Type/Pages/Kids[3 0 R]/Count 1>>endobj',
    `3 0 obj<</Type/Page/Parent 2 0 R/MediaBox[0 0 420 160]/Contents 4 0 R/Resources<</Font<</F ${font}>>>>>>endobj`,
    `4 0 obj<</Length ${content.length}>>stream\n${content}\nendstream endobj`,
    'trailer<</Root 1 0 R>>',
  ].join('\n')
}

/**
 * The ids lie beyond the last one in `allPlayers`, 1114, so these people are in no squad.
 */
export const unApprovedPlayers = [
  {
    clubId: 38131,
    playerID: 2001,
    fullName: 'Nora Quayle',
    profilepic_file_path: '',
    latestLeagueName: 'Midweek League',
    teamName: 'Otters',
    dateOfBirth: '02/11/2001',
    playingRole: 'Bowler',
    battingStyle: 'Right Handed Batter',
    bowlingStyle: 'Left Arm Medium',
    createDate: seasonDay('05/02/2026'),
    contactNo: '7700900101',
    email: 'nora@merrowfield.example',
  },
  {
    clubId: 38131,
    playerID: 2002,
    fullName: 'Theo Radley',
    profilepic_file_path: '',
    latestLeagueName: 'Midweek League',
    teamName: 'Harriers',
    dateOfBirth: '07/23/1998',
    playingRole: 'Batter',
    battingStyle: 'Left Handed Batter',
    bowlingStyle: '',
    createDate: seasonDay('05/04/2026'),
    contactNo: '7700900102',
    email: '',
  },
]

/**
 * Unlike the players above, this one exists already: 402 is in `allPlayers` and in the squad of
 * the Harriers.
 */
export const profileClaims = [
  {
    clubId: 38131,
    playerId: 402,
    playerName: 'Mia North',
    profilepic_file_path: '/documentsRep/profiles/Mia-North.svg',
    email: 'mia@merrowfield.example',
    createdDate: seasonDay('05/03/2026'),
  },
]
