/*
 * Lets the user pause push messages for a chosen time or resume them, and links to the finer
 * settings. The switch shows what the user wants while a change is under way and otherwise what
 * the service has answered. Switching on opens a sheet of durations, and choosing one sends it;
 * switching off sends 'off' at once. After each change the pause time is asked for again.
 */
import { useRef, useState } from 'react'
import { ScrollView } from 'react-native'

import { getNotificationPauseTimeThunk, isNotificationPaused, setNotificationPauseTimeThunk } from '#/api/notifications'
import { newest } from '#/core/answers/held'
import { useAnswer } from '#/core/answers/useAnswer'
import { isDone } from '#/core/rest/judge'
import { failureText } from '#/core/rest/tellFailure'
import { useNow } from '#/core/useNow'
import { useTranslation, type TextKey } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { SettingsRow } from '#/screens/shared/SettingsRow'
import { ActionSheetComponent, type ActionSheetHandle } from '#/ui/controls/dialogs/ActionSheetComponent'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { told } from '#/ui/controls/dialogs/told'
import { ToggleSwitchComponent } from '#/ui/controls/inputs/ToggleSwitchComponent'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { Text } from '#/ui/kit/Text'
import { useBusy } from '#/ui/kit/useBusy'
import { frame } from '#/ui/theme/frame'

import { formatUTCToLocal } from './pause'

/** How long push messages can be paused, and the service's names for it. */
const pauses: [label: TextKey, pauseTime: string][] = [
  ['FIFTEEN_MINUTES', '15minutes'],
  ['ONE_HOUR', '1hour'],
  ['FOUR_HOURS', '4hours'],
  ['EIGHT_HOURS', '8hours'],
  ['ONE_WEEK', '1week'],
  ['ONE_MONTH', '1month'],
]

/** Pauses push messages, and leads to what the user wants to be told. */
export default function NotificationSettingsScreen() {
  const { t } = useTranslation()
  const pause = useAnswer(getNotificationPauseTimeThunk, {})
  const now = useNow()
  const { isBusy, run } = useBusy()
  /** What the user has switched to, until the service has said what holds. */
  const [wanted, setWanted] = useState<boolean>()
  const sheet = useRef<ActionSheetHandle>(null)

  // Serves both ways: a duration starts a pause and 'off' ends it. Running it through run disables
  // the switch meanwhile.
  const pauseNotifications = (pauseTime: string) =>
    run(async () => {
      const reply = await told(t('NOTIFICATION_SETTINGS'), setNotificationPauseTimeThunk({ pauseTime }))
      // Asked again before wanted is dropped, as the switch would otherwise jump back to the old
      // state for a moment. If the change itself failed, wanted is dropped and the switch returns
      // to what held before. If the change worked but this question failed, wanted stays.
      const hasToldNow = isDone(await newest(getNotificationPauseTimeThunk, {}))
      // What it has done holds also when it can't be asked any more.
      if (hasToldNow || !isDone(reply)) setWanted(undefined)
      // Resuming gives no toast. The service's own name goes into the text, so '1hour' reads
      // "Notifications paused for 1hour".
      if (isDone(reply) && pauseTime !== 'off') ShowToast({ title: `Notifications paused for ${pauseTime}` })
    })
  // Switching on sends nothing yet, as the duration is still to be chosen. Closing the sheet drops
  // wanted, so the switch goes back.
  const toggle = (isPaused: boolean) => {
    setWanted(isPaused)
    if (isPaused) sheet.current?.open()
    else void pauseNotifications('off')
  }

  if (pause.isLoading) return <LoaderComponent />
  const { expiryTime } = pause.data ?? {}
  // Worked out from the expiry time and the current time on each render, not stored.
  const isPaused = isNotificationPaused(expiryTime, now)
  // Needs ?? and not ||: when a pause is being switched off, wanted is false and must win over
  // isPaused, which is still true.
  const isOn = wanted ?? isPaused
  // The end of the pause shows only if the switch is on and a pause really holds, so not while a
  // first duration is being chosen. In other cases a failed question shows its reason there.
  return (
    <>
      <ScrollView contentContainerStyle={{ gap: 10, padding: 13 }}>
        <Text variant="semiBoldText15Black">{t('PUSH_NOTIFICATION')}</Text>
        <ToggleSwitchComponent
          label={t('PAUSE_ALL')}
          subLabel={isOn && isPaused ? formatUTCToLocal(expiryTime!) : pause.failure && failureText(pause.failure)}
          value={isOn}
          onToggle={toggle}
          disabled={isBusy}
          containerStyle={[frame, { paddingHorizontal: 15, paddingVertical: 4 }]}
        />
        <SettingsRow title={t('POST_LIKE_COMMENTS')} hasArrow onPress={() => openScreen('PostLikeCommentsScreen')} />
        <SettingsRow
          title={t('CONNECTIONS_AND_FOLLOWERS')}
          hasArrow
          onPress={() => openScreen('ConnectionsFollowersScreen')}
        />
        <SettingsRow title={t('MESSAGES')} hasArrow onPress={() => openScreen('MessagesScreen')} />
      </ScrollView>

      <ActionSheetComponent
        ref={sheet}
        title={t('YOU_WONT_RECEIVE_PUSH_NOTIFICATIONS')}
        actionSheetItems={pauses.map(([label, pauseTime]) => ({
          title: t(label),
          action: () => pauseNotifications(pauseTime),
        }))}
        onClose={() => setWanted(undefined)}
      />
    </>
  )
}
