export const emailRegex = /^[^\s@]+@[^\s@]+\.[^\s@]+$/

/** Whether a text looks like an e-mail address. Only the service knows whether it is one. */
export const validateEmail = (text: string) => emailRegex.test(text)
