/*
 * Draws the top of a profile and decides from the claim status what stands below the name. A
 * verified user gets counts and relations, an unclaimed player gets a link to claim him, and a
 * pending claim gets a line of text. The loaded data and the functions reload and run come from
 * the page and are passed on, so that work started in the header covers the whole page. On the
 * user's own profile the picture is also copied into the login record.
 */
import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'

import { isSameId } from '#/api/ids'
import { getMyClubsThunk } from '#/api/leagues'
import { claimYourProfileThunk, type UserDetails, type UserSocialDetails } from '#/api/people'
import { getStatsThunk } from '#/api/statistics'
import { renew } from '#/core/answers/change'
import { decodeEntities } from '#/core/decodeEntities'
import { fullName } from '#/core/format'
import { isDone } from '#/core/rest/judge'
import { changeLoginDetails } from '#/core/session/loginRecord'
import { getOwnUserId, getSkipLogin } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import type { ProfileIds } from '#/navigation/routes'
import { DetailsHeader } from '#/screens/shared/DetailsHeader'
import { ProfileLockedNotice } from '#/screens/shared/ProfileLockedNotice'
import { told } from '#/ui/controls/dialogs/told'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { useBusy } from '#/ui/kit/useBusy'

import { OwnProfileMenu } from './OwnProfileMenu'
import { Relations } from './Relations'

/**
 * Shared with the own-profile menu and the relations, which take their props from here.
 */
export interface ProfileHeaderProps {
  ids: ProfileIds
  user: UserDetails
  /**
   * Undefined until there is an answer. The relations then show 0 for both counts, and a press on
   * follow loads the profile again first.
   */
  social?: UserSocialDetails
  /** Loads the profile again. */
  reload: () => Promise<unknown>
  /** Does something while the page is blurred, or hidden. */
  run: (work: () => Promise<unknown>, options?: { hidesPage?: boolean }) => void
  /** Told while a picture is being changed. */
  setIsSaving: (isSaving: boolean) => void
}

/** The top of a profile: pictures, name, and what the signed-in user and this one are to each other. */
export function ProfileHeader(props: ProfileHeaderProps) {
  const { ids, user, run, setIsSaving } = props
  const { t } = useTranslation()
  const isGuest = Boolean(useSelector(getSkipLogin))
  // Decides about the menu, the edit flag and the copying of the picture below, and is handed on
  // to Relations.
  const isOwn = isSameId(useSelector(getOwnUserId), user.userId)
  // The default stands in for undefined only; a null from the service would pass through as it is.
  const { claimStatus, profileImagePath = '' } = user
  const name = fullName(user)
  // Without the check for isOwn, visiting somebody would put his picture into the login record of
  // the user. The dependencies are plain values, so a reload that brings the same path doesn't
  // write again.
  useEffect(() => {
    // It may have been changed on another device.
    if (isOwn) changeLoginDetails({ profileImage: profileImagePath })
  }, [isOwn, profileImagePath])
  // The three status checks exclude each other, and any other status shows nothing below the name.
  // A guest still sees the counts of a verified user, but neither the claim link nor the pending
  // line.
  return (
    <Box pb={10} style={{ gap: 12 }}>
      <DetailsHeader
        type="player"
        {...ids}
        title={name}
        logoFilePath={profileImagePath}
        backGroundImagePath={user.backGroundImagePath}
        renderEditFlag={isOwn && !user.playerProfileLocked}
        getLoading={setIsSaving}
      />
      <ProfileLockedNotice user={user} />
      <HStack style={styles.name}>
        <HtmlEntitiesText text={name} variant="semiBoldText17Black" style={styles.centred} />
        {isOwn && <OwnProfileMenu run={run} />}
      </HStack>
      {claimStatus === 'Verified' && <Relations {...props} isOwn={isOwn} isGuest={isGuest} />}
      {claimStatus === 'unClaimedProfile' && !isGuest && <Claim {...props} />}
      {claimStatus === 'pendingClaim' && !isGuest && (
        <Text variant="regularText12DotColor" style={styles.line}>
          {t('PROFILE_CLAIM_APPROVAL')}
        </Text>
      )}
    </Box>
  )
}

/** Leagues write down players who have no account yet. One of them may be the user. */
function Claim({ ids, user }: ProfileHeaderProps) {
  const { t } = useTranslation()
  // This run comes from a useBusy of its own and not from the props, so the claim doesn't pass
  // through the page's run.
  const { run } = useBusy()
  // Waits for the outcome and stops unless it is done, so a refused claim renews nothing. After a
  // successful one both the statistics and the leagues are renewed, as they may have changed with
  // it. Neither renewal is awaited, so the claim counts as finished before they are.
  const claim = async () => {
    const change = claimYourProfileThunk({ claimed: user.userId, ids })
    if (!isDone(await told(decodeEntities(fullName(user)), change))) return
    void renew(getStatsThunk)
    void renew(getMyClubsThunk)
  }
  return (
    <Text variant="regularText12DotColor" style={styles.line}>
      {`${t('IS_THIS_YOU')} ? `}
      <Text variant="semiBoldText12Primary" accessibilityRole="link" onPress={() => run(claim)}>
        {t('CLAIM_PROFILE')}
      </Text>
    </Text>
  )
}

const styles = StyleSheet.create({
  name: { alignItems: 'center', justifyContent: 'center', gap: 8, paddingHorizontal: 20 },
  centred: { flexShrink: 1, textAlign: 'center' },
  line: { paddingHorizontal: 20, textAlign: 'center' },
})
