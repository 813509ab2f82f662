/*
 * Lets the user search the countries and mark one, which reaches the caller only when the dialog
 * is confirmed. The mark is kept here and starts from the caller's choice at each mount, so
 * cancelling drops it. The search text belongs to the caller and can outlive the dialog.
 */
import { useState } from 'react'
import { FlatList, useWindowDimensions } from 'react-native'

import type { Country } from '#/api/accounts'
import { useTranslation } from '#/i18n'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { Radio } from '#/ui/controls/inputs/Radio'
import { SearchComponent } from '#/ui/controls/inputs/SearchComponent'

/**
 * Each row is given this height and the list computes its offsets from it, so row 7 starts at 350.
 * If the two differed, scrolling would land on the wrong rows.
 */
const ROW_HEIGHT = 50

/** The countries whose name holds the text, blanks included; all while nothing but blanks is typed. */
const found = (countries: Country[], search: string) =>
  search.trim() ? countries.filter(({ name }) => name.toLowerCase().includes(search.toLowerCase())) : countries

interface CountryPickerProps {
  countries: Country[]
  chosen?: Country
  search: string
  setSearch: (text: string) => void
  onChoose: (country?: Country) => void
  onClose: () => void
}

/** Chooses one of all countries, once it is saved. */
export function CountryPicker({ countries, chosen, search, setSearch, onChoose, onClose }: CountryPickerProps) {
  const { t } = useTranslation()
  const { height } = useWindowDimensions()
  // May stay undefined: confirming without a mark passes undefined to onChoose.
  const [pending, setPending] = useState(chosen)
  return (
    <ModalComponent
      showModal
      headerTitle={t('SELECT_COUNTRY')}
      contentStyle={{ height: 0.55 * height }}
      hasOwnScroll
      onClickOk={() => {
        // The choice is handed over before closing, since the caller may unmount the dialog in
        // onClose.
        onChoose(pending)
        onClose()
      }}
      onClickCancel={onClose}
      onClose={onClose}
    >
      <SearchComponent searchQuery={search} setSearchQuery={setSearch} placeholder={t('SEARCH')} />
      <FlatList
        data={found(countries, search)}
        extraData={pending}
        keyExtractor={({ code }) => code}
        renderItem={({ item }) => (
          <Radio
            label={item.name}
            isActive={item.code === pending?.code}
            handlePress={() => setPending(item)}
            pressableStyle={{ height: ROW_HEIGHT }}
          />
        )}
        getItemLayout={(_, index) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index })}
        initialNumToRender={10}
        maxToRenderPerBatch={20}
        windowSize={10}
        removeClippedSubviews
        keyboardShouldPersistTaps="handled"
      />
    </ModalComponent>
  )
}
