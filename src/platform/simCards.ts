interface SimCard {
  phoneNumber?: string
}

/** The phone's SIM cards. No build has the native part that reads them yet, so there are none and nobody is asked. */
export const getSimCards = async (): Promise<SimCard[]> => []
