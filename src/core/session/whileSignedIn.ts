import { getState } from '../state/storeRef'

/**
 * Settles only under the login that began the work. What comes later is for nobody: the promise stays open, so that no
 * further step of one user's action is done as the next one.
 */
export function whileSignedIn<Result>(work: Promise<Result>): Promise<Result> {
  const { turn } = getState().login
  const isStillOn = () => getState().login.turn === turn
  return new Promise((resolve, reject) => {
    work.then(
      (result) => isStillOn() && resolve(result),
      (failure) => isStillOn() && reject(failure as Error),
    )
  })
}
