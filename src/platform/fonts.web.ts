/** Small files with the Latin letters; what they lack comes from the system's font. */
const files = {
  'Inter-Light': require('@fontsource/inter/files/inter-latin-300-normal.woff2'),
  'Inter-Regular': require('@fontsource/inter/files/inter-latin-400-normal.woff2'),
  'Inter-Medium': require('@fontsource/inter/files/inter-latin-500-normal.woff2'),
  'Inter-SemiBold': require('@fontsource/inter/files/inter-latin-600-normal.woff2'),
  'Inter-Bold': require('@fontsource/inter/files/inter-latin-700-normal.woff2'),
  'Montserrat-Bold': require('@fontsource/montserrat/files/montserrat-latin-700-normal.woff2'),
}

/** Texts stand in the system's font until the face has loaded. */
export const fontFamily = (face: string) => `${face}, system-ui, sans-serif`

/** Names the fonts to the browser, which fetches each face when a text first needs it. */
export function loadFonts() {
  const style = document.createElement('style')
  style.textContent = Object.entries(files)
    .map(([face, file]) => `@font-face { font-family: ${face}; src: url(${file.uri ?? file}); font-display: swap }`)
    .join('\n')
  document.head.append(style)
}
