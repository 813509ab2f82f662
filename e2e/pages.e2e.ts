/*
 * Walks a browser through the news, match, series, sponsor, album and team pages against one local
 * service that the tests share. A test that needs special answers places them with `reply`,
 * `replyAlways` or `refuse` before the step that makes the page ask for them. It then moves by
 * visible text and labels, and waits for the expected text before it takes a picture or counts
 * anything. Where the screen cannot prove what was sent, the test reads the recorded requests from
 * the service.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'

import type { Page } from 'playwright-core'

import { startForTests } from './service'
import {
  copiedBy,
  eventually,
  goBack,
  isThere,
  openTab,
  pictureAtRest,
  press,
  pressButton,
  scroll,
  see,
  seeNot,
  settle,
  signIn,
  visit,
} from './steps'

const service = startForTests()

/**
 * The prefix keeps these pictures apart by name: `look(page, 'album')` takes `pages-album`.
 */
const look = (page: Page, name: string) => pictureAtRest(page, `pages-${name}`)

/** Scrolls until a text stands there. */
const scrollTo = (page: Page, text: string) =>
  eventually(async () => {
    // Each try scrolls before it looks, so a list that loads more at its end gets further with
    // every round.
    await scroll(page, 1500)
    // `isThere` gives a count. Zero has to become undefined, which is what makes `eventually` try
    // again.
    return (await isThere(page, text)) || undefined
  })

test('a guest reads and shares international news', async () => {
  const news = Array.from({ length: 10 }, (_, index) => ({
    title: `Day ${index + 1}`,
    date: '05/04/2026',
    news: 'Rain',
  }))
  // The title mixes an HTML entity with the control characters U+0093 and U+0094, which the page
  // has to show as “ and ”. The body is plain text whose `<3` must survive and not be taken for a
  // tag.
  news[0] = { title: 'R&amp;B XI \u0093win\u0094', date: '05/14/2026', news: 'First line\nSecond <3 line' }
  news[1] = {
    title: 'Rules',
    date: '05/13/2026',
    news: '<p>Play <b>fair</b></p><a href="javascript:alert(1)">here</a>',
  }
  // The two replies are used in order: ten items for the first request, one for the next. "Last"
  // can therefore only appear once the list has asked a second time.
  await service.reply('/getNews', news)
  await service.reply('/getNews', [{ title: 'Last', date: '04/01/2026' }])
  const page = await visit(service, '', { isGuest: true })
  await see(page, 'All Series', 'Northern Trophy', 'Scotland & Ireland, One Day Series', 'Matches', 'News')
  await see(page, 'R&B XI “win”', 'May 14, 2026')
  await look(page, 'international')
  await page.getByLabel('Share', { exact: true }).first().click()
  await see(page, 'Select share option')
  await settle(page)
  await press(page, 'Share Externally')
  await seeNot(page, 'Select share option')
  await press(page, 'R&B XI “win”')
  // Playwright treats a line break like a space when it matches text, so only the picture below
  // shows that the two lines stay apart.
  await page.getByText('First line\nSecond <3 line').waitFor()
  await look(page, 'news-plain')
  await pressButton(page, 'Share')
  await see(page, 'Share Externally')
  // A guest gets no chat option, while the signed-in reader of the blog further down does. The
  // sheet must already be open here, or a count of 0 would prove nothing.
  assert.equal(await isThere(page, 'Share using Chat'), 0)
  await look(page, 'news-share')
  await press(page, 'Share Externally')
  await goBack(page)
  await press(page, 'Rules')
  await see(page, 'fair')
  await look(page, 'news-html')
  await goBack(page)

  await scrollTo(page, 'Last')
  // The first request carries no offset. The second asks from '10', the number of items already
  // received, so nothing is fetched twice or skipped.
  const asked = await service.requests('/getNews')
  assert.deepEqual(
    asked.map(({ query }) => [query.clubId, query.offSet]),
    [
      ['11707', undefined],
      ['11707', '10'],
    ],
  )
})

// The list is loaded once before the logout and once after the new login. If the old items were
// kept and the new ones added to them, the same title would stand there twice.
test('after another login each piece of news stands there once', async () => {
  const page = await visit(service)
  await press(page, 'International')
  await see(page, 'Denmark win in the last over')
  await pressButton(page, 'Menu')
  await press(page, 'Settings')
  await press(page, 'Log Out')
  await see(page, 'Welcome Back !')
  await signIn(page)
  await press(page, 'International')
  await see(page, 'Denmark win in the last over')
  // A second copy could arrive late, so the count waits until the page is at rest.
  await settle(page)
  assert.equal(await isThere(page, 'Denmark win in the last over'), 1)
})

