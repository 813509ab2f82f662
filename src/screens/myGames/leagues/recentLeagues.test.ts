/*
 * Checks that opened leagues are stored newest first without duplicates, and how they are merged
 * with the service's list.
 */
import { storeValueForKey } from '#/core/storage'

import { recentFirst, recentLeagues, rememberLeague } from './recentLeagues'

const league = (clubId: number | string, role = 'Playing') => ({ clubId, role })

test('the league that was opened last comes first, once', () => {
  // An object where a list is expected is read as no leagues.
  storeValueForKey('recentLeagues', '{"clubId":1}')
  expect(recentLeagues()).toEqual([])
  // The text '1' and the number 1 are the same league, so the last call replaces the first entry.
  for (const id of [1, 2, 3, '1']) rememberLeague(league(id))
  expect(recentLeagues().map(({ clubId }) => clubId)).toEqual(['1', 3, 2])
})

test('recent leagues stand before the others, in the words of the service where it lists them', () => {
  const recent = [league(9), league(2, 'Recent')]
  expect(recentFirst(recent, [league(1), league(2, 'Following'), league(3)])).toEqual([
    league(9, 'Recent'),
    league(2, 'Following'),
    league(1),
    league(3),
  ])
  expect(recentFirst(recent)).toEqual([league(9, 'Recent'), league(2, 'Recent')])
})
