/** Somebody has asked another user to connect; once that one agrees, they are connected. */
export interface Connection {
  from: number
  to: number
  isAccepted: boolean
}

/** Users by their ids, each connected with the one behind him. */
export const connections: Connection[] = [
  { from: 9, to: 7, isAccepted: true },
  { from: 7, to: 11, isAccepted: true },
  { from: 10, to: 7, isAccepted: false },
  { from: 8, to: 9, isAccepted: true },
  { from: 11, to: 8, isAccepted: true },
]

/** A user, and those who follow him. */
export const followers: [userId: number, followers: number[]][] = [
  [7, [8, 9, 11]],
  [8, [9, 10, 11]],
  [9, [7, 8]],
  [10, [7]],
]
