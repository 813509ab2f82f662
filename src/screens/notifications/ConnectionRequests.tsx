/*
 * Lists connection requests in the order given, at first just a few, with a header that unfolds
 * and folds the rest. Each row is a notification card with two round buttons, to deny and to
 * accept. A press on the card goes to the caller, while the buttons send the answer through the
 * notification controller.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'

import type { NotificationItem } from '#/api/notifications'
import { useTranslation } from '#/i18n'
import { cardStyle } from '#/screens/shared/cardStyle'
import { LiveScoringSectionHeaderComponent } from '#/ui/controls/headers/LiveScoringSectionHeaderComponent'
import { Box, HStack } from '#/ui/kit/Box'
import { IconButton } from '#/ui/kit/Icon'
import { useBusy } from '#/ui/kit/useBusy'
import { newDesignColors } from '#/ui/theme/palettes'

import { NotificationCard } from './NotificationCard'
import { acceptRejectConnectionRequest } from './notificationController'

/** So many show before the user wants to see more. */
const firstFew = 2

interface ConnectionRequestsProps {
  requests: NotificationItem[]
  onPress: (item: NotificationItem) => void
}

/** Those who want to connect with the user. */
export function ConnectionRequests({ requests, onPress }: ConnectionRequestsProps) {
  const { t } = useTranslation()
  const [showsAll, setShowsAll] = useState(false)
  // The header's link is hidden when there is nothing more to unfold: two requests show without
  // it, and of three the first two show with it. Keys are notification ids, so a row keeps its
  // busy state when others leave the list.
  return (
    <>
      <LiveScoringSectionHeaderComponent
        title={t('CONNECTION_REQUESTS')}
        hideDivider
        hideViewMore={requests.length <= firstFew}
        isMoreClicked={showsAll}
        onPress={() => setShowsAll(!showsAll)}
      />
      {(showsAll ? requests : requests.slice(0, firstFew)).map((item) => (
        <Box key={item.notificationId} style={cardStyle}>
          <ConnectionRequest item={item} onPress={() => onPress(item)} />
        </Box>
      ))}
    </>
  )
}

function ConnectionRequest({ item, onPress }: { item: NotificationItem; onPress: () => void }) {
  const { t } = useTranslation()
  // Each row has its own busy state, so answering one request doesn't dim the buttons of another.
  const { isBusy, run } = useBusy()
  // Takes the status first and returns the press handler, so answer('DENY') in the markup sends
  // nothing until the button is pressed.
  const answer = (status: 'CONNECT' | 'DENY') => () => run(() => acceptRejectConnectionRequest(item, status))
  return (
    <NotificationCard item={item} onPress={onPress}>
      <HStack style={{ gap: 16, opacity: isBusy ? 0.4 : 1 }}>
        <Box style={[styles.circle, { borderColor: newDesignColors.red }]}>
          <IconButton
            name="close"
            label={t('DELETE_REQUEST')}
            size={16}
            color={newDesignColors.red}
            onPress={answer('DENY')}
          />
        </Box>
        <Box style={[styles.circle, { borderColor: newDesignColors.primaryColor }]}>
          <IconButton name="check" label={t('CONFIRM_REQUEST')} size={16} onPress={answer('CONNECT')} />
        </Box>
      </HStack>
    </NotificationCard>
  )
}

/**
 * The radius is half of the 28 points of width and height, which makes the box a circle.
 */
const styles = StyleSheet.create({
  circle: { width: 28, height: 28, borderRadius: 14, borderWidth: 1.5, alignItems: 'center', justifyContent: 'center' },
})
