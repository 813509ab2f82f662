/** No earlier app ever ran in a browser. */
export const previousAppToken = async (): Promise<string | null | undefined> => undefined
