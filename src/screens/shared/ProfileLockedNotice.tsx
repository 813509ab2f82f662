import { decodeEntities } from '#/core/format'
import { PROFILE_LOCKED1, PROFILE_LOCKED2 } from '#/core/strings'
import type { UserDetails } from '#/screens/account/accountTypes'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

/** Says above a form why the user's name and picture can't be changed at the moment. */
export const ProfileLockedNotice = ({ user }: { user?: UserDetails }) =>
  user?.playerProfileLocked ? (
    <Text variant="mediumText12Black" px={13} pt={13} style={{ textAlign: 'center', lineHeight: 18 }}>
      {`${PROFILE_LOCKED1} `}
      <Text variant="mediumText12Black" color={newDesignColors.red}>
        {decodeEntities(user.seriesLocked)}
      </Text>
      {` ${PROFILE_LOCKED2}`}
    </Text>
  ) : null
