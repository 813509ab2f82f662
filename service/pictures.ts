/*
 * Builds SVG pictures as text from nothing but the name in a path. The fixed drawings are made
 * once, on loading; `drawPicture` picks one by name or else draws a badge whose letters and colour
 * follow from the name, so a path gives the same picture each time.
 */
import { parse } from 'node:path'

/**
 * Without a kept aspect ratio the drawing stretches to fill its box. The content must already be
 * valid markup.
 */
const svg = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" preserveAspectRatio="none" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${content}</svg>`

const nobody = svg(
  200,
  200,
  '<rect width="200" height="200" fill="#dfe3ea"/><circle cx="100" cy="78" r="36" fill="#9aa5b8"/>' +
    '<path d="M30 200a70 62 0 0 1 140 0z" fill="#9aa5b8"/>',
)

const pitch = svg(
  800,
  400,
  '<rect width="800" height="400" fill="#3d8b4f"/><ellipse cx="400" cy="200" rx="330" ry="165" fill="#4b9d5d"/>' +
    '<rect x="385" y="120" width="30" height="160" fill="#d9c48f"/>',
)

const leaflet = svg(
  720,
  1600,
  '<rect width="720" height="1600" fill="#f7ece9"/><rect width="720" height="520" fill="#b4232a"/>' +
    '<g font-family="sans-serif" text-anchor="middle"><text x="360" y="290" font-size="84" fill="#fff">QUILLON</text>' +
    ['Jerseys and trousers', 'Bats and balls', 'Caps and hats']
      .map((text, index) => `<text x="360" y="${760 + 260 * index}" font-size="48" fill="#333">${text}</text>`)
      .join('') +
    '</g>',
)

const logo = svg(
  800,
  400,
  '<rect width="800" height="400" fill="#00194e"/><text x="400" y="190" text-anchor="middle" font-family="sans-serif" ' +
    'font-size="110" font-weight="700" fill="#fff">Orvello</text>',
)

const badge = (initials: string, hue: number) =>
  svg(
    200,
    200,
    `<rect width="200" height="200" fill="hsl(${hue} 55% 38%)"/><text x="100" y="128" text-anchor="middle" ` +
      `font-family="sans-serif" font-size="84" font-weight="700" fill="#fff">${initials}</text>`,
  )

/** The pictures of the sample data: a badge with the initials of the file's name, such as "Red-Hawks.svg". */
export function drawPicture(path: string) {
  const { name } = parse(path)
  if (name === 'teams-qx') return nobody
  if (name === 'qxlogo1') return logo
  if (name.endsWith('leaflet')) return leaflet
  if (name === 'rn_bg' || name.endsWith('banner')) return pitch
  // Letters count only at the start of a word, and "_" and digits belong to words: "Red-Hawks"
  // gives RH, "red_hawks" just R, "123" an empty badge.
  const initials =
    name
      .match(/\b[A-Za-z]/g)
      ?.slice(0, 2)
      .join('')
      .toUpperCase() ?? ''
  // "Ab" gives (65 + 98) * 7 = 1141, and 1141 % 360 = 61.
  const hue = [...name].reduce((sum, letter) => sum + letter.charCodeAt(0) * 7, 0) % 360
  return badge(initials, hue)
}
