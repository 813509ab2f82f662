import { battingAverage } from './arithmetic/rates'
import { isComment } from './ballTypes'
import type { PlayerStats } from './requests'
import type { BallRecord, PlayerId } from './stateTypes'

/** The comments that announce a new batter or bowler. Names stand in bold, and may be followed by a shirt number. */

const TO_THE_CREASE = ', comes to the crease.'
const INTO_THE_ATTACK = ', comes into the attack.'

export const batterAnnouncement = (name: string) => `<b>${name}</b>${TO_THE_CREASE}`

/** An announcement without a career gets the batter's, if he has one. */
export function withCareer(announcement: string, { battingStats }: PlayerStats = {}) {
  const career = battingStats?.[0]
  if (!career || !announcement.endsWith(TO_THE_CREASE)) return announcement
  const { matches = 0, runsScored = 0, highestScore = 0 } = career
  return `${announcement} </br> MAT:${matches} | RUNS:${runsScored} | AVG:${battingAverage(career)} | HR:${highestScore}`
}

export const bowlerAnnouncement = (name: string) => `<b>${name}</b>${INTO_THE_ATTACK}`

const isAnnouncement = (announcement: string) => (ball: BallRecord) =>
  isComment(ball) && ball.comment.includes(announcement)
export const isBatterComing = isAnnouncement(TO_THE_CREASE)
export const isBowlerComing = isAnnouncement(INTO_THE_ATTACK)

const isNamedIn = ({ comment }: BallRecord, name: string) => {
  const announced = /<b>(.*?)<\/b>/.exec(comment)?.[1]?.trim()
  return announced === name.trim() || announced?.replace(/ \([^()]*\)$/, '') === name.trim()
}

const isAtCrease = ({ batsman, runner, outPerson }: BallRecord, player: PlayerId) =>
  (batsman === player || runner === player) && outPerson !== player

/**
 * The batter who comes in with an announcement, the record of which has both batters. Where the name fits both or
 * neither, he is the one who wasn't there before. `balls` are the records of the innings.
 */
export function announcedBatter(balls: BallRecord[], announcement: BallRecord, nameOf: (player: PlayerId) => string) {
  if (!isBatterComing(announcement)) return undefined
  const { batsman, runner } = announcement
  if (!batsman || !runner) return batsman || runner
  const isNamed = (player: PlayerId) => isNamedIn(announcement, nameOf(player))
  if (isNamed(batsman) !== isNamed(runner)) return isNamed(batsman) ? batsman : runner

  const before = balls
    .slice(0, balls.indexOf(announcement))
    .findLast((ball) => !isAtCrease(ball, batsman) || !isAtCrease(ball, runner))
  return before && isAtCrease(before, batsman) ? runner : batsman
}
