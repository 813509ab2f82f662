/*
 * Checks that pressing the field offers the number of a SIM card, that picking it passes it on
 * unchanged, and that the dialog then closes.
 */
import { fireEvent, screen } from '@testing-library/react-native'

import { getSimCards } from '#/platform/simCards'
import { Pressable } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { renderInApp } from '#/ui/testing'

import { useSimOffer } from './SimOffer'

jest.mock('#/platform/simCards', () => ({ getSimCards: jest.fn() }))

const chosen = jest.fn()
function Field() {
  const { offer, dialog } = useSimOffer(chosen)
  return (
    <>
      <Pressable onPress={offer}>
        <Text>Mobile</Text>
      </Pressable>
      {dialog}
    </>
  )
}

test('the numbers of the SIM cards are offered as they are', async () => {
  jest.mocked(getSimCards).mockResolvedValue([{ phoneNumber: '+44 20-7946' }, {}])
  renderInApp(<Field />)
  fireEvent.press(screen.getByText('Mobile'))
  // offer waits for getSimCards, so the dialog appears later than the press and has to be awaited.
  fireEvent.press(await screen.findByText('+44 20-7946'))
  expect(chosen).toHaveBeenCalledWith('+44 20-7946')
  expect(screen.queryByText('None of the above')).toBeNull()
})
