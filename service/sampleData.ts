import { changeMatch, startWithSquads, type LiveMatch } from './liveMatches'
import { resetStore, store } from './store'

const fixtureOf = (id: number) => store.fixtures.find(({ fixtureId }) => fixtureId === id)!

/** The first balls of a match, given by the runs off each. */
function play({ facts, sides: [batting, bowling], balls }: LiveMatch, runsOfBalls: number[]) {
  const started = Date.UTC(2026, 4, 5, 17)
  let [batsman = 0, runner = 0] = batting.players
  const changeEnds = () => ([batsman, runner] = [runner, batsman])

  runsOfBalls.forEach((runs, index) => {
    const over = Math.floor(index / 6)
    if (over && index % 6 === 0) changeEnds()
    const clientId = `${facts.matchId}${started + index * 40_000}`
    balls.set(clientId, {
      ball: (index % 6) + 1,
      ballId: store.nextBallId++,
      ballInstance: 1,
      ballRequestFrom: 'fromCreateBall',
      ballType: 'Good Ball',
      batsman,
      bowler: bowling.players[over % 2] ?? 0,
      clientId,
      comment: '',
      inningsNumber: 1,
      isFour: runs === 4,
      isSix: runs === 6,
      isSaved: true,
      isAllOut: false,
      noBallCustomRuns: 1,
      outMethod: '',
      outPerson: 0,
      over,
      runner,
      runs,
      seriesType: facts.seriesType,
      wicketTaker1: 0,
      wicketTaker2: 0,
      actionsBeforeBall: [],
      isSuperOver: 0,
    })
    if (runs % 2) changeEnds()
  })
}

export function loadSampleData() {
  resetStore()
  startWithSquads(fixtureOf(500), 9001, 7)

  const underWay = startWithSquads(fixtureOf(503), 9100, 8)
  changeMatch(underWay, { status: 'live', tossWon: 22, battingFirst: 22 })
  play(underWay, [0, 1, 4, 0, 0, 2, 1, 1, 0, 6, 0, 1, 0, 0, 4, 1])
}

/** One more match like 9001. */
export function addSampleMatch(matchId: number) {
  const fixture = { ...fixtureOf(500), fixtureId: matchId, isComplete: 0 }
  store.fixtures.push(fixture)
  return startWithSquads(fixture, matchId, 7)
}
