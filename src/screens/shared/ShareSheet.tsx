import { useEffect, useRef } from 'react'
import { useSelector } from 'react-redux'

import { decodeEntities } from '#/core/decodeEntities'
import { handleShare } from '#/core/deviceActions'
import { threadSleep } from '#/core/format'
import { EditionSettings } from '#/core/settings'
import { getUserLoginDetails } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { ActionSheetComponent, type ActionSheetHandle } from '#/ui/controls/dialogs/ActionSheetComponent'

interface ShareSheetProps {
  isOpen: boolean
  /** Called when it closes, by a choice or without one. */
  onClose: () => void
  link: string
  /** Stands above the link where it is shared outside the app. Without one it praises the app. */
  title?: string
  /** Offers to write a post about it. */
  onPost?: () => void
}

/** The system's own sheet can't come up while this one is still on the screen. */
const untilClosed = 500

/** Asks where to share a link. Guests and editions without chat can't send it to a conversation. */
export function ShareSheet({ isOpen, onClose, link, title, onPost }: ShareSheetProps) {
  const { t } = useTranslation()
  const sheet = useRef<ActionSheetHandle>(null)
  const isSignedIn = Boolean(useSelector(getUserLoginDetails))
  const { hideChat, hideSocial, customClubName } = EditionSettings
  useEffect(() => (isOpen ? sheet.current?.open() : sheet.current?.close()), [isOpen])

  async function shareOutside() {
    await threadSleep(untilClosed)
    const praise = `Hey, check this out on the ${customClubName || 'Orvello'} app. It's interesting.`
    await handleShare({ title: decodeEntities(title || praise), link })
  }
  const items = [
    { isOffered: onPost && !hideSocial, title: t('SHARE_AS_A_POST'), action: () => onPost?.() },
    {
      isOffered: isSignedIn && !hideChat,
      title: t('SHARE_USING_CHAT'),
      action: () =>
        openScreen('ShareWithScreen', { selectedMessages: [{ msgType: 'TEXT', text: link }], shareExternally: true }),
    },
    { isOffered: true, title: t('SHARE_EXTERNALLY'), action: () => void shareOutside() },
  ]
  return (
    <ActionSheetComponent
      ref={sheet}
      title={t('SELECT_SHARE_OPTION')}
      actionSheetItems={items.filter(({ isOffered }) => isOffered)}
      handleClose={onClose}
    />
  )
}
