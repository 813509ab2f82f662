import type { SocialUserItem } from '../accountTypes'

interface Person {
  firstName?: string | null
  lastName?: string | null
}

export const fullName = ({ firstName, lastName }: Person) => `${firstName ?? ''} ${lastName ?? ''}`

/** Those whose name has the text in it, across the blank between its parts too. */
export const searchPeople = (people: SocialUserItem[], text: string) =>
  people.filter((person) => fullName(person).toLowerCase().includes(text.toLowerCase()))

export function byFirstName(people: SocialUserItem[]) {
  const key = ({ firstName }: Person) => firstName?.toLowerCase() ?? ''
  return people.toSorted((one, other) => (key(one) < key(other) ? -1 : Number(key(one) > key(other))))
}
