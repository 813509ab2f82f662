/*
 * Checks whether findAppointed takes a person for an umpire or a player, with fetch replaced by
 * lists that each case makes up.
 */
import '#/app/store'
import { findAppointed } from '#/screens/shared/officials/umpireSearch'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))

/** Lists by whom they are looked up among. One that is missing is refused. */
const answer = (lists: Record<string, Record<string, string> | undefined>) => {
  global.fetch = jest.fn(async (address) => {
    // An empty list is a good answer that names nobody; a missing one comes back as refused, which
    // makes the search undefined.
    const data = lists[new URL(String(address), 'http://service').searchParams.get('searchType') ?? '']
    return { ok: true, status: 200, json: async () => ({ responseState: Boolean(data), data }) } as Response
  })
}

test.each(['Umpire', 'Player'])("nobody says what somebody is while the list of each %s doesn't come", async (lost) => {
  // The lost list overrides its entry. Without the umpires Ann is still found among the players,
  // yet stays unsure.
  answer({ Umpire: {}, Player: { 9: 'Ann' }, [lost]: undefined })
  const offer = await findAppointed({ clubId: 7, seriesId: 70 }, { id: '9', name: 'Ann', isTeam: false })
  expect(Boolean(offer.isUnsure)).toBe(true)
})

// Ids decide, not names: in the last case the Ann with id 8 isn't the appointed 9.
test.each([
  ['an umpire whom his list names', { Umpire: { 9: 'Ann' }, Player: { 9: 'Ann' } }, 'Umpire'],
  ['a player whom only the players list', { Umpire: { 8: 'Ann' }, Player: { 9: 'Ann' } }, 'Player'],
  ['an umpire whom nobody lists any more', { Umpire: {}, Player: { 8: 'Ann' } }, 'Umpire'],
])('a fixture keeps %s', async (_, lists, source) => {
  answer(lists)
  expect((await findAppointed({ clubId: 7, seriesId: 70 }, { id: '9', name: 'Ann', isTeam: false })).source).toBe(
    source,
  )
})
