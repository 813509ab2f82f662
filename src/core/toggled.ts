/** The list without the entry, or with it at the end if it wasn't there. */
export function toggled<Entry>(list: Entry[], entry: Entry, isSame: (one: Entry, other: Entry) => boolean = Object.is) {
  const others = list.filter((other) => !isSame(other, entry))
  return others.length < list.length ? others : [...list, entry]
}
