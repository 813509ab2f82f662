/*
 * Presses the banner and the logo of a player's header in turn and checks where the pictures are
 * loaded from.
 */
import { fireEvent, screen } from '@testing-library/react-native'

import { renderInApp } from '#/ui/testing'

import { DetailsHeader } from './DetailsHeader'

jest.mock('#/platform/WebPage', () => ({ WebPage: () => null }))

test.each(['Banner', 'Logo'])('the %s of a profile comes from the service, also when it is enlarged', (picture) => {
  // Joined directly to a host name, the leading @ would make other.example the host.
  const path = '@other.example/p.png'
  renderInApp(<DetailsHeader type="player" userId={7} title="Ann" logoFilePath={path} backGroundImagePath={path} />)
  fireEvent.press(screen.getByLabelText(picture))
  // Shows that the enlarged picture is open, so the check below covers it too.
  expect(screen.getByText('Close')).toBeOnTheScreen()
  expect(JSON.stringify(screen.toJSON())).not.toMatch(/"uri":"[^"]*other/)
})
