/** First and last name without stray blanks. */
export const fullName = ({ firstName = '', lastName = '' }: { firstName?: string; lastName?: string }) =>
  `${firstName.trim()} ${lastName.trim()}`.trim()
