/*
 * Checks the search and the order of names on five people, among them one without a first name and
 * one whose apostrophe is an HTML entity.
 */
import type { SocialUserItem } from '#/api/people'

import { byFirstName, searchPeople } from './names'

const person = (firstName: string | undefined, lastName: string) => ({ firstName, lastName }) as SocialUserItem
const people = [
  person('zoe', 'Ash'),
  person('Ann', 'Archer'),
  person(undefined, 'Long'),
  person('Ben', 'Ashby'),
  person('Una', 'O&#39;Dea'),
]

// "N ARCH" matches across the blank in "Ann Archer", and "undefined" must not match the person who
// has no first name.
test.each([
  ['', ['Ash', 'Archer', 'Long', 'Ashby', 'O&#39;Dea']],
  ['N ARCH', ['Archer']],
  ['ash', ['Ash', 'Ashby']],
  ["o'd", ['O&#39;Dea']],
  ['undefined', []],
])('"%s" finds %j', (text, found) => {
  expect(searchPeople(people, text).map(({ lastName }) => lastName)).toEqual(found)
})

// The missing first name sorts as empty text and so comes first.
test('people are sorted by first name, whatever the case', () => {
  expect(byFirstName(people).map(({ lastName }) => lastName)).toEqual(['Long', 'Archer', 'Ashby', 'O&#39;Dea', 'Ash'])
})
