/** Series that have been played: each team has met each other so many times, every second day or so. */
interface Season {
  teams: number[]
  rounds: number
  from: string
  maxOvers: number
  maximumPlayers?: number
  daysBetween: number
}

export const seasons: Season[] = [
  { teams: [21, 22, 23, 24], rounds: 2, from: '04/04/2026', maxOvers: 20, daysBetween: 2 },
  { teams: [31, 32], rounds: 3, from: '04/05/2026', maxOvers: 40, daysBetween: 7 },
  { teams: [33, 34], rounds: 3, from: '04/12/2026', maxOvers: 20, daysBetween: 7 },
  { teams: [35, 36], rounds: 1, from: '08/21/2025', maxOvers: 90, daysBetween: 1 },
  {
    teams: [41, 42, 43, 44, 45, 46, 47, 48],
    rounds: 4,
    from: '04/05/2025',
    maxOvers: 5,
    maximumPlayers: 6,
    daysBetween: 1,
  },
  { teams: [91, 92, 93, 94], rounds: 1, from: '04/20/2026', maxOvers: 20, daysBetween: 2 },
]

export const grounds = ['Merrow Park', 'Mill Lane', 'Riverside Oval']

/** What players of the Otters have said for their games of today and next week, by fixture id and player id. */
export const sampleAnswers = ['A', 'A', 'NA', 'A', 'NS', 'A', 'A'].flatMap((answer, index): [string, string][] => [
  [`504 ${301 + index}`, answer],
  [`506 ${303 + index}`, answer],
])
