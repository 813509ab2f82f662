/*
 * Runs previewOf at five letters a line, which puts the cut at twenty letters, and shows that five
 * short lines give a preview without dots, since nothing is cut off.
 */
import { previewOf } from './preview'

test.each([
  ['four lines', '<p>12345 7890</p><p>12345 7890</p>', undefined],
  ['a letter more, which ends at a blank', '<p>12345 7890 2345 7890x</p>', '12345 7890 2345...'],
  ['a letter more, without a blank', '123456789012345678901', '12345678901234567890...'],
  ['a sign in two places at the end', '1234567890123456789😀', '1234567890123456789...'],
  ['five short lines', '<p>1<br>2</p><p>3</p><ul><li>4</li><li>5 &amp; 6</li></ul>', '1 2 3 4 5 & 6'],
  ['nothing but tags', '<p></p><p> </p>', undefined],
])('%s', (_, html, preview) => expect(previewOf(html, 5)).toBe(preview))
