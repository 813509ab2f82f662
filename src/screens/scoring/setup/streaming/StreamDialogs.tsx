import { useState } from 'react'

import { openLink } from '#/core/deviceActions'
import { FLUXEN_INFO_URL } from '#/core/settings'
import { getStoredValueForKey, storeValueForKey } from '#/core/storage'
import { useTranslation } from '#/i18n'
import { InfoModal } from '#/ui/controls/dialogs/InfoModal'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { SettingsModal } from '#/ui/controls/dialogs/SettingsModal'
import { CheckBox } from '#/ui/controls/inputs/CheckBox'
import { FloatingInput } from '#/ui/controls/inputs/FloatingInput'
import { BgLoader } from '#/ui/controls/placeholders/BgLoader'
import { Box, HStack } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { LinkText, Text } from '#/ui/kit/Text'
import { showRefusal } from '#/ui/controls/dialogs/told'

import { IGNORE_DEVICE_INFO, type StreamQuestion } from './streamActions'
import { linkStreamingDevice, recordingName, streamFromPhone, type StreamedFixture } from './streaming'

interface StreamDialogsProps {
  streamed: StreamedFixture
  question: StreamQuestion
  reload: () => void
  /** All is asked and done. */
  onClose: () => void
}

/** The questions on the way to a stream, one after the other, and what comes of them. */
export function StreamDialogs({ streamed, question, reload, onClose }: StreamDialogsProps) {
  const { t } = useTranslation()
  const [step, setStep] = useState<StreamQuestion | 'busy' | 'blocked' | 'linked'>(question)

  const stream = async (recording?: string) => {
    setStep('busy')
    const access = await streamFromPhone(streamed, recording)
    if (access === 'blocked') return setStep('blocked')
    if (access === 'granted') reload()
    onClose()
  }
  const link = async (deviceId: string) => {
    setStep('busy')
    const refuse = showRefusal(t('LIVE_STREAMING'))
    const reply = await linkStreamingDevice(streamed, deviceId)
    reload()
    if (reply?.data) return setStep('linked')
    refuse(reply)
    onClose()
  }

  switch (step) {
    case 'busy':
      return <BgLoader />
    case 'deviceInfo':
      return <DeviceInfo onContinue={() => setStep('recording')} onClose={onClose} />
    case 'recording':
      return (
        <InfoModal
          showModal
          disableCancelButton={false}
          headerTitle={t('CONFIRM')}
          description={t('SAVE_RECORDING')}
          leftButtonTitle={t('NO')}
          rightButtonTitle={t('YES')}
          onClickCancel={() => void stream()}
          onClickOk={() => void stream(recordingName(streamed.fixture, Date.now()))}
          onClose={onClose}
        />
      )
    case 'transition':
      return (
        <InfoModal
          showModal
          disableCancelButton={false}
          headerTitle={t('CONFIRM')}
          description={t('PROCEED_WITH_THE_FLUXEN_MOBILE_STREAM')}
          rightButtonTitle={t('YES')}
          onClickCancel={onClose}
          onClickOk={() => setStep('deviceId')}
          onClose={onClose}
        />
      )
    case 'deviceId':
      return <DeviceId onSave={link} onClose={onClose} />
    case 'linked':
      return (
        <InfoModal
          showModal
          headerTitle={t('SUCCESS')}
          description="The Fluxen device is linked successfully. Please start the live streaming from the Fluxen."
          rightButtonTitle={t('OK')}
          onClickOk={onClose}
          onClose={onClose}
        />
      )
    case 'blocked':
      return <SettingsModal text="Some permissions are blocked. Please enable them in Settings." onClose={onClose} />
  }
}

const advantages = ['FLUXEN_MODAL_BULLET_1', 'FLUXEN_MODAL_BULLET_2', 'FLUXEN_MODAL_BULLET_3'] as const

/** For words that are too long to stand beside others. */
const wholeRow = { flex: 0, alignSelf: 'stretch' } as const

/** What the streaming device does, for those who stream with their phone. */
function DeviceInfo({ onContinue, onClose }: { onContinue: () => void; onClose: () => void }) {
  const { t } = useTranslation()
  const [isIgnored, setIsIgnored] = useState(false)
  return (
    <ModalComponent
      showModal
      headerTitle={t('FLUXEN_MODAL_TITLE')}
      headerTitleTextVariant="semiBoldText15Black"
      leftButtonTitle={t('FLUXEN_MODAL_BUTTON_KNOW_MORE')}
      rightButtonTitle={t('FLUXEN_MODAL_BUTTON_CONTINUE')}
      footerStyle={{ flexDirection: 'column-reverse' }}
      cancelButtonProps={{ pressableStyle: wholeRow }}
      submitButtonProps={{ pressableStyle: wholeRow }}
      onClickCancel={() => {
        onClose()
        void openLink(FLUXEN_INFO_URL)
      }}
      onClickOk={onContinue}
      onClose={onClose}
      renderBelowModalFooter={
        <CheckBox
          label={t('FLUXEN_MODAL_DONT_SHOW_AGAIN')}
          checked={isIgnored}
          onPress={(ignore) => {
            setIsIgnored(ignore)
            storeValueForKey(IGNORE_DEVICE_INFO, String(ignore))
          }}
          style={{ padding: 15, paddingTop: 0 }}
        />
      }
    >
      <Box style={{ gap: 10 }}>
        <Text variant="mediumText12DotColor" style={{ textAlign: 'center' }}>
          {t('FLUXEN_MODAL_SUBTITLE')}
        </Text>
        {advantages.map((advantage) => (
          <HStack key={advantage} style={{ alignItems: 'center', gap: 8 }}>
            <Icon name="check" size={18} />
            <Text variant="mediumTextBlack">{t(advantage)}</Text>
          </HStack>
        ))}
      </Box>
    </ModalComponent>
  )
}

/** Asks for the id of the device that is to stream the match. */
function DeviceId({ onSave, onClose }: { onSave: (deviceId: string) => Promise<void>; onClose: () => void }) {
  const { t } = useTranslation()
  const [deviceId, setDeviceId] = useState(() => getStoredValueForKey('deviceId') || '')
  return (
    <ModalComponent
      showModal
      headerTitle={t('FLUXEN')}
      onClickOk={() => void (deviceId && onSave(deviceId))}
      onClickCancel={onClose}
      onClose={onClose}
    >
      <Box style={{ gap: 12 }}>
        <Text variant="mediumTextBlack">{t('ENTER_THE_FLUXEN_DEVICE_ID')}</Text>
        <FloatingInput
          label={t('PLEASE_ENTER_DEVICE_ID')}
          required
          showEditIcon={false}
          value={deviceId}
          onChange={setDeviceId}
        />
        <Text variant="mediumText12DotColor">{t('CLICK_ON_HAMBURGER')}</Text>
        <Text variant="mediumText12DotColor">
          {t('HAVE_NOT_HEARD_ABOUT_FLUXEN')}{' '}
          <LinkText onPress={() => void openLink(FLUXEN_INFO_URL)}>{t('CLICK_HERE')}</LinkText> to know more?
        </Text>
      </Box>
    </ModalComponent>
  )
}
