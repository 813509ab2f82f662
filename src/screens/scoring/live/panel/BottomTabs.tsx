import { memo } from 'react'

import { QXSupportUser } from '#/core/settings'
import { COMMENT, EDIT, SCORE_CARD, SETTINGS, SUPPORT } from '#/core/strings'
import { openScreen } from '#/navigation/navigate'
import { ACTION_LOGS, addActionsBeforeBallSave } from '#/scoring/engine'
import { openConversation } from '#/screens/chat/openConversation'
import type { IconName } from '#/ui/icons/icons'
import { HStack, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { useIsSmallPhone } from '../useIsSmallPhone'
import { openScorecard } from '../openScorecard'

/** Logs what the scorer opens, and opens it. */
const logged = (action: string, open: () => void) => () => {
  addActionsBeforeBallSave(action)
  open()
}

const tabs: { label: string; icon: IconName; onPress: () => void }[] = [
  { label: COMMENT, icon: 'chat', onPress: logged(ACTION_LOGS.COMMENT_BUTTON, () => openScreen('ADD COMMENT')) },
  { label: SCORE_CARD, icon: 'book', onPress: openScorecard },
  {
    label: EDIT,
    icon: 'document',
    onPress: logged(ACTION_LOGS.EDIT_BALLS_OPENED, () => openScreen('EditBallsScreenV1')),
  },
  { label: SETTINGS, icon: 'settings', onPress: logged(ACTION_LOGS.SETTINGS_SCREEN, () => openScreen('Actions')) },
  { label: SUPPORT, icon: 'info', onPress: logged(ACTION_LOGS.SUPPORT_BUTTON, () => openConversation(QXSupportUser)) },
]

/** What the scorer needs besides the keys. They show nothing of the match, so a ball needn't draw them again. */
export const BottomTabs = memo(function BottomTabs() {
  const isSmallPhone = useIsSmallPhone()
  return (
    <HStack style={{ borderTopWidth: 1, borderColor: newDesignColors.borderColor }}>
      {tabs.map(({ label, icon, onPress }) => (
        <Pressable
          key={label}
          onPress={onPress}
          h={isSmallPhone ? 44 : 50}
          style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}
        >
          <Icon name={icon} size={20} />
          <Text variant="mediumText10Primary" isTruncated>
            {label}
          </Text>
        </Pressable>
      ))}
    </HStack>
  )
})
