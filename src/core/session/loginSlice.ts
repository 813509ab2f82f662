import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

import { setGlUser } from '../state/gl'
import { LOGIN_SLICE } from '../strings'

/** The signed-in user as the service describes them; also kept on the device under "Login details". */
export interface LoginDetails {
  academyClubId: number
  authToken: string
  countryCode: string
  currentPlayer: unknown
  email: string
  fName: string
  isGlobalUser: number
  isStreamingAllowed: number
  lName: string
  mergePlayers: unknown[] | null
  phone: string
  playerId: number
  profileImage: string
  userId: number
  userName: string
  userTypeMap: Record<string, unknown> | null
}

interface LoginState {
  /** Another number for each login, and for each time between them: what was begun in one isn't for the next. */
  turn: number
  /** The auth token; empty or missing while nobody is signed in. */
  user: string | undefined
  /** Whether the user looks around as a guest. What the device kept is taken as it is, so only its truth counts. */
  skipLogin: boolean | '' | undefined
  /** While true the REST client sends nothing and the session modal asks for a login. */
  isSessionExpired: boolean
  loginDetails: LoginDetails | undefined
  isLanguageModalOpen: boolean
}

const initialState: LoginState = {
  turn: 0,
  user: '',
  skipLogin: false,
  isSessionExpired: false,
  loginDetails: undefined,
  isLanguageModalOpen: false,
}

export const loginSlice = createSlice({
  name: LOGIN_SLICE,
  initialState,
  reducers: {
    /** A new token begins a new session. The live-scoring state keeps its own copy of it, which this holds equal. */
    setUserInStore: (state, { payload }: PayloadAction<string | undefined>) => {
      if (Boolean(payload) !== Boolean(state.user)) state.turn++
      state.user = payload
      if (payload) state.isSessionExpired = false
      setGlUser(payload ?? '')
    },
    setSkipLoginInStore: (state, { payload }: PayloadAction<LoginState['skipLogin']>) => {
      if (Boolean(payload) !== Boolean(state.skipLogin)) state.turn++
      state.skipLogin = payload
    },
    setSessionExpired: (state, { payload }: PayloadAction<boolean>) => void (state.isSessionExpired = payload),
    setLoginDetails: (state, { payload }: PayloadAction<LoginDetails | undefined>) =>
      void (state.loginDetails = payload),
    /** The store forgets with it what other slices hold for the user. */
    endSessionInStore: (state) => {
      state.turn++
      Object.assign(state, { user: '', skipLogin: false, loginDetails: undefined, isSessionExpired: false })
      setGlUser('')
    },
    setIsLanguageModalOpen: (state, { payload }: PayloadAction<boolean>) => void (state.isLanguageModalOpen = payload),
  },
})

export const {
  setUserInStore,
  setSkipLoginInStore,
  setSessionExpired,
  setLoginDetails,
  endSessionInStore,
  setIsLanguageModalOpen,
} = loginSlice.actions
