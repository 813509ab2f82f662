/*
 * Checks the text of the post by what is handed to the navigation.
 */
import { openScreen } from '#/navigation/navigate'

import { postAboutMatch } from './postAboutMatch'

// Records the call in place of opening a screen.
jest.mock('#/navigation/navigate', () => ({ openScreen: jest.fn() }))

test('a post names the teams as they are called, and takes no HTML from them', () => {
  // The first name comes escaped already: it must leave as `&amp;`, not escaped twice as
  // `&amp;amp;`.
  const headers = { teamOneName: 'Red &amp; Blue', teamTwoName: '<img src="https://other.example/p.png">Lions' }
  postAboutMatch({ clubId: 1, matchId: 2 }, headers as never)
  expect(jest.mocked(openScreen).mock.lastCall?.[1]).toMatchObject({
    post: expect.stringContaining('Red &amp; Blue and &lt;img src=&quot;https://other.example/p.png&quot;&gt;Lions on'),
  })
})
