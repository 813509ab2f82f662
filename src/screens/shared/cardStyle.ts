/** Cards stand below each other with a gap. */
export const cardStyle = { marginHorizontal: 13, marginBottom: 10 }
