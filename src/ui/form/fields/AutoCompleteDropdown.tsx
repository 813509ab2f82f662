/*
 * Lets the user pick one option by typing. A card shows the present choice; pressing it opens a
 * text field with suggestions, and choosing one stores its id in the form and brings the card
 * back. Typed text is only reported to the caller, who may answer with new options, and it narrows
 * the suggestions here.
 */
import { useState } from 'react'

import { decodeEntities } from '#/core/decodeEntities'
import { useTranslation } from '#/i18n'

import type { SelectOption } from '../../controls/dialogs/SelectModalComponent'
import { TextInput } from '../../controls/inputs/TextInput'
import { HtmlEntitiesText } from '../../controls/texts/HtmlEntitiesText'
import { Box, HStack, Pressable } from '../../kit/Box'
import { Divider } from '../../kit/Divider'
import { Text } from '../../kit/Text'
import type { FormFieldProps } from '../fieldTypes'
import { ErrorMessage } from '../parts/ErrorMessage'
import { FieldBox, FieldCard } from '../parts/FieldCard'
import { useFormValue } from '../useFormValue'

/** Whether an option holds every word that is typed, in any order. */
const matches = (typed: string) => {
  // "lee ann" finds "Ann Lee". Spaces at the ends yield empty words, which every text includes, so
  // they exclude nothing.
  const words = typed.toLowerCase().split(/\s+/)
  return ({ value }: SelectOption) => words.every((word) => decodeEntities(value).toLowerCase().includes(word))
}

export function AutoCompleteDropdown({
  identifier,
  label = '',
  required,
  readonly,
  prefix,
  initialValue = '',
  options = [],
  onChange,
  onSelect,
}: FormFieldProps<'autoCompleteDropdown'>) {
  const { t } = useTranslation()
  const { value, store } = useFormValue<SelectOption['id']>(identifier)
  /** The last choice: the options change with every search, and the value keeps only its id. */
  const [chosen, setChosen] = useState<SelectOption>()
  const [isSearching, setIsSearching] = useState(false)
  // Undefined means nothing has been typed since the search began, and the field shows the current
  // choice; an emptied field stays empty.
  const [typed, setTyped] = useState<string>()
  const [isLeft, setIsLeft] = useState(false)

  // The last choice counts only while its id is still the form's value. If the value changes
  // elsewhere, the options are searched, and after them `initialValue` is the fallback.
  const known = [chosen, ...options].find((option) => option?.id === value)
  const text = known?.value ?? initialValue
  const choose = (option: SelectOption) => {
    setChosen(option)
    store(option.id)
  }
  // The filter also applies to options that the caller has already searched, so those that lack a
  // typed word are not shown.
  const suggestions = typed ? options.filter(matches(typed)) : options
  return (
    <Box>
      {isSearching ? (
        <FieldBox style={{ gap: 8 }}>
          <HStack style={{ alignItems: 'center', gap: 8 }}>
            {prefix}
            <Text variant="mediumText">{label}</Text>
          </HStack>
          <TextInput
            autoFocus
            variant="mediumText12Black"
            accessibilityLabel={label}
            // What is typed chooses nothing.
            value={isLeft ? decodeEntities(text) : (typed ?? decodeEntities(text))}
            onBlur={() => setIsLeft(true)}
            onFocus={() => {
              // `isLeft` below still has the value of this render, so the setter before it doesn't
              // disturb the test. Text typed before leaving is dropped only on return; until then
              // the suggestions stay filtered.
              setIsLeft(false)
              if (isLeft) setTyped(undefined)
            }}
            onChange={(next) => {
              setTyped(next)
              onChange?.(next)
            }}
            icon="close"
            iconLabel="Clear"
            onPressIcon={() => {
              // Clearing is stored as a choice too, so the text doesn't fall back to
              // `initialValue`. The search stays open and lists all options again.
              setTyped('')
              onSelect?.('')
              choose({ id: '', value: '' })
            }}
          />
          {suggestions.map((option) => (
            <Pressable
              key={option.id}
              onPress={() => {
                // Closes the search and forgets the typed text, so that the next search starts
                // from the choice. The caller hears of it before the form stores the id.
                setIsSearching(false)
                setTyped(undefined)
                onSelect?.(option.id)
                choose(option)
              }}
            >
              <Divider />
              <HtmlEntitiesText text={option.value} py={12} />
            </Pressable>
          ))}
          {!suggestions.length && <Text variant="mediumTextDotColor">{t('NO_RESULTS_FOUND')}</Text>}
        </FieldBox>
      ) : (
        <FieldCard
          label={label}
          required={required}
          readonly={readonly}
          icon="edit"
          prefix={prefix}
          onPress={() => setIsSearching(true)}
        >
          {!!text && <HtmlEntitiesText text={text} isTruncated />}
        </FieldCard>
      )}
      <ErrorMessage identifier={identifier} />
    </Box>
  )
}
