interface Layer {
  close: () => void
  /** Keeps the focus. */
  element: HTMLElement | null
}

/** What lies over the app in a browser, lowest first. */
export const layers: Layer[] = []
