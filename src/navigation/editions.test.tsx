/*
 * Checks how the edition settings shape the tabs, the first tab, the quick actions of
 * `CentreSheet` and the side menu. The cases write into the one `EditionSettings` object, so each
 * does that before it calls or draws anything, and the old values return after every case.
 */
import { screen } from '@testing-library/react-native'

import { EditionSettings } from '#/core/settings'
import { renderInApp } from '#/ui/testing'

import { CentreSheet } from './CentreSheet'
import { drawerMenu } from './drawerMenu'
import { firstTab, tabs } from './tabs'

const merrowfield = { ...EditionSettings }
// The values go back into the same object, because the other modules hold a reference to it. Only
// keys in the copy are restored.
afterEach(() => void Object.assign(EditionSettings, merrowfield))

const mainApp = { customClubId: 0, customClubName: '' }

// Five tabs stand in every case. Without International, Score becomes a tab and leaves the quick
// actions; without chat and social, Stream does.
test.each([
  [{}, ['Home', 'My Games', 'More', 'International', 'Chat'], ['Post', 'Score', 'Stream'], 'International'],
  [{ hideInternational: true }, ['Home', 'My Games', 'More', 'Score', 'Chat'], ['Post', 'Stream'], 'My Games'],
  [
    { hideChat: true, hideSocial: true },
    ['Home', 'My Games', 'More', 'International', 'Stream'],
    ['Score'],
    'International',
  ],
  [{ hideStreaming: true }, ['Home', 'My Games', 'More', 'International', 'Chat'], ['Post', 'Score'], 'International'],
])('an edition with %j', (settings, tabNames, quickActions, guestsFirstTab) => {
  Object.assign(EditionSettings, settings)
  expect(tabs().map(({ name }) => name)).toEqual(tabNames)
  expect(firstTab(true)).toBe(guestsFirstTab)
  expect(firstTab(false)).toBe('My Games')
  renderInApp(<CentreSheet isOpen close={() => {}} />)
  expect(['Post', 'Score', 'Stream'].filter((title) => screen.queryByText(title))).toEqual(quickActions)
})

const guestRows = ['HOME', 'INTERNATIONAL', 'SEARCH', 'MY_LEAGUES', 'MY_MATCHES', 'My_SCHEDULES', 'LIVE_SCORING']
const partners = ['QUILLON', 'FLUXEN']

// The first case keeps the settings as loaded. Its list has no SHARE_THE_APP, a row that depends
// on `isEdition()` alone.
test.each([
  ['a guest', true, {}, [...guestRows, 'LIVE_STREAMING', 'REGISTER_LEAGUE', 'SETTINGS', ...partners]],
  [
    'a user of the main app',
    false,
    mainApp,
    [
      ...guestRows,
      'LIVE_STREAMING',
      'LOCAL_STORAGE',
      'ASSESSMENTS',
      'REGISTER_LEAGUE',
      'SETTINGS',
      'SHARE_THE_APP',
      'RATE_THE_APP',
      'OLD_APP',
      ...partners,
    ],
  ],
  [
    'a guest of the main app without streaming and international news',
    true,
    { ...mainApp, hideStreaming: true, hideInternational: true },
    [
      ...guestRows.filter((row) => row !== 'INTERNATIONAL'),
      'REGISTER_LEAGUE',
      'SETTINGS',
      'SHARE_THE_APP',
      'RATE_THE_APP',
      ...partners,
    ],
  ],
])('the side menu of %s', (_, isGuest, settings, rows) => {
  Object.assign(EditionSettings, settings)
  expect(drawerMenu(isGuest).map(({ title }) => title)).toEqual(rows)
})
