/*
 * Sets up three field reports: the ways of the balls, where they pitched, and where the shots
 * went. Each card hands `FieldReport` a function that turns balls into marks, one that names the
 * badge of a mark, and a drawing for the marks that are let through. `FieldReport` does the
 * filtering and shows nothing when no ball of the match gives a mark.
 */
import { useMemo } from 'react'

import { useTranslation } from '#/i18n'
import { checkBoxData, type BadgeItem } from '#/ui/field/badges'
import { FieldPicture } from '#/ui/field/FieldPicture'
import { lengthOf, lengths } from '#/ui/field/pitch'
import { pitchCells, PitchPicture, waysOfBalls } from '#/ui/field/PitchPicture'
import { readShot, runsOf } from '#/ui/field/shots'

import type { AnalysedMatch } from './analysedMatch'
import { FieldReport } from './FieldReport'
import { kindOfShot, pitchedBalls, type PitchedReportBall, type ReportBall } from './reportBalls'
import { ShotsMapPicture } from './ShotsMapPicture'

interface CardProps {
  match: AnalysedMatch
}

/**
 * The ids count from 1, with "All" first. The name is also the value, which `badgeOf` has to
 * return for the marks of that badge.
 */
const badgesOf = (...names: string[]): BadgeItem[] =>
  ['All', ...names].map((name, index) => ({ id: index + 1, label: name, value: name }))

const lengthBadges = badgesOf(...lengths)
const badgeOfLength = ({ place }: PitchedReportBall) => lengthOf(place.lengthCell)

/** The ways of the balls from the bowler to the batter. */
export function ScoreCardPitchMapAnalytics({ match }: CardProps) {
  const { t } = useTranslation()
  return (
    <FieldReport
      match={match}
      title={t('PITCH_MAP')}
      enableShare={false}
      players={['batter', 'bowler']}
      badges={lengthBadges}
      resetsBadges
      marksOf={pitchedBalls}
      badgeOf={badgeOfLength}
    >
      {(balls) => <PitchMap balls={balls} />}
    </FieldReport>
  )
}

/**
 * One of 2 ** 24 colours. Small numbers are filled up with zeros to six digits: 255 is "ff" and
 * becomes "#0000ff".
 */
const anyColor = () =>
  `#${Math.floor(Math.random() * 2 ** 24)
    .toString(16)
    .padStart(6, '0')}`

const paleCells = pitchCells(() => 'rgba(255, 242, 226, 0.5)')

/** Each ball has a colour of its own, so that its way can be followed among the others. */
function PitchMap({ balls }: { balls: PitchedReportBall[] }) {
  // The colours are random, so without the memo each render would paint the same balls
  // differently. They are drawn anew when the list of balls changes.
  const marks = useMemo(() => waysOfBalls(balls.map(({ place }) => ({ ...place, color: anyColor() }))), [balls])
  return <PitchPicture ground={paleCells} marks={marks} />
}

/**
 * These names have to match the kinds that `kindOfShot` returns.
 */
const kindBadges = badgesOf('Dot', 'Runs', 'Boundary')

/** Where the balls pitched, and what each length was worth. */
export function ScoreCardShotsMapAnalytics({ match }: CardProps) {
  const { t } = useTranslation()
  return (
    <FieldReport
      match={match}
      title={t('SHOTS_MAP')}
      enableShare={false}
      players={['batter']}
      badges={kindBadges}
      resetsBadges
      marksOf={pitchedBalls}
      badgeOf={kindOfShot}
    >
      {(balls, all) => <ShotsMapPicture balls={balls} all={all} />}
    </FieldReport>
  )
}

/**
 * Balls for which `readShot` gives nothing are left out, and missing runs count as 0. It stands
 * outside the component because `FieldReport` memoises by `marksOf`: a new function on each render
 * would work the marks out again every time.
 */
const shotsOf = (balls: ReportBall[]) =>
  balls.flatMap(({ direction, runs }) => readShot(direction, Number(runs ?? 0)) ?? [])

/** Where the shots went. */
export function ScoreCardWagonWheelAnalytics({ match }: CardProps) {
  const { t } = useTranslation()
  return (
    <FieldReport
      match={match}
      title={t('WAGON_WHEEL_DIRECTIONS')}
      enableShare
      players={['batter', 'bowler']}
      badges={checkBoxData}
      resetsBadges={false}
      marksOf={shotsOf}
      badgeOf={runsOf}
    >
      {(shots) => <FieldPicture width={300} shots={shots} />}
    </FieldReport>
  )
}
