/** What the device answers. Fails when that takes too long, since some of its services forget whoever asked. */
export async function withinTime<Answer>(milliseconds: number, answer: Promise<Answer>) {
  let timer: ReturnType<typeof setTimeout> | undefined
  const tooLate = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error(`No answer in ${milliseconds} ms`)), milliseconds)
  })
  return Promise.race([answer, tooLate]).finally(() => clearTimeout(timer))
}
