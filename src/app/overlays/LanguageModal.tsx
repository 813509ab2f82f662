/*
 * Draws a language picker while a flag in the store is up. A choice takes the flag down first,
 * then starts loading the texts and keeps the whole option on the device, where the start of the
 * app looks for its `id`.
 */
import { useSelector } from 'react-redux'

import { setIsLanguageModalOpen } from '#/core/session/loginSlice'
import { dispatch } from '#/core/state/storeRef'
import { storeValueForKey } from '#/core/storage'
import { changeLanguage, getLanguage, useTranslation } from '#/i18n'
import { SelectModalComponent, type SelectOption } from '#/ui/controls/dialogs/SelectModalComponent'

import type { RootState } from '../store'

export const languageData: SelectOption[] = [
  { id: 'en', value: 'English' },
  { id: 'es', value: 'Spanish' },
  { id: 'hi', value: 'Hindi' },
  { id: 'fi', value: 'Finnish' },
]

/** Switches the app to another language and remembers it for the next start. */
export function LanguageModal() {
  const { t } = useTranslation()
  const isOpen = useSelector((state: RootState) => state.login.isLanguageModalOpen)
  if (!isOpen) return null

  const close = () => void dispatch(setIsLanguageModalOpen(false))
  const choose = (language: SelectOption) => {
    close()
    // Nobody waits for the texts. The choice is kept even when they fail to load, and the start
    // tries it again once the internet is reachable.
    changeLanguage(String(language.id)).catch((error) => console.log('Failed to load language:', error))
    storeValueForKey('user-language', JSON.stringify(language))
  }

  return (
    <SelectModalComponent
      showModal
      headerTitle={t('SELECT_LANGUAGE')}
      contentStyle={{ width: '70%' }}
      data={languageData}
      value={languageData.find(({ id }) => id === getLanguage())}
      onClose={close}
      onClickOk={choose}
    />
  )
}
