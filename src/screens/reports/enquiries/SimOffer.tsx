/*
 * Reads the phone numbers of the SIM cards on request and lists them in a dialog. The list doubles
 * as the open state: offer fills it, which brings up the dialog, and picking a number or declining
 * empties it again. A caller has to render dialog as well as call offer.
 */
import { useState } from 'react'

import { getSimCards } from '#/platform/simCards'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

/** Offers the phone's own numbers, where it knows them: what to call when one is wanted, and the dialog. */
export function useSimOffer(choose: (phoneNumber: string) => void) {
  const [numbers, setNumbers] = useState<string[]>([])
  const close = () => setNumbers([])

  const offer = async () => {
    try {
      const cards = await getSimCards()
      // Without cards, or where the first has no number, nothing opens and the user just types.
      if (cards[0]?.phoneNumber) setNumbers(cards.map(({ phoneNumber = '' }) => phoneNumber))
    } catch (error) {
      // A failed read ends here, so offer doesn't reject and callers needn't catch anything.
      console.log('The SIM cards could not be read:', error)
    }
  }
  const dialog = numbers.length > 0 && (
    <ModalComponent showModal disableFooter hideCloseIcon onClose={close} contentStyle={{ borderRadius: 0 }}>
      <Box style={{ gap: 14 }}>
        <Text variant="semiBoldText15Black">Continue with</Text>
        {numbers.map((number, index) => (
          <Pressable
            key={index}
            onPress={() => {
              // choose gets the number as listed; declining closes the dialog without calling it.
              choose(number)
              close()
            }}
          >
            <HStack style={{ alignItems: 'center', gap: 12 }}>
              <Box w={35} h={35} bg={newDesignColors.dotColor} style={disc}>
                <Icon name="phone" size={18} color={newDesignColors.white} />
              </Box>
              <Text variant="mediumText12Black">{number}</Text>
            </HStack>
          </Pressable>
        ))}
        <Pressable onPress={close} style={{ paddingVertical: 6 }}>
          <Text variant="mediumText12Primary">None of the above</Text>
        </Pressable>
      </Box>
    </ModalComponent>
  )
  return { offer, dialog }
}

const disc = { alignItems: 'center', justifyContent: 'center', borderRadius: 18 } as const
