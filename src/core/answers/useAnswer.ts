import { NavigationContext } from '@react-navigation/native'
import { useCallback, useContext, useEffect, useEffectEvent, useRef, useSyncExternalStore } from 'react'
import { shallowEqual, useSelector } from 'react-redux'

import type { RootState } from '#/app/store'

import type { ResponseEnvelope } from '../rest/envelope'
import type { Reply } from '../rest/judge'
import { getIsConnected } from '../state/selectors'
import { dispatch, getState } from '../state/storeRef'
import { answerChanged, rowsOf, type Answer } from './answersSlice'
import { answeredAt, nameOf, type HowToAsk, type Question } from './question'

type Asked<Data> = Promise<ResponseEnvelope<Data> | undefined>

/** Asks and hands over the reply, if there is one. It never throws. */
export const ask = <Data, Argument extends object>(
  question: Question<Data, Argument>,
  argument: Argument & HowToAsk,
): Asked<Data> => dispatch(question(argument)).then(({ payload }) => payload as ResponseEnvelope<Data> | undefined)

/** A part of a page that appears with the page's answer needn't ask for it again; so many milliseconds are enough. */
const sameMoment = 250
function isBeingAnswered(name: string) {
  const answer = getState().answers[name]
  const isNew = Date.now() - (answeredAt.get(name) ?? 0) < sameMoment
  return Boolean(answer && (answer.waiting.length || isNew))
}

/** What is held of a question, for code outside components. */
export const heldAnswer = <Data, Argument extends object>(question: Question<Data, Argument>, argument: Argument) =>
  getState().answers[nameOf(question.typePrefix, argument)]?.data as Data | undefined

/** Changes a held answer at once, where the app knows what the service will say. Nothing is made up where none is held. */
export function changeAnswer<Data, Argument extends object>(
  question: Question<Data, Argument>,
  argument: Argument,
  change: (data: Data) => Data,
) {
  const name = nameOf(question.typePrefix, argument)
  const held = getState().answers[name]
  if (held?.isAnswered) dispatch(answerChanged({ question: name, data: change(held.data as Data) }))
}

/** Whether the screen is on top. What stands outside the screens, as modals do, always is. */
function useIsInSight() {
  const navigation = useContext(NavigationContext)
  const follow = useCallback(
    (changed: () => void) => {
      const stops = [navigation?.addListener('focus', changed), navigation?.addListener('blur', changed)]
      return () => stops.forEach((stop) => stop?.())
    },
    [navigation],
  )
  return useSyncExternalStore(follow, () => navigation?.isFocused() ?? true)
}

interface AskOptions {
  /** Asks again each time the screen comes into sight. */
  onFocus?: boolean
  /** Asks again and again while the screen is in sight, after so many milliseconds. */
  every?: number
  /** Asks again whenever this is another one: an answer that this one has to keep up with. */
  after?: unknown
}

export interface AnswerView<Data> {
  data: Data | undefined
  /** Nothing has come yet. Once a try has failed its word stands there, also while the next one runs. */
  isLoading: boolean
  /** Why there is nothing to show; without a reply it is empty. */
  failure: Reply | undefined
  /** Asks again because the user or a change wants it. */
  reload: () => Asked<Data>
  /** The same, but leaves the reader of a long list where he is. */
  update: () => Asked<Data>
  /** Asks for the next page of a list, one at a time. Gives nothing when there is none. */
  loadMore: () => Asked<Data> | undefined
}

type Answers<Data> = Record<string, Answer<Data> | undefined>

function viewOf<Data>(name: string | undefined, answers: Answers<Data>) {
  const { data, isAnswered, failure } = ((name && answers[name]) || {}) as Partial<Answer<Data>>
  return {
    data,
    isLoading: Boolean(name) && !isAnswered && !failure,
    failure: isAnswered ? undefined : failure,
  }
}

/**
 * What the service answers to a question, asked when the screen opens and when the question changes. What was answered
 * before stands there at once, and stays when a later try fails. Without an argument nothing is asked.
 */
export function useAnswer<Data, Argument extends object>(
  question: Question<Data, Argument>,
  argument: Argument | undefined,
  { onFocus = false, every, after }: AskOptions = {},
): AnswerView<Data> {
  const name = argument && nameOf(question.typePrefix, argument)
  // A request on its way draws nothing again.
  const view = useSelector(({ answers }: RootState) => viewOf(name, answers as Answers<Data>), shallowEqual)

  /** Parts of a page that ask the same at the same moment share the request. */
  const open = useEffectEvent(() => {
    if (argument && !isBeingAnswered(name!)) void ask(question, { ...argument, isUpdate: true })
  })
  const poll = useEffectEvent(() => argument && void ask(question, { ...argument, isQuiet: true, isUpdate: true }))
  const isInSight = useIsInSight()
  const isWanted = isInSight || !(onFocus || every)
  useEffect(() => {
    if (name && isWanted) open()
  }, [name, isWanted])
  // What the network held back comes when it returns.
  const isConnected = useSelector(getIsConnected)
  const wasConnected = useRef(isConnected)
  const catchUp = useEffectEvent(() => {
    const isBack = isConnected && !wasConnected.current
    wasConnected.current = isConnected
    const held = name && getState().answers[name]
    const isMissing = held && held.failure && !held.isAnswered && !held.waiting.length
    if (argument && isBack && isMissing && isWanted) void ask(question, argument)
  })
  useEffect(() => catchUp(), [isConnected])
  useEffect(() => {
    if (!name || !every || !isInSight) return
    const timer = setInterval(poll, every)
    return () => clearInterval(timer)
  }, [name, every, isInSight])
  const follow = useEffectEvent(() => after !== undefined && name && !isBeingAnswered(name) && poll())
  useEffect(() => void follow(), [after])

  return {
    ...view,
    reload: async () => argument && ask(question, argument),
    update: async () => argument && ask(question, { ...argument, isUpdate: true }),
    loadMore: () => {
      const held = name && getState().answers[name]
      if (!argument || !held || !held.isAnswered || held.isComplete || held.waiting.length) return undefined
      return ask(question, { ...argument, offSet: rowsOf(question.typePrefix, held.data).length })
    },
  }
}
