import type { OpenedNotification, PushDevice } from './pushTypes'

export type { OpenedNotification } from './pushTypes'

let listener: ((opened: OpenedNotification) => void) | undefined

/** Taps that came before anybody listened. */
const early: OpenedNotification[] = []

/** A browser gets no push messages. An event "pushOpened" of the window stands for a tap on one. */
window.addEventListener('pushOpened', (event) => {
  const { detail } = event as CustomEvent<OpenedNotification>
  if (listener) listener(detail)
  else early.push(detail)
})

export const pushService = {
  start: async (_appId: string) => {},
  askPermission: async () => false,
  deviceState: async (): Promise<PushDevice> => ({ hasNotificationPermission: false }),
  onOpened(opened: NonNullable<typeof listener>) {
    listener = opened
    early.splice(0).forEach(opened)
  },
}
