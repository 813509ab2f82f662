/** No earlier app ever ran in a browser. */
export const hasPreviousApp = false

export const previousAppToken = async () => undefined
