import { batterCells, lengthCells } from '#/ui/field/pitch'

import { directionText, shotTo } from './field'
import { cellAt, pitchMapText, tapPitch } from './pitch'

const pitchMapOf = (...taps: [x: number, y: number][]) =>
  pitchMapText(taps.reduce((map, [x, y]) => tapPitch(map, { x, y }), {}))

test.each<[map: string, ...taps: [x: number, y: number][]]>([
  ['5-8-150.25;340.50-148.00;160.75', [150.25, 340.5], [148, 160.75]],
  // Only the batter's end: the first point stays.
  ['8-null-130.00;120.00-150.00;190.00', [130, 120], [150, 190]],
  ['null-14-160.00;480.00-160.00;480.00', [160, 480]],
  // The pitch starts both points again and leaves the number of the upper cell.
  ['3-4-80.00;300.00-80.00;300.00', [200, 120], [80, 300]],
  // Beside the pitch.
  ['', [10, 50]],
])('the pitch map %s', (map, ...taps) => expect(pitchMapOf(...taps)).toBe(map))

test.each([
  [120.2, 229],
  [172.3, 210],
  [185.4, 314.8],
  [97, 461.3],
])('a tap on a line between cells counts for one of them: (%d, %d)', (x, y) =>
  expect(cellAt([...batterCells, ...lengthCells], { x, y })).toBeDefined(),
)

test.each([
  [200, 100, '22;357;35-1126.54,563.27'],
  [100, 300, '209;905;89-563.27,1689.81'],
  [180, 160, '109;20;2-1013.89,901.23'],
  [0, 0, '312;1339;131-0.00,0.00'],
])('a tap at (%d, %d) on a field 360 points wide', (x, y, text) =>
  expect(directionText(shotTo({ x, y }, 360))).toBe(text),
)

test.each([
  [995, 895, '90;0;0'],
  [995, 395, '0;500;49'],
  [1495, 895, '90;500;49'],
  [995, 1395, '180;500;49'],
  [495, 895, '270;500;49'],
  // A little left of straight behind the striker.
  [960, 395, '356;502;50'],
])('a shot to (%d, %d)', (x, y, text) => expect(directionText({ x, y }).split('-')[0]).toBe(text))
