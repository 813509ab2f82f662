import type { OpenedNotification, PushDevice } from './pushTypes'

export type { OpenedNotification } from './pushTypes'

let listener: ((opened: OpenedNotification) => void) | undefined

/** A browser gets no push messages. An event "pushOpened" of the window stands for a tap on one. */
window.addEventListener('pushOpened', (event) => listener?.((event as CustomEvent<OpenedNotification>).detail))

export const pushService = {
  start: async (_appId: string) => {},
  askPermission: async () => false,
  deviceState: async (): Promise<PushDevice> => ({ hasNotificationPermission: false }),
  onOpened(opened: typeof listener) {
    listener = opened
  },
}
