/** The list without the entry, or with it at the end if it wasn't there. */
export const toggled = <Entry>(list: Entry[], entry: Entry) =>
  list.includes(entry) ? list.filter((other) => other !== entry) : [...list, entry]
