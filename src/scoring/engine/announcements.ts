import { battingAverage } from './arithmetic/rates'
import { isComment } from './ballTypes'
import type { PlayerStats } from './requests'
import type { BallRecord } from './stateTypes'

/** The comments that announce a new batter or bowler. Names stand in bold, and may be followed by a shirt number. */

const TO_THE_CREASE = ', comes to the crease.'
const INTO_THE_ATTACK = ', comes into the attack.'

/** With the batter's career when it is known. */
export function batterAnnouncement(name: string, { battingStats }: PlayerStats = {}) {
  const career = battingStats?.[0]
  const announcement = `<b>${name}</b>${TO_THE_CREASE}`
  if (!career) return announcement
  const { matches, runsScored, highestScore } = career
  return `${announcement} </br> MAT:${matches} | RUNS:${runsScored} | AVG:${battingAverage(career)} | HR:${highestScore}`
}

export const bowlerAnnouncement = (name: string) => `<b>${name}</b>${INTO_THE_ATTACK}`

const isAnnouncement = (announcement: string) => (ball: BallRecord) =>
  isComment(ball) && ball.comment.includes(announcement)
export const isBatterComing = isAnnouncement(TO_THE_CREASE)

const announces = (announcement: string) => (ball: BallRecord, name: string) => {
  if (!isAnnouncement(announcement)(ball)) return false
  const announced = /<b>(.*?)<\/b>/.exec(ball.comment)?.[1]
  return announced === name || announced?.replace(/ \([^()]*\)$/, '') === name
}
export const announcesBatter = announces(TO_THE_CREASE)
export const announcesBowler = announces(INTO_THE_ATTACK)
