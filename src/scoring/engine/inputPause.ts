/** Set while the scorer's next entries have to wait. */
export let inputPause: Promise<void> | undefined

/** Holds back every further entry until the work has ended; the screens stay responsive. */
export async function pauseInputDuring(work: () => Promise<void>) {
  let end = () => {}
  inputPause = new Promise((resolve) => (end = resolve))
  try {
    await work()
  } finally {
    inputPause = undefined
    end()
  }
}
