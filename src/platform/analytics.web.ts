/** Usage is told by phones only. */
export const startAnalytics = async () => {}

export const analytics = {
  setUserId: (_id: string) => {},
  logEvent: (_name: string, _parameters: Record<string, unknown>) => {},
}
