/*
 * Shows two dialogs for linking a scoreboard, both driven by the store: a list of found devices
 * and a connection error. The components hold no state of their own; opening and closing happen
 * through the store, and the link functions get the match session in hand.
 */
import { useSelector } from 'react-redux'

import type { RootState } from '#/app/store'
import { useTranslation } from '#/i18n'
import { matchInHand } from '#/scoring/engine/inHand'
import { ModalMessage } from '#/ui/controls/dialogs/InfoModal'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { SelectModalComponent } from '#/ui/controls/dialogs/SelectModalComponent'

import { closeDeviceList, closeLinkError, linkPickedScoreboard, linkScoreboard } from './scoreboardLink'

/** Where the scorer helps to link an LED scoreboard to the match before him: he picks the device, or tries again. */
export function ScoreboardDialogs() {
  const session = matchInHand()
  const { t } = useTranslation()
  const { devices, showDevicesModal } = useSelector((state: RootState) => state.bluetooth)
  const { show, error } = useSelector((state: RootState) => state.blutoothError)
  // Without a match there is nothing to link to. The check stands after the hooks, which must run
  // in each render.
  if (!session) return null

  // Others have no serial link.
  const scoreboards = devices.filter(({ type }) => type === 'CLASSIC')
  // The address serves as the id of an option, so two devices with the same name stay distinct,
  // and it comes back as the address to link.
  return (
    <>
      <SelectModalComponent
        showModal={showDevicesModal}
        headerTitle="Select Device"
        data={scoreboards.map(({ address, name }) => ({ id: address, value: name }))}
        onClose={closeDeviceList}
        onClickOk={({ id, value }) => linkPickedScoreboard(session, String(id), value)}
      />
      <ModalComponent
        showModal={show}
        headerTitle="Connection Error"
        leftButtonTitle={t('CANCEL')}
        rightButtonTitle="Try Again"
        onClickCancel={closeLinkError}
        onClose={closeLinkError}
        onClickOk={() => {
          // Closed before the new attempt starts, since closing afterwards could hide an error
          // that the attempt raises.
          closeLinkError()
          void linkScoreboard(session)
        }}
      >
        <ModalMessage text={error} />
      </ModalComponent>
    </>
  )
}
