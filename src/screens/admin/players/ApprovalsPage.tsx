/*
 * Shows those who wait for an administrator and carries a decision on one of them through. The
 * decision goes out through the caller's decide and its outcome is told in a modal; if it was
 * done, the held league details get a count lower by one. Then the list and the details are asked
 * for again, whether or not the decision was done. While this runs, a loader stands in for the
 * list.
 */
import { ScrollView } from 'react-native'

import type { Id } from '#/api/ids'
import { getleaguesDetailsThunk } from '#/api/leagues'
import type { Decision } from '#/api/players'
import { ask, changeAnswer } from '#/core/answers/held'
import { type AnswerView } from '#/core/answers/useAnswer'
import { decodeEntities } from '#/core/decodeEntities'
import { isDone, type Reply } from '#/core/rest/judge'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { useBusy } from '#/ui/kit/useBusy'
import { toldInModal } from '#/ui/controls/dialogs/told'

import { ApprovePlayersComponent, type Applicant } from './ApprovePlayersComponent'

interface ApprovalsPageProps {
  clubId: Id
  answer: AnswerView<unknown>
  applicants?: Applicant[]
  emptyText: string
  /** The league's number of those who wait. */
  count: 'approvePlayersCount' | 'profileClaimsCount'
  decide: (playerId: number, decision: Decision) => Promise<Reply | undefined>
}

/** Those who wait for an administrator, one of whom is decided on at a time. */
export function ApprovalsPage({ clubId, answer, applicants, emptyText, count, decide }: ApprovalsPageProps) {
  const { isBusy, run } = useBusy()

  async function decideAndReload(playerId: number, decision: Decision) {
    const name = applicants?.find((one) => one.playerId === playerId)?.name
    if (isDone(await toldInModal(decodeEntities(name), decide(playerId, decision)))) {
      // The number drops before the reload below has answered. A missing count reads as 0 and
      // Math.max stops it there: 3 becomes 2, while 0 or undefined gives 0.
      changeAnswer(getleaguesDetailsThunk, { clubId }, (details) => ({
        ...details,
        [count]: Math.max(0, (details[count] || 0) - 1),
      }))
    }
    // Others may have come to those who wait, or have been decided on by somebody else.
    await Promise.all([answer.reload(), ask(getleaguesDetailsThunk, { clubId })])
  }

  if (isBusy) return <LoaderComponent />
  // Undefined applicants, with no data yet, and an empty list both end here, so NothingThere gets
  // the answer as well as the text.
  if (!applicants?.length) return <NothingThere answer={answer} text={emptyText} />
  return (
    <ScrollView>
      <ApprovePlayersComponent
        applicants={applicants}
        approveRejectCallBack={(playerId, decision) => void run(() => decideAndReload(playerId, decision))}
      />
    </ScrollView>
  )
}
