/*
 * Checks which video id carouselItemOf picks from the description and the link of an entry, and
 * when it finds none.
 */
import type { AlbumPhoto } from '#/api/leagues'

import { carouselItemOf } from './photos'

/**
 * The v parameter stands behind another one, so it must be found after "&" too. Its value has 10
 * characters, too few for an id from a description, which needs 11.
 */
const page = 'https://video.example/watch?list=1&v=linked-one&t=3'

test.each<[string, Partial<AlbumPhoto>, string | undefined]>([
  [
    'that of the description',
    { description: 'Last over video-https://v.example/abcDEF12-_9|more', videoLink: page },
    'abcDEF12-_9',
  ],
  ['the beginning of a long id', { description: 'video-http://v.example/watch?v=abcdefghijklm' }, 'abcdefghijk'],
  ['the linked one without a marker', { description: 'https://v.example/abcDEF12-_9', videoLink: page }, 'linked-one'],
  [
    'the linked one for another scheme',
    { description: 'video-javascript:/abcDEF12-_9', videoLink: page },
    'linked-one',
  ],
  ['none behind the mark of the end', { description: 'video-https://v.ex/|/abcDEF12-_9' }, undefined],
  ['none for a short link', { videoLink: 'https://v.example/abcDEF12-_9' }, undefined],
])('the video of an entry: %s', (_, photo, id) => expect(carouselItemOf({ photoId: 1, ...photo }).videoUrl).toBe(id))