test('international matches and series lead to their pages', async () => {
  const page = await visit(service)
  await press(page, 'International')
  await see(page, 'Northern Trophy', 'Denmark')
  // The text may stand in several places, and Playwright refuses to click a locator that matches
  // more than one element, hence `first()`.
  await page.getByText('Scotland & Ireland, One Day Series').first().click()
  await see(page, 'Series Type: One Day', 'Match results aren’t in yet—stay tuned for updates!')
  await look(page, 'series-international')
  await goBack(page)
  await page.getByText('Denmark').first().click()
  await see(page, 'Scorecard', 'Aberdeen')
  await goBack(page)
  await page.getByLabel('Page 1 of 6').waitFor()
  await page.getByText('Belfast').last().scrollIntoViewIfNeeded()
  await look(page, 'international-upcoming')
  await page.getByText('Belfast').last().click()
  await see(page, 'Fixture Details')
  await look(page, 'international-fixture')
})

test('sponsors open in a tab of their own, if their address is one of the web', async () => {
  // One sponsor has no link, one has a `javascript:` link and one has a web address. Only the last
  // may open a tab.
  await service.replyAlways('/sponsor/getAll', [
    { title: 'Nothing', imagePath: '' },
    { title: 'Script', imagePath: '/images/Script.svg', link: 'javascript:alert(1)' },
    {
      title: 'Merrow &amp; Sons, Bakers of Merrowfield',
      imagePath: '/images/Bakers.svg',
      link: `${service.address}/terms.do`,
    },
  ])
  const page = await visit(service, '/home.do?clubId=38131')
  await see(page, 'Merrowfield League', 'Results')
  await openTab(page, 'Home')
  await see(page, 'Series in Details', 'Sponsors')
  await page.getByText('View more').nth(1).click()
  await see(page, 'Nothing', 'Merrow & Sons, Bakers of Merrowfield')
  await look(page, 'sponsors')
  // `force` skips Playwright's check that the element can take a click, so the click is sent even
  // where the page offers nothing to press.
  for (const title of ['Nothing', 'Script']) await page.getByText(title).last().click({ force: true })
  await settle(page)
  assert.equal(page.context().pages().length, 1)
  // The wait for the new tab starts before the click, because a tab that opens at once would
  // otherwise be missed.
  const [opened] = await Promise.all([
    page.context().waitForEvent('page'),
    page.getByText('Merrow & Sons, Bakers of Merrowfield').last().click(),
  ])
  assert.equal(new URL(opened.url()).pathname, '/terms.do')
})

test('a league’s news and blog are read and shared', async () => {
  const page = await visit(service, '/home.do?clubId=38131')
  await see(page, 'Merrowfield League', 'Results')
  await openTab(page, 'Home')
  await see(page, 'Blogs')
  // A locator is looked up anew at each use, so `more` still works after going back. The filter
  // leaves out buttons of screens that are hidden but still in the page.
  const more = page.getByText('View more', { exact: true }).filter({ visible: true })
  await more.nth(-2).click()
  await see(page, 'Week 24 in the sixes')
  await look(page, 'news-list')
  await goBack(page)
  await more.last().click()
  await press(page, 'How to keep a scorebook')
  await page.getByText('Count the balls aloud').waitFor()
  await look(page, 'blog-article')
  await pressButton(page, 'Share')
  await see(page, 'Share using Chat')
  await settle(page)
  // The press is handed over as a function so that `copiedBy` is already watching when the text is
  // copied.
  const text = await copiedBy(page, () => press(page, 'Share Externally'))
  const link = `${service.address}/viewArticle.do?articleId=1&clubId=38131`
  assert.equal(text, `How to keep a scorebook\n\nRead more at: ${link}`)
})

test('an album shows its pictures small and large', async () => {
  const page = await visit(service, '/home.do?clubId=38131')
  await openTab(page, 'Albums')
  // Without `exact` the label would also match "Opening day, picture 5" and its neighbours.
  await page.getByLabel('Opening day', { exact: true }).click()
  await page.getByLabel('Opening day, picture 5').waitFor()
  await look(page, 'album')
  await page.getByLabel('Opening day, picture 5').click()
  await page.getByLabel('Page 5 of 7').waitFor()
  await look(page, 'album-large')
  await press(page, 'Close')
  await goBack(page)

  // Placed only now, so the first album still came from the service's own data. The entries cover
  // a video link with a `v` parameter, one without, and no link at all.
  await service.replyAlways('/getAlbumById', [
    {
      photos: [
        { photoId: 1, videoLink: 'https://v.example/watch?v=over20' },
        { photoId: 2, videoLink: 'https://v.example/over20' },
        { photoId: 3 },
      ],
    },
  ])
  await page.getByLabel('Otters on tour', { exact: true }).click()
  await page.getByLabel('3', { exact: true }).waitFor()
  await look(page, 'album-videos')
  // The link of the second entry has no `v` parameter, and the large view then says that there is
  // no image.
  await page.getByLabel('2', { exact: true }).click()
  await see(page, 'No image available at the moment.')
  await look(page, 'album-nothing')
  await press(page, 'Close')
})

