import { getWicketTypes } from '#/core/cricketTables'
import type { MatchState } from '#/core/state/glTypes'
import { ballsInPlay, nameOf, stripHtmlTags, type BallRecord, type PlayerId } from '#/scoring/engine'

interface Description {
  title: string
  /** What came of the ball. */
  subTitle?: string | number
}

const PENALTIES = ['Add Penalties', 'Remove Penalties']

/** What happened last in the innings, in one line; nothing where there is nothing to tell. */
export function getLastBallDescription({ continueScoring: match }: MatchState): Description | undefined {
  const last = match.isSuperOverClicked ? ballsInPlay(match).at(-1) : match.currentInningsBalls.at(-1)
  return last && describe(last, (id) => nameOf(match, id))
}

function describe(ball: BallRecord, nameOf: (id: PlayerId) => string): Description | undefined {
  const { ballType, comment, batsman, runner, bowler, outMethod, outPerson, runs } = ball
  if (ballType === 'Bowler Run-up Start' && bowler) return { title: `${nameOf(bowler)} begins the run-up ` }
  if (ballType === 'Bowler Run-up Stop' && bowler) return { title: `${nameOf(bowler)} stops the run-up ` }
  if (ballType === 'No Count Ball' && comment && !outMethod) return { title: stripHtmlTags(comment) ?? '' }
  if (comment.includes('comes to the crease') && batsman) {
    return { title: runner ? `${nameOf(runner)} at the non-striking end.` : `${nameOf(batsman)} on strike now.` }
  }
  if (comment.includes('comes into the attack.') && bowler) return { title: `${nameOf(bowler)} comes into attack.` }
  if (outMethod && outPerson && bowler) {
    const title = `WICKET! ${nameOf(bowler)} to ${nameOf(outPerson)}, `
    return { title, subTitle: getWicketTypes(outMethod) }
  }
  if (!batsman || !bowler) return undefined
  const title = `${nameOf(bowler)} to ${nameOf(batsman)}, `
  return { title, subTitle: PENALTIES.includes(ballType) ? 'PENALTY' : `${runs} ${runs === 1 ? 'run' : 'runs'}` }
}
