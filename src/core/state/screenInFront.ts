/** The navigation knows which screen is in front, and hands its answer in. */
let asked = () => () => true
export const handInScreenInFront = (screenInFront: typeof asked) => void (asked = screenInFront)

/** Tells later whether the user is still where he is now: what comes late is only for who has waited. */
export const screenInFront = () => asked()
