import { useRef, useState } from 'react'

interface Question<About> {
  about: About
  /** What the user has said yes to is being done. */
  isBusy: boolean
}

/**
 * A question before something is done, such as a deletion. Whoever closes it while that is under way may ask another one, which
 * is neither busy with the first nor closed by it.
 */
export function useAsked<About>() {
  const [question, setQuestion] = useState<Question<About>>()
  const shown = useRef(question)
  function show(next?: Question<About>) {
    shown.current = next
    setQuestion(next)
  }

  /** Does what was asked about, once. Where `work` gives false the question stays. */
  async function confirm(work: (about: About) => Promise<unknown>) {
    if (!shown.current || shown.current.isBusy) return
    const begun = { about: shown.current.about, isBusy: true }
    show(begun)
    let isAnswered = false
    try {
      isAnswered = (await work(begun.about)) !== false
    } finally {
      if (shown.current === begun) show(isAnswered ? undefined : { ...begun, isBusy: false })
    }
  }
  return {
    about: question?.about,
    isBusy: question?.isBusy,
    ask: (about: About) => show({ about, isBusy: false }),
    close: () => show(),
    confirm,
  }
}
