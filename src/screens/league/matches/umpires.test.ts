/*
 * Pins down how names and team places join into one text, without empty ones or a player lacking a
 * team.
 */
import { umpiresOf } from './umpires'

test.each([
  [{ umpire1Name: 'Ann', umpire2Name: 'Bo', umpire1: 'Dale', umpire1TPName: 'Cy' }, 'Ann, Bo, Cy (Dale)'],
  [{ umpire4Name: 'Ann', umpire1TPName: 'Cy', umpire2: 'Dale' }, 'Ann, Dale'],
  [{ umpire1Name: '' }, ''],
])('%j: %s', (umpires, text) => {
  expect(umpiresOf({ fixtureId: 1, ...umpires } as Parameters<typeof umpiresOf>[0])).toBe(text)
})