/**
 * The space after the last name, and the one before the first name in the test below, are
 * deliberate: the page must still show "Ann1 Archer".
 */
const player = (playerID: number, firstName: string) => ({
  playerID,
  firstName,
  lastName: 'Archer ',
  playingRole: 'Bowler',
})

test('a team shows its players, who leave it only if the service lets them', async () => {
  const team = (await (await fetch(`${service.address}/core/team/getTeam?teamId=21`)).json()) as { data: object }
  // Only the limit is replaced and the other fields stay as the service gave them. With 12 allowed
  // and 13 players listed, "Add New Player" has to end in the message about the maximum.
  await service.replyAlways('/getTeam', { ...team.data, maxPlayersPerRoaster: 12 })
  const teamPlayers = Array.from({ length: 13 }, (_, index) => player(801 + index, ` Ann${index + 1}`))
  await service.replyAlways('/getTeamPlayers', { teamPlayers, canAddPlayer: 1, canRemovePlayer: 1 })
  const page = await visit(service, '/viewTeam.do?clubId=38131&seriesId=72&teamId=21')
  await see(page, 'Otters', 'Captain: Sam Field', 'Vice Captain: -', 'Results')
  await look(page, 'team-results')
  await openTab(page, 'Players')
  await see(page, 'Ann1 Archer', 'Player ID - 801')
  await look(page, 'team-players')
  await press(page, 'Add New Player')
  await see(page, 'Max Players Per Roaster')
  await look(page, 'team-full')
  await press(page, 'OK')
  await seeNot(page, 'Max Players Per Roaster')

  await press(page, 'Ann1 Archer')
  await see(page, 'Player Details', 'Remove From Team')
  await settle(page)
  await press(page, 'Remove From Team')
  await see(page, 'Remove Player')
  await settle(page)
  // The refusal must be in place before OK sends the request. Afterwards the player still has to
  // be listed, since the service did not remove him.
  await service.refuse('/deletePlayerFromTeam', 'He plays today.')
  await press(page, 'OK')
  await see(page, 'He plays today.')
  await look(page, 'team-refusal')
  await press(page, 'Ok')
  await see(page, 'Ann1 Archer')
  const [request] = await service.requests('/deletePlayerFromTeam')
  // The team travels in the query as a string, the players in the body as a list of numeric ids.
  assert.deepEqual([request!.query.teamId, request!.body], ['21', [801]])

  for (const [tab, text] of [
    ['Points Table', 'Harriers'],
    ['Player Stats', 'Batting Stats'],
    ['Albums', 'Otters on tour'],
  ] as const) {
    await openTab(page, tab)
    await see(page, text)
    await look(page, `team-${tab}`)
  }
})

test('a guest sees who plays for a team, and adds nobody', async () => {
  // Without a series it is the team as it played last.
  const page = await visit(service, '/viewTeam.do?clubId=38131&teamId=21', { isGuest: true })
  await see(page, 'Otters', 'Results', 'Midweek League')
  await openTab(page, 'Players')
  await see(page, 'Arun Mehta')
  assert.equal(await isThere(page, 'Add New Player'), 0)
  // The connection is cut only after the page and its players have loaded, so it is the newly
  // opened tab that meets the failure.
  await page.context().setOffline(true)
  await openTab(page, 'Albums')
  await see(page, 'No Internet Connection')
  await look(page, 'team-offline')
})

test('a series shows what belongs to it, for one team if that is chosen', async () => {
  const page = await visit(service, '/viewSeries.do?clubId=38131&seriesId=72&seriesName=Midweek')
  await see(page, 'Midweek League', 'Series Type: Twenty20', 'Ball Type: Leather Ball', 'All Teams')
  await look(page, 'series-results')
  await press(page, 'All Teams')
  await settle(page)
  await press(page, 'Badgers')
  // Choosing a team must reach the service, so this waits until the latest request for matches
  // names team 24. A plain false becomes undefined to keep the wait going.
  await eventually(async () => (await service.requests('/getMatches')).at(-1)?.query.teamId === '24' || undefined)
  await openTab(page, 'Schedule')
  await see(page, 'Create Schedule')
  await look(page, 'series-schedule')
  for (const [tab, text] of [
    ['Info', 'Series in Numbers'],
    ['Points Table', 'Harriers'],
    ['Player Stats', 'Batting Stats'],
    ['Teams', 'Create Team'],
    ['Albums', 'Opening day'],
  ] as const) {
    await openTab(page, tab)
    await see(page, text)
    await look(page, `series-${tab}`)
  }
  await openTab(page, 'Matches')
  await see(page, 'Create Schedule', 'Badgers')
})
