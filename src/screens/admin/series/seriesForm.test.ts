/*
 * Checks series settings along their whole way: what a form opens with, what its rules refuse and
 * what is sent in the end. Each case of the rules starts from one complete set of values and
 * overrides a few fields, so that the errors stem from those changes. Errors are gathered with
 * Formik's own helpers and so have the shape in which a Formik form holds them. The last test does
 * the same for an advanced series, where the number of divisions decides which names are checked
 * and sent.
 */
import { validateYupSchema, yupToFormErrors } from 'formik'
import type { Schema, ValidationError } from 'yup'

import { advancedSeriesRules, proSeriesPayload } from './advancedSeriesForm'
import { convertPayload, formInitialValues, mapApiToFormValues, type SeriesFormValues } from './seriesForm'
import { seriesRules } from './seriesRules'

/**
 * A new series opens without a name, which the rules require, so one is added to get values that
 * pass.
 */
const valid: SeriesFormValues = { ...formInitialValues(), name: 'Spring Cup' }

/** What the form says is wrong. */
const errorsOf = (values: object, rules: Schema) =>
  validateYupSchema(values, rules).then(
    () => ({}),
    (error: ValidationError) => yupToFormErrors(error),
  )

/**
 * Switches power plays on as well: with the switch off, the rules would skip the sections.
 */
const overs = (...sections: [string, string][]) => ({
  powerPlay: true,
  powerPlaySections: sections.map(([from, to]) => ({ from, to })),
})
const overlap = 'Power plays cannot overlap'
/**
 * The 20 is the maxOvers of a new series, which the cases below leave as it is.
 */
const beyond = 'Cannot be beyond max. overs per innings (20)'

// Errors of a section stand at its index, so one in the second section is written after an
// undefined. Ends beyond the innings show up twice: 25 of 20 overs is told at the switch and at
// the section's own field.
test.each<[string, Partial<SeriesFormValues>, object]>([
  ['a new series', {}, {}],
  ['shared ends', overs(['1', '6'], ['6', '10']), {}],
  ['a start inside', overs(['1', '6'], ['4', '10']), { powerPlaySections: [undefined, { from: overlap }] }],
  ['an end inside', overs(['5', '10'], ['1', '6']), { powerPlaySections: [undefined, { to: overlap }] }],
  ['an overlap with an earlier one', overs(['1', '6'], ['10', '15'], ['3', '4']), {}],
  [
    'an end beyond the innings',
    overs(['1', '25']),
    { powerPlay: beyond, powerPlaySections: [{ to: 'End over must not exceed Max Overs' }] },
  ],
  ['no power play', overs(), { powerPlay: 'Add a power play, or switch power plays off' }],
  [
    'an empty power play',
    overs(['', '']),
    { powerPlaySections: [expect.objectContaining({ to: 'End over is required' })] },
  ],
  ['an empty power play in a format without any', { ...overs(['', '']), seriesType: 'Test' }, {}],
  ['points that are no number', { winPoints: 'abc' }, { winPoints: 'WinPoints is required' }],
  ['a hidden limit', { teamLimit: 'abc' }, {}],
  ['a limit that is none', { sqaudSize: '2', teamLimit: '' }, { teamLimit: 'TeamLimit is required' }],
  ['a rule of pairs where none play', { startScore: 'abc' }, {}],
  ['a rule of pairs', { seriesType: 'Pair Cricket', startScore: 'abc' }, { startScore: 'Please enter a number' }],
  ['half points', { tiePoints: '0.5' }, { tiePoints: 'TiePoints must be an integer' }],
])('rules: %s', async (_, changes, errors) => {
  // The comparison is with all errors at once, so a case also fails if a field that it doesn't
  // mention is refused.
  expect(await errorsOf({ ...valid, ...changes }, seriesRules('standard'))).toEqual(errors)
})

test('settings of which the service says little open as those of a new series, without a limit for squads', () => {
  // The date of today and the full ranking come from formInitialValues alone; a reply without them
  // must not seem to have them.
  expect(mapApiToFormValues({ name: 'Spring Cup' })).toEqual({ ...valid, startDate: undefined, rankingOrder: [] })
  expect(mapApiToFormValues({ squadSize: 12 })).toMatchObject({ sqaudSize: '2', teamLimit: '12' })
  // The cast lets a text stand where the type wants a number. The text '0' is truthy, so it would
  // count as a limit if it weren't turned into a number first.
  const texts = { squadSize: '0', rankingOrder: '', startDate: null } as object
  expect(mapApiToFormValues(texts)).toMatchObject({ sqaudSize: '1', rankingOrder: [], startDate: undefined })
})

test('what was loaded is sent back as it was', () => {
  const values = mapApiToFormValues({
    name: 'Men &amp; Boys',
    startDate: '2026-05-03T00:00:00Z',
    rankingOrder: 'points,nrr',
    tags: ['Bat &amp; Ball'],
    points: { win: 3, lost: 0, abandoned: 0, tie: 2, bonus: 1 },
    powerPlay: [{ from: 1, to: 6, id: 7 }],
    pairCricket: { overs: 2, startScore: 200, teamRunsLost: 0, teamRunsGain: 5, strikeChange: 1 },
  })
  // A zero goes out in two ways: abandonedPoints stays 0, while teamRunsLost becomes an empty
  // text.
  expect(convertPayload(values)).toMatchObject({
    name: 'Men & Boys',
    startDate: '2026-05-03T00:00:00Z',
    rankingOrder: 'points,nrr',
    tags: ['Bat & Ball'],
    winPoints: 3,
    abandonedPoints: 0,
    powerPlay: [{ from: 1, to: 6 }],
    pairOvers: 2,
    startScore: 200,
    teamRunsLost: '',
    strikeChange: 1,
    teamLimit: { hasLimit: false },
  })
})

const advanced = { name: 'Premier', startDate: '2026-05-03T00:00:00Z', divisions: ['Gold', 'Silver', 'Bronze'] }
// With three names given, a count of 4 leaves the fourth missing, hence the error at index 3. The
// cases with errors have no names, as nothing is sent for them.
test.each([
  ['1', {}, ['Gold']],
  ['3', {}, ['Gold', 'Silver', 'Bronze']],
  ['4', { divisions: [undefined, undefined, undefined, 'Division name is required'] }, undefined],
  ['2.5', { divisionCount: 'No. of Divisions must be an integer' }, undefined],
  ['0', { divisionCount: 'There must be at least 1 division' }, undefined],
  ['99999', expect.objectContaining({ divisionCount: 'There can be at most 99 divisions' }), undefined],
])('of three names, %s divisions need and send those that are shown', async (divisionCount, errors, names) => {
  const values = { ...advanced, divisionCount }
  expect(await errorsOf(values, advancedSeriesRules)).toEqual(errors)
  if (names) expect(proSeriesPayload(values).divisions.map(({ name }) => name)).toEqual(names)
})
