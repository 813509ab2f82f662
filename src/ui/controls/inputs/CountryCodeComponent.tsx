/*
 * Shows the chosen country with its flag and calling code, or a text that asks for one, and opens
 * a list on a press. The caller owns the choice and gets a new one through `onSelect`; only
 * whether the list is open is kept here. Countries are turned into plain options for the list, and
 * the option that comes back is matched to its country again by id.
 */
import { useState } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

import type { Country } from '#/api/accounts'
import { useTranslation } from '#/i18n'

import { Box, HStack, Pressable } from '../../kit/Box'
import { Icon } from '../../kit/Icon'
import { Image } from '../../kit/Image'
import { Text } from '../../kit/Text'
import { frame } from '../../theme/frame'
import { newDesignColors } from '../../theme/palettes'
import type { TextVariant } from '../../theme/variants'
import { SelectModalComponent, type SelectOption } from '../dialogs/SelectModalComponent'
import { flagImages } from './flagImages'

/** A country's code and name, as the picker takes and reports it. */
export interface SelectedCountry extends SelectOption {
  /**
   * Holds the country's code. The flag is looked up by it, and it marks the current choice in the
   * list.
   */
  id: string
  mobileCode: Country['mobileCode']
}

interface CountryCodeComponentProps {
  /**
   * May be missing, for instance while it is loading; the list then opens without options.
   */
  countries?: Country[]
  selectedCountry?: SelectedCountry
  onSelect: (country: SelectedCountry) => void
  /**
   * An empty text counts as no error and takes no room.
   */
  error?: string
  /** Look of the text that asks for a choice. */
  textVariant?: TextVariant
  /** Style of the card. */
  containerStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
}

/** Chooses the country of a phone number. */
export function CountryCodeComponent({
  countries = [],
  selectedCountry,
  onSelect,
  error,
  textVariant = 'mediumText12Grey1',
  containerStyle,
  style,
}: CountryCodeComponentProps) {
  const { t } = useTranslation()
  // The list is mounted only while this is true, so each opening starts afresh from
  // `selectedCountry`.
  const [isOpen, setIsOpen] = useState(false)
  return (
    <Box mb={26} style={style}>
      <Pressable onPress={() => setIsOpen(true)} style={[card, containerStyle]}>
        {selectedCountry ? (
          <HStack style={{ flex: 1, alignItems: 'center', gap: 10 }}>
            <Image source={flagImages[selectedCountry.id]} contentFit="contain" style={{ width: 24, height: 24 }} />
            <Text variant="mediumText12Black" isTruncated style={{ flexShrink: 1 }}>
              {`${selectedCountry.value} (+${selectedCountry.mobileCode})`}
            </Text>
          </HStack>
        ) : (
          <Text variant={textVariant}>
            {t('SELECT_COUNTRY')}
            <Text color={newDesignColors.red}>*</Text>
          </Text>
        )}
        <Icon name="chevronDown" size={18} />
      </Pressable>
      {!!error && (
        <Text variant="regularText10Red" ml={10} mt={5}>
          {error}
        </Text>
      )}
      {isOpen && (
        <SelectModalComponent
          showModal
          headerTitle={t('SELECT_COUNTRY')}
          contentStyle={{ width: '70%' }}
          data={countries.map(({ code, name }) => ({ id: code, value: name }))}
          value={selectedCountry}
          onClose={() => setIsOpen(false)}
          onClickOk={({ id }) => {
            // The options carry only a code and a name, so the calling code has to come from the
            // full country. With India and 91 the card then reads "India (+91)". If the id is no
            // longer among `countries`, nothing is reported and the old choice stays.
            const country = countries.find(({ code }) => code === id)
            if (country) onSelect({ id: country.code, value: country.name, mobileCode: country.mobileCode })
          }}
        />
      )}
    </Box>
  )
}

/**
 * The grey stands after the spread of `frame`, so it wins over a background that `frame` might
 * set.
 */
const card: ViewStyle = {
  height: 60,
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'space-between',
  paddingHorizontal: 16,
  ...frame,
  backgroundColor: newDesignColors.grey2,
}
