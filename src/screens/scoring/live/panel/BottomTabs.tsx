/*
 * Draws a row of buttons from a fixed table. A press first logs the action where the entry names
 * one, then calls the entry's opener with the current match session. The row keeps no state of its
 * own: the session comes from a hook, and the table alone decides labels, icons, order and
 * destinations, so a further tab needs only a further entry.
 */
import { memo } from 'react'

import { QXSupportUser } from '#/core/settings'
import { useMatchSession } from '#/core/state/gl'
import { COMMENT, EDIT, SCORE_CARD, SETTINGS, SUPPORT } from '#/core/strings'
import { openScreen } from '#/navigation/navigate'
import { ACTION_LOGS, addActionsBeforeBallSave, type MatchSession } from '#/scoring/engine'
import { openConversation } from '#/screens/chat/openConversation'
import type { IconName } from '#/ui/icons/icons'
import { HStack, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { useIsSmallPhone } from '../useIsSmallPhone'
import { openScorecard } from '../openScorecard'

interface Tab {
  label: string
  icon: IconName
  open: (session: MatchSession) => void
  /** What the action log says of it. */
  log?: string
}

/**
 * The label doubles as the React key of the button, so no two entries may share one. The scorecard
 * has no log text, so a press on it adds nothing to the action log here.
 */
const tabs: Tab[] = [
  { label: COMMENT, icon: 'chat', log: ACTION_LOGS.COMMENT_BUTTON, open: ({ ids }) => openScreen('ADD COMMENT', ids) },
  { label: SCORE_CARD, icon: 'book', open: openScorecard },
  {
    label: EDIT,
    icon: 'document',
    log: ACTION_LOGS.EDIT_BALLS_OPENED,
    open: ({ ids }) => openScreen('EditBallsScreenV1', ids),
  },
  {
    label: SETTINGS,
    icon: 'settings',
    log: ACTION_LOGS.SETTINGS_SCREEN,
    open: ({ ids }) => openScreen('Actions', ids),
  },
  { label: SUPPORT, icon: 'info', log: ACTION_LOGS.SUPPORT_BUTTON, open: () => openConversation(QXSupportUser) },
]

/** What the scorer needs besides the keys. They show nothing of the match, so a ball needn't draw them again. */
export const BottomTabs = memo(function BottomTabs() {
  // Without props, memo stops every redraw that comes from the parent; only a change reported by
  // one of these two hooks draws the row again.
  const session = useMatchSession()
  const isSmallPhone = useIsSmallPhone()
  const press = ({ log, open }: Tab) => {
    if (log) addActionsBeforeBallSave(session, log)
    open(session)
  }
  return (
    <HStack style={{ borderTopWidth: 1, borderColor: newDesignColors.borderColor }}>
      {tabs.map((tab) => (
        <Pressable
          key={tab.label}
          onPress={() => press(tab)}
          h={isSmallPhone ? 44 : 50}
          style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}
        >
          <Icon name={tab.icon} size={20} />
          <Text variant="mediumText10Primary" isTruncated>
            {tab.label}
          </Text>
        </Pressable>
      ))}
    </HStack>
  )
})
