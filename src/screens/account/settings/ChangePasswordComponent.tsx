import { useState } from 'react'

import { resetPasswordThunk } from '#/api/accounts'
import { useTranslation, t } from '#/i18n'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { toastRefusal } from '#/ui/controls/dialogs/told'
import { FloatingInput } from '#/ui/controls/inputs/FloatingInput'
import { Box } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'

const fields = [
  { name: 'oldPassword', label: 'OLD_PASSWORD' },
  { name: 'newPassword', label: 'NEW_PASSWORD' },
  { name: 'confirmNewPassword', label: 'CONFIRM_NEW_PASSWORD' },
] as const

const noPasswords = { oldPassword: '', newPassword: '', confirmNewPassword: '' }
type Passwords = typeof noPasswords

async function changePassword({ oldPassword, newPassword }: Passwords) {
  const refuse = toastRefusal(t('CHANGE_PASSWORD'))
  const reply = await resetPasswordThunk({ newPassword, oldPassword })
  // Where only the reply was lost, the new password is the old one by now.
  const done = reply ?? (await resetPasswordThunk({ newPassword, oldPassword: newPassword }))
  if (done?.responseState) ShowToast({ title: done.data })
  else refuse(reply)
}

interface ChangePasswordComponentProps {
  openModal: boolean
  setOpenModal: (isOpen: boolean) => void
}

/** Changes the password of the signed-in user. */
export const ChangePasswordComponent = ({ openModal, setOpenModal }: ChangePasswordComponentProps) =>
  openModal && <PasswordForm close={() => setOpenModal(false)} />

/** Goes with its modal, and what was typed with it. */
function PasswordForm({ close }: { close: () => void }) {
  const { t } = useTranslation()
  const [passwords, setPasswords] = useState(noPasswords)
  const [isMismatch, setIsMismatch] = useState(false)

  const save = () => {
    const { oldPassword, newPassword, confirmNewPassword } = passwords
    if (!oldPassword || !newPassword || newPassword !== confirmNewPassword) return setIsMismatch(true)
    close()
    void changePassword(passwords)
  }
  return (
    <ModalComponent showModal headerTitle={t('CHANGE_PASSWORD')} onClickOk={save} onClickCancel={close} onClose={close}>
      <Box style={{ gap: 10 }}>
        {fields.map(({ name, label }) => (
          <FloatingInput
            key={name}
            type="password"
            autoCapitalize="none"
            label={t(label)}
            value={passwords[name]}
            onChange={(text) => setPasswords({ ...passwords, [name]: text })}
          />
        ))}
        {isMismatch && <Text variant="regularText10Red">{t('PLEASE_CHECK_CONFIRM_PASSWORD')}</Text>}
      </Box>
    </ModalComponent>
  )
}
