import { announcedBatter, batterAnnouncement, bowlerAnnouncement, isBowlerComing } from './announcements'
import { isRemark } from './ballTypes'
import { nameOf } from './liveScoringState'
import type { MatchSession } from './session'
import type { BallRecord, PlayerId } from './stateTypes'

interface Replacement {
  old: PlayerId | null
  now: PlayerId
}

interface NewBowler extends Replacement {
  /** The other one keeps his other overs. */
  over?: number
  /** Where the service is told that the change of a delivery comes from. */
  origin?: BallRecord['ballRequestFrom']
}

/**
 * Lets players take the places of others in records of an innings: at both ends, with the ball, in their dismissals and
 * where they are announced. Who has batted with the one he replaces changes places with him, or he would be at both ends.
 * Gives copies of those records that change.
 */
export function replacePlayers(
  session: MatchSession,
  balls: BallRecord[],
  { batters = [], bowler }: { batters?: Replacement[]; bowler?: NewBowler },
): BallRecord[] {
  const name = (player: PlayerId) => nameOf(session.continueScoring, player)
  const isOld = (player: PlayerId) => batters.some(({ old }) => old === player)
  const partners = new Set(
    balls.flatMap(({ batsman, runner }) => (isOld(batsman) || isOld(runner) ? [batsman, runner] : [])),
  )
  const leftPlace = (player: PlayerId): PlayerId => {
    const replaced = batters.find(({ now }) => now === player)
    return replaced ? leftPlace(replaced.old!) : player
  }
  const newBatter = (player: PlayerId) =>
    batters.find(({ old }) => old === player)?.now ?? (partners.has(player) ? leftPlace(player) : player)

  function changesOf(ball: BallRecord) {
    const { batsman, runner, outPerson, wicketTaker1, wicketTaker2 } = ball
    const changes: Partial<BallRecord> = {
      batsman: newBatter(batsman),
      runner: newBatter(runner),
      outPerson: newBatter(outPerson),
    }
    const announced = announcedBatter(balls, ball, name)
    if (announced && newBatter(announced) !== announced) {
      changes.comment = batterAnnouncement(name(newBatter(announced)))
      changes.ballRequestFrom = 'ChangeBatsmanBallApp'
    }
    if (bowler && ball.bowler === bowler.old && (bowler.over ?? ball.over) === ball.over) {
      const { old, now, origin } = bowler
      const newBowler = (player: PlayerId) => (player === old ? now : player)
      changes.bowler = now
      changes.wicketTaker1 = newBowler(wicketTaker1)
      changes.wicketTaker2 = newBowler(wicketTaker2)
      if (isBowlerComing(ball)) changes.comment = bowlerAnnouncement(name(now))
      else if (origin && !isRemark(ball)) changes.ballRequestFrom = origin
    }
    return changes
  }

  return balls.flatMap((ball) => {
    const changes = changesOf(ball)
    const isChanged = (Object.keys(changes) as (keyof BallRecord)[]).some((field) => changes[field] !== ball[field])
    return isChanged ? [{ ...ball, ...changes, isSaved: false }] : []
  })
}
