/** Where a card stands that is one of a list. */
export const cardStyle = { marginHorizontal: 13, marginBottom: 10 }
