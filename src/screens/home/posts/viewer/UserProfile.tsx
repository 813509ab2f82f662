import { getProfileImageUrl } from '#/core/format'
import { Avatar } from '#/ui/controls/cards/Avatar'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { HStack } from '#/ui/kit/Box'

import type { Author } from '../author'

/** Who has written a post. */
export const UserProfile = ({ author: { name, picture }, color }: { author: Author; color?: string }) => (
  <HStack style={{ alignItems: 'center', gap: 10 }}>
    <Avatar size={35} logoFilePath={getProfileImageUrl(picture)} />
    <HtmlEntitiesText text={name} variant="semiBoldText13Black" color={color} style={{ flex: 1, minWidth: 0 }} />
  </HStack>
)
