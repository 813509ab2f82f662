/*
 * Shows the user's notifications in two tabs, social and matches, with the connection requests
 * lifted out of the social ones into a block above them. One answer holds both lists, and a second
 * one, the count, is reloaded along with it. Pressing a notification marks it read and goes to the
 * screen it is about. A menu, opened from the navigation header, marks as read or clears the list
 * of the open tab.
 */
import { useNavigation } from '@react-navigation/native'
import { useEffect, useState, type ReactElement } from 'react'
import { useSelector } from 'react-redux'

import { getNotificationListThunk, getNotificationsCountThunk, type NotificationItem } from '#/api/notifications'
import { useAnswer } from '#/core/answers/useAnswer'
import { stickyFooterAdUnitId } from '#/core/settings'
import { getSkipLogin, getUserLoginDetails } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import type { HeaderNavigation } from '#/navigation/headers'
import { cardStyle } from '#/screens/shared/cardStyle'
import { AdBanner } from '#/ui/ads/ads'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { BgLoader } from '#/ui/controls/placeholders/BgLoader'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { SkipLoginComponent } from '#/ui/controls/placeholders/SkipLoginComponent'
import { TabList } from '#/ui/controls/tabs/TabList'
import { Tabs } from '#/ui/controls/tabs/Tabs'
import { Box, Pressable } from '#/ui/kit/Box'
import { Divider } from '#/ui/kit/Divider'
import { Text } from '#/ui/kit/Text'
import { useBusy } from '#/ui/kit/useBusy'
import { newDesignColors } from '#/ui/theme/palettes'

import { ConnectionRequests } from './ConnectionRequests'
import { NotificationCard } from './NotificationCard'
import { markRead, navigateToScreen, updateList } from './notificationController'

const isRequest = ({ messageType }: NotificationItem) => messageType === 'ConnectRequest'

function openNotification(item: NotificationItem) {
  // Marking isn't waited for, so the target screen opens without delay. A status other than 0
  // sends nothing.
  if (item.readUnreadStatus === 0) void markRead(item)
  navigateToScreen({ item })
}

/** What has happened around the user and in his matches. */
export default function NotificationScreen() {
  const { t } = useTranslation()
  const isGuest = useSelector(getSkipLogin)
  // An empty question once there are login details; without them their own falsy value is passed
  // on in its place.
  const asked = useSelector(getUserLoginDetails) && {}
  const lists = useAnswer(getNotificationListThunk, asked)
  const count = useAnswer(getNotificationsCountThunk, asked)
  // The tab in view, kept so that the menu knows which list to change. The values must equal the
  // tab keys below, as the key from Tabs is cast without a check, and the first value must name
  // the tab that opens first.
  const [openList, setOpenList] = useState<'socialList' | 'matchList'>('socialList')
  const [isMenuOpen, setIsMenuOpen] = useState(false)
  const { isBusy, run } = useBusy()

  const navigation = useNavigation<HeaderNavigation>()
  // The More button is in the navigation header, outside this component, so its handler is handed
  // over through the screen's options once mounted.
  useEffect(() => navigation.setOptions({ onPressMore: () => setIsMenuOpen(true) }), [navigation])
  // Returns a press handler for the action. The menu closes before the work starts, so the loader
  // isn't covered by it, and openList names the list that was in view at the press.
  const choose = (action: 'read' | 'clear') => () => {
    setIsMenuOpen(false)
    void run(() => updateList(action, openList))
  }

  // The service adds new ones at the end.
  const social = lists.data?.socialList?.toReversed() ?? []
  // The list is already turned round here, so the few requests that show before unfolding are the
  // newest.
  const requests = social.filter(isRequest)
  // Builds the content of either tab; a guest gets the login prompt in both. It is called as a
  // plain function and not used as a component, since a component defined in here would be a new
  // type on each render and lose its state and scroll position.
  const page = (items: NotificationItem[], emptyText: string, header?: ReactElement) =>
    isGuest ? (
      <SkipLoginComponent />
    ) : (
      <TabList
        data={items}
        keyOf={({ notificationId }) => notificationId}
        renderRow={(item) => (
          <Box style={cardStyle}>
            <NotificationCard item={item} onPress={() => openNotification(item)} />
          </Box>
        )}
        header={header}
        empty={<NothingThere answer={lists} text={emptyText} />}
        onRefresh={() => Promise.all([lists.reload(), count.reload()])}
      />
    )
  // The heading for the general notifications stays also when there are no requests above it.
  const socialHeader = (
    <>
      {requests.length > 0 && <ConnectionRequests requests={requests} onPress={openNotification} />}
      <Text variant="semiBoldText15Black" mx={13} my={10}>
        {t('GENERAL')}
      </Text>
    </>
  )
  // Requests are taken out of the rows here because the header shows them already.
  return (
    <>
      <Tabs
        tabType="boxed"
        onChangeTab={(key) => setOpenList(key as typeof openList)}
        tabsContainerStyle={{ padding: 13 }}
        data={[
          {
            key: 'socialList',
            title: t('SOCIAL'),
            children: page(
              social.filter((item) => !isRequest(item)),
              t('NOTIFICATIONS_SOCIAL_EMPTY'),
              socialHeader,
            ),
          },
          {
            key: 'matchList',
            title: t('MATCHES'),
            children: page(lists.data?.matchList?.toReversed() ?? [], t('NOTIFICATIONS_MATCHES_EMPTY')),
          },
        ]}
      />
      <AdBanner adUnitId={stickyFooterAdUnitId.id} style={{ backgroundColor: newDesignColors.white }} />
      {isBusy && <BgLoader />}

      <ModalComponent
        showModal={isMenuOpen}
        label="More"
        onClose={() => setIsMenuOpen(false)}
        disableFooter
        hideCloseIcon
      >
        <Pressable onPress={choose('read')} py={14}>
          <Text variant="mediumText14Black">{t('READ_ALL')}</Text>
        </Pressable>
        <Divider />
        <Pressable onPress={choose('clear')} py={14}>
          <Text variant="mediumText14Black">{t('CLEAR_ALL')}</Text>
        </Pressable>
      </ModalComponent>
    </>
  )
}
