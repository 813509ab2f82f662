import type { SocialUserItem } from '#/api/people'
import { decodeEntities } from '#/core/decodeEntities'
import { fullName } from '#/core/format'

/** Those whose name has the text in it, across the blank between its parts too. */
export const searchPeople = (people: SocialUserItem[], text: string) =>
  people.filter((person) => decodeEntities(fullName(person)).toLowerCase().includes(text.toLowerCase()))

export function byFirstName(people: SocialUserItem[]) {
  const key = ({ firstName }: SocialUserItem) => firstName?.toLowerCase() ?? ''
  return [...people].sort((one, other) => (key(one) < key(other) ? -1 : Number(key(one) > key(other))))
}
