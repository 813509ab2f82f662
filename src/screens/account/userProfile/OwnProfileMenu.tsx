/*
 * Shows a settings button that opens an action sheet with three choices. Editing goes to another
 * screen, while the other two set one shared state that decides which dialog is open. Only the
 * deletion goes through the run of the profile page, which covers the page while the work lasts.
 */
import { useRef, useState } from 'react'

import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { ActionSheetComponent, type ActionSheetHandle } from '#/ui/controls/dialogs/ActionSheetComponent'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { IconButton } from '#/ui/kit/Icon'

import { deleteAccount } from '../session'
import { ChangePasswordComponent } from '../settings/ChangePasswordComponent'
import { DeleteAccountModal } from '../settings/DeleteAccountModal'
import type { ProfileHeaderProps } from './ProfileHeader'

/**
 * Handed to deleteAccount as its way to report a message, so that function needs no toast of its
 * own.
 */
const tell = (title: string) => ShowToast({ title, variant: 'Error' })

/** What the user can change about himself. */
export function OwnProfileMenu({ run }: Pick<ProfileHeaderProps, 'run'>) {
  const { t } = useTranslation()
  const sheet = useRef<ActionSheetHandle>(null)
  // One value for both dialogs, so they can't be open together; undefined means that neither is.
  // The close callbacks ignore what they are called with and set undefined.
  const [openModal, setOpenModal] = useState<'password' | 'deletion'>()
  return (
    <>
      <IconButton name="settings" label={t('EDIT_PROFILE')} size={16} onPress={() => sheet.current?.open()} />
      <ActionSheetComponent
        ref={sheet}
        actionSheetItems={[
          { title: t('EDIT_PROFILE'), action: () => openScreen('EditProfileScreen') },
          { title: t('CHANGE_PASSWORD'), action: () => setOpenModal('password') },
          { title: t('DELETE_ACCOUNT'), action: () => setOpenModal('deletion') },
        ]}
      />
      <ChangePasswordComponent openModal={openModal === 'password'} setOpenModal={() => setOpenModal(undefined)} />
      <DeleteAccountModal
        showModal={openModal === 'deletion'}
        onClose={() => setOpenModal(undefined)}
        onConfirm={() => run(() => deleteAccount(tell))}
      />
    </>
  )
}
