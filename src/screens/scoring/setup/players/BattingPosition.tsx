/*
 * Shows a player's place in the batting order and lets the scorer choose another from a list. The
 * place is read from the store by player id, and a choice goes back there through
 * setBattingPosition, so the label follows the store and no copy is kept here. The only local
 * state is whether the list is open; it is mounted just for that time, so each opening starts from
 * the place that holds then.
 */
import { useState } from 'react'
import type { ViewStyle } from 'react-native'
import { useSelector } from 'react-redux'

import type { RootState } from '#/app/store'
import { getPlayersBattiongPositions } from '#/core/state/selectors'
import { dispatch } from '#/core/state/storeRef'
import { useTranslation } from '#/i18n'
import type { PlayerId } from '#/scoring/engine'
import { SelectModalComponent } from '#/ui/controls/dialogs/SelectModalComponent'
import { HStack, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { setBattingPosition } from '../createMatchSlice'
import { maximumPlayers } from '../matchCreationDetails'
import { numberOption, numberOptions } from '../numberOptions'

/** Where in the order a player bats. Two players may hold the same place. */
export function BattingPosition({ playerId }: { playerId: PlayerId }) {
  const { t } = useTranslation()
  // Undefined for a player without an entry. The label shows 'N/A' for that and for 0 alike.
  const position = useSelector(getPlayersBattiongPositions)[playerId]
  // The last place on offer: with a maximum of 11 the list runs from 1 to 11.
  const maximum = useSelector((state: RootState) => maximumPlayers(state.createMatch.matchDetails))
  const [isOpen, setIsOpen] = useState(false)
  const close = () => setIsOpen(false)
  return (
    <>
      <Pressable onPress={() => setIsOpen(true)} style={picker}>
        <Text variant="mediumText9DotColor" style={{ textAlign: 'center' }}>
          {t('BATTING_POSITION')}
        </Text>
        <HStack style={box}>
          <Text variant="semiBoldText12Black">{position || 'N/A'}</Text>
          <Icon name="chevronDown" size={14} />
        </HStack>
      </Pressable>
      {isOpen && (
        <SelectModalComponent
          showModal
          headerTitle={t('BATTING_POSITION')}
          data={numberOptions(maximum)}
          // Nobody bats at 0: no row is marked, and "Save" leaves the positions as they are.
          value={numberOption(position ?? 0)}
          disableFooter={false}
          hideCloseIcon={false}
          contentStyle={{ width: '80%' }}
          onClose={close}
          onClickCancel={close}
          onClickOk={({ id }) => {
            // An id of 0 stands for no choice and is skipped, so 0 is never written as a position.
            // Number() turns the option's id back into the number it was made from.
            if (id) dispatch(setBattingPosition({ playerId, position: Number(id) }))
            close()
          }}
        />
      )}
    </>
  )
}

const picker: ViewStyle = { width: 92, alignItems: 'center', justifyContent: 'center', gap: 4 }
const box: ViewStyle = {
  width: 62,
  height: 30,
  alignItems: 'center',
  justifyContent: 'space-around',
  borderWidth: 1,
  borderRadius: 8,
  borderColor: newDesignColors.borderColor,
  backgroundColor: newDesignColors.white,
}
