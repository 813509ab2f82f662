/*
 * Puts together the match reports of captains and umpires, and runs quizzes and their results. A
 * report is read in two layers: values worked out from the match, and over them whatever was filed
 * for that role, club and match. Saving replaces the filed layer alone. Assessments go out without
 * their right answers; what a user sends in is marked here and added to the stored results, which
 * he can read back.
 */
import type { AssessmentSubmission } from '#/api/assessments'
import { formatTimeTo12Hour } from '#/core/dates'

import { inningsTotal, resultOf } from '../figures'
import { nameOf, type LiveMatch } from '../liveMatches'
import { findMatch, found } from '../lookups'
import type { RouteContext, Routes } from '../routing'
import { umpireNames } from '../schedule'
import { signedIn } from '../session'
import { store } from '../store'

/** The reports that officials file of a match. Each league keeps its own. */
const placeOf = (official: string, { query }: RouteContext) => `${official} ${query.clubId} ${query.matchId}`

/**
 * A team that isn't found, or has no captain set, asks for the name of 0.
 */
const captainOf = (teamId: number) => nameOf(store.teams.find(({ teamID }) => teamID === teamId)?.captain ?? 0)

/**
 * Joins the runs and wickets of one innings: 143 runs and 6 wickets give "143/6".
 */
const scoreOf = (match: LiveMatch, number: 1 | 2) => {
  const { runs, wickets } = inningsTotal(match, number)
  return `${runs}/${wickets}`
}

/** What the service adds to a captain's report. */
function captainsMatch(match: LiveMatch) {
  const { fixture, facts, sides } = match
  // The first side counts as the reporting one, whoever asks.
  const [reporting] = sides
  return {
    seriesName: fixture.seriesName,
    matchType: fixture.matchType,
    matchDate: facts.matchDate,
    matchLocation: fixture.ground,
    cTeamName: reporting.name,
    cName: captainOf(reporting.teamId),
    cEmail: 'captain@merrowfield.example',
    cPhone: '5550123',
    toss: sides.find(({ teamId }) => teamId === facts.tossWon)?.name ?? '',
    scheduledStartTime: formatTimeTo12Hour(fixture.time),
    firstInningsStartTime: '',
    secondInningsStartTime: '',
    secondInningsEndTime: '',
    result: resultOf(match)?.text ?? '',
    t1Total: scoreOf(match, 1),
    t2Total: scoreOf(match, 2),
  }
}

/** What it adds to an umpire's. */
function umpiresMatch(match: LiveMatch) {
  const { fixture, facts, sides } = match
  const [home, away] = sides
  const { umpire1Name, umpire2Name } = umpireNames(fixture)
  return {
    series: fixture.seriesName,
    venue: fixture.ground,
    matchDate: facts.matchDate,
    scheduleTime: formatTimeTo12Hour(fixture.time),
    team1Name: home.name,
    teamOneCaptain: captainOf(home.teamId),
    team2Name: away.name,
    teamTwoCaptain: captainOf(away.teamId),
    umpire1Name,
    umpire2Name,
    tossWon: sides.find(({ teamId }) => teamId === facts.tossWon)?.name ?? '',
    matchType: fixture.matchType,
    result: resultOf(match)?.text ?? '',
    teamOneOvers: inningsTotal(match, 1).overs,
    teamOneTotal: scoreOf(match, 1),
    teamTwoOvers: inningsTotal(match, 2).overs,
    teamTwoTotal: scoreOf(match, 2),
    dlsUsed: facts.isDls ? 'Yes' : 'No',
  }
}

/**
 * Both calls come before the write, so a request that they refuse stores nothing. A later report
 * for the same role, club and match replaces the earlier one whole; for club 3 and match 41 a
 * captain's key is "captain 3 41".
 */
function keep(official: string, request: RouteContext, report: object) {
  signedIn(request)
  findMatch(request)
  store.reports.set(placeOf(official, request), report)
  return 'Report saved successfully'
}

const findAssessment = ({ query }: RouteContext) =>
  found(store.assessments.find(({ assessmentQuizId }) => assessmentQuizId === Number(query.assessmentQuizId)))

const resultsOf = (request: RouteContext) =>
  store.assessmentResults.filter(
    ({ userId, quizId }) => userId === signedIn(request).userId && quizId === Number(request.query.assessmentQuizId),
  )

export const reportRoutes: Routes = {
  'GET /core/match/getCaptainMatchReport': (request) => {
    signedIn(request)
    // The filed report is spread last, so its fields win over those of the match. Without a
    // report, spreading undefined adds nothing and the match's values show.
    return { ...captainsMatch(findMatch(request)), ...store.reports.get(placeOf('captain', request)) }
  },
  'POST /core/match/saveCaptainMatchReport': (request) => keep('captain', request, request.body as object),
  'GET /core/match/getUmpireMatchReport': (request) => {
    signedIn(request)
    return { ...umpiresMatch(findMatch(request)), ...store.reports.get(placeOf('umpire', request)) }
  },
  'POST /core/match/saveUmpireMatchReport': (request) => {
    // Two fields arrive with a capital letter and are stored without it; the rest keep their
    // names.
    const { Allowances1: allowances1, Allowances2: allowances2, ...report } = request.body as Record<string, unknown>
    return keep('umpire', request, { ...report, allowances1, allowances2 })
  },

  'GET /core/assessments/getAssessments': (request) => {
    signedIn(request)
    // The questions are left out, as they hold the right answers.
    return store.assessments.map(({ questions: _, ...assessment }) => assessment)
  },
  'GET /core/assessments/getQuestions': (request) => {
    signedIn(request)
    // Each question goes out as JSON text inside the reply, with its options spread over four
    // named fields and no right answer.
    return findAssessment(request).questions.map(({ id, question, options: [optionA, optionB, optionC, optionD] }) => ({
      assessmentQuizQuestionsId: id,
      question: JSON.stringify({ question, optionA, optionB, optionC, optionD }),
    }))
  },
  'POST /core/assessments/validateAssessments': (request) => {
    const { userId } = signedIn(request)
    // Without a minimum, 0 applies and a submission passes with no right answer at all.
    const { questions, minQuestionsToAnswer = 0 } = findAssessment(request)
    const { questionAnswerMap } = request.body as AssessmentSubmission
    // Compared strictly, so an answer counts only with the same type and value; a question left
    // out isn't right.
    const noOfCorrectAns = questions.filter(({ id, rightAnswer }) => questionAnswerMap[id] === rightAnswer).length
    // Each submission adds a result and keeps the earlier ones. With a minimum of 3, 4 right
    // answers store 1 as "passOrFail" and 2 store 0.
    store.assessmentResults.push({
      userId,
      quizId: Number(request.query.assessmentQuizId),
      noOfCorrectAns,
      passOrFail: Number(noOfCorrectAns >= minQuestionsToAnswer),
    })
  },
  'GET /core/assessments/getUserAllResults': resultsOf,

  'POST /core/contact/quillon': () => 'Thank you',
  'POST /core/contact/fluxen': () => 'Thank you',
}
