import { titleOfMatch, type MatchSession } from '#/scoring/engine'
import { showRefusal } from '#/ui/controls/dialogs/told'

/** Says later why something wasn't done in a match. Who does something else by then also reads in which one. */
export const refusalInMatch = (session: MatchSession, name: string) => showRefusal(`${titleOfMatch(session)}, ${name}`)
