/*
 * Carries sample records into form values and back for three questionnaires: the captain's, the
 * standard umpire's and the association's. Each test starts from a stored record, or from none,
 * runs the form's reader and then its writer, and compares the result with what should be sent.
 * The captain's schema is also run alone, to see which answers it misses.
 */
import type { CaptainMatchReport, UmpireMatchReport } from '#/api/reports'

import { captainForm } from './captain/captainForm'
import { associationForm } from './umpire/associationForm'
import { fromRecord, toRecord } from './umpire/standardValues'

const match = { matchId: 9100 }

describe("a captain's report", () => {
  // Renamed here because the module already imports the umpire's fromRecord and toRecord under
  // those names.
  const { fromRecord: read, toRecord: write, schema } = captainForm({ isAssociation: false })

  test.each(['2:05 PM', '14:05', '2026-05-05T14:05:00'])(
    'an arrival at "%s" goes back as 02:05 pm',
    (u1ArrivalTime) => {
      expect(write(read({ u1ArrivalTime }), match).u1ArrivalTime).toBe('02:05 pm')
    },
  )

  test('goes back with everything that came, and with the names of the umpires who are known', () => {
    const record: CaptainMatchReport = {
      seriesName: 'Midweek League',
      u1Name: 'Una Grant',
      u2Name: 'Ivo Lamb',
      rating: 4,
    }
    // The name in the headers wins, so "Una Grant" gives way to "Eve Holt"; an empty header name
    // leaves the stored "Ivo Lamb". The number 4 returns as the text '4', and an arrival that
    // never came is null.
    expect(
      write(read(record), { ...match, record, headers: { umpire1Name: 'Eve Holt', umpire2Name: '' } }),
    ).toMatchObject({
      seriesName: 'Midweek League',
      u1Name: 'Eve Holt',
      u2Name: 'Ivo Lamb',
      rating: '4',
      u1ArrivalTime: null,
    })
  })

  test.each([
    ['2', '', ['u1Asses1Feedback']],
    ['2', 'Too slow', []],
    ['3', '', []],
  ])('a rating of %s with the feedback "%s" lacks %j', async (u1Asses1, u1Asses1Feedback, missing) => {
    const time = '14:05'
    // Ten ratings of 4, u1Asses to u1Asses4 and the same for u2, so that no other answer is
    // lacking.
    const ratings = Object.fromEntries(
      [1, 2].flatMap((umpire) => ['', 1, 2, 3, 4].map((n) => [`u${umpire}Asses${n}`, 4])),
    )
    // The row's own u1Asses1 comes after the spread and so replaces the 4.
    const record = { ...ratings, u1ArrivalTime: time, u2ArrivalTime: time, rating: 1, u1Asses1, u1Asses1Feedback }
    // Without abortEarly: false yup would stop at its first error and not list them in inner.
    const errors = await schema.validate(read(record), { abortEarly: false }).then(
      () => [],
      ({ inner }: { inner: { path: string }[] }) => inner.map(({ path }) => path),
    )
    expect(errors).toEqual(missing)
  })
})

describe("an umpire's report", () => {
  test('nobody has filed: one line of each list is there to be filled in', () => {
    const none = { values1: null, values2: null }
    // An over of '.' is an empty over and an empty ball joined by the point.
    expect(toRecord(fromRecord(), match)).toMatchObject({
      interval1: [none, none, none],
      interrupt2: [none],
      Allowances1: [{ values1: '' }],
      incidents: [{ incidentType: '', desc: '', name: '', team: '', time: null, offence: '', over: '.' }],
    })
  })

  test('goes back as it was stored, whichever types its ids have', () => {
    const times = { values1: '02:00 pm', values2: null }
    const incident = {
      incidentType: 5,
      desc: 'Loud',
      name: '304',
      team: '21',
      time: '14:45',
      offence: '',
      over: '12.3',
    }
    const stored: UmpireMatchReport = {
      asses: 3,
      innings1: times,
      interval2: [times],
      interrupt1: [],
      allowances1: [{ values1: '5 minutes' }],
      incidents: [incident],
    }
    // The one stored interval is filled up to three, while an empty list of interrupts stays
    // empty. The ids '304' and '21' return as numbers.
    expect(toRecord(fromRecord(stored), match)).toMatchObject({
      asses: '3',
      innings1: times,
      interval2: [times, {}, {}],
      interrupt1: [],
      Allowances1: [{ values1: '5 minutes' }],
      incidents: [{ ...incident, incidentType: '5', name: 304, team: 21, time: '02:45 pm' }],
    })
  })

  test('of the association holds its own answers and nothing else', () => {
    const stored = { asses: 1, asses9: null, asses12: 7, asses13: '10', startTime1: 'soon', venue: 'Merrow Park' }
    const record = associationForm.toRecord(associationForm.fromRecord(stored), match)
    expect(record).toMatchObject({ asses: '1', asses9: '', asses12: 7, asses13: 10, startTime1: null, matchId: 9100 })
    // toMatchObject lets additional members pass, so the absence of the venue needs its own check.
    expect(record).not.toHaveProperty('venue')
  })
})
