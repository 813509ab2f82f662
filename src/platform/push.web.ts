import type { OpenedNotification, PushDevice } from './pushTypes'

export type { OpenedNotification } from './pushTypes'

let listener: ((opened: OpenedNotification) => void) | undefined

/** A browser gets no push messages. An event "pushOpened" of the window stands for a tap on one, and is cancelled when it is heard. */
function hear(event: Event) {
  event.preventDefault()
  listener?.((event as CustomEvent<OpenedNotification>).detail)
}

export const pushService = {
  start: async (_appId: string) => {},
  askPermission: async () => false,
  deviceState: async (): Promise<PushDevice> => ({ hasNotificationPermission: false }),
  onOpened(opened: NonNullable<typeof listener>) {
    listener = opened
    window.addEventListener('pushOpened', hear)
  },
}
