/*
 * Checks how people are searched, how a new conversation gets its title, and how a group's members
 * become people.
 */
import { titleOf } from '../conversations'
import { conversationWith, peopleOf, searchConnections } from './connections'

const ann = { userId: 8, firstName: 'Ann', lastName: 'Archer', profileImagePath: '/ann.png' }
/**
 * The apostrophe is stored as an entity, yet a search for "o'b" and the title have to treat it as
 * a plain one.
 */
const shay = { userId: 12, firstName: 'Shay', lastName: 'O&#39;Brien' }
const nameless = { userId: 13, firstName: '', lastName: '' }

test.each([
  ['', [ann, shay]],
  ['ARCH', [ann]],
  ["o'b", [shay]],
  ['Ann Archer', []],
])('a search for "%s" looks at each name alone', (text, found) => {
  expect(searchConnections([ann, shay, nameless], text)).toEqual(found)
})

test('a new conversation bears the name of the other one', () => {
  expect(titleOf(conversationWith(shay))).toBe("Shay O'Brien")
})

test('the people of a group are those who have not left it, known or not', () => {
  // Ids come as numbers and as strings. 12 has left and drops out despite having a name; the rest
  // are ordered as numbers, 8 before 101.
  const group = { groupName: 'Lions Squad', members: [101, '8', 12, 9], chatDeletedMembers: ['12'] }
  const names = { 8: 'Ann A.', 9: 'Eli East', 12: 'Shay', 101: 'Ivo Lamb' }
  expect(peopleOf(group, [ann], names)).toEqual([
    ann,
    { userId: 9, firstName: 'Eli East' },
    { userId: 101, firstName: 'Ivo Lamb' },
  ])
})
