/*
 * Fills the drawer that MyDrawer hosts: a header with avatar and name above a scrolling list of
 * rows from `drawerMenu`. The stored login details shape the header, while the skip-login flag is
 * what the rows are built from. `close` is handed in by MyDrawer and is called by the rows, the
 * close button and the way to the profile; a tap on the header without login details calls
 * forgetSession instead.
 */
import { useDrawerStatus } from '@react-navigation/drawer'
import { Fragment } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useSelector } from 'react-redux'

import { fullName } from '#/core/format'
import { forgetSession } from '#/core/session/loginRecord'
import { getSkipLogin, getUserLoginDetails } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import { userProfileNavigationHandler } from '#/screens/shared/openUserProfile'
import { Avatar } from '#/ui/controls/cards/Avatar'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Icon, IconButton } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { useLayer } from '#/ui/kit/useLayer'
import { newDesignColors } from '#/ui/theme/palettes'

import { drawerMenu } from './drawerMenu'
import { isPartner, PartnerLogo } from './PartnerLogo'

/** The side menu: who is signed in, and the app's main destinations. */
export function DrawerContent({ close }: { close: () => void }) {
  const { t } = useTranslation()
  const { top } = useSafeAreaInsets()
  const isOpen = useDrawerStatus() === 'open'
  // The drawer's content stays mounted while it is shut, so the layer has to be told whether the
  // menu is open now.
  const layer = useLayer(close, isOpen)
  const isGuest = Boolean(useSelector(getSkipLogin))
  const user = useSelector(getUserLoginDetails)
  const name = user ? fullName({ firstName: user.fName, lastName: user.lName }) : t('GUEST')

  // Without login details this returns after forgetSession and doesn't call `close`. With them,
  // the menu closes once the profile handler has finished, not at the moment of the tap.
  const openProfile = async () => {
    if (!user) return forgetSession()
    await userProfileNavigationHandler({ id: user.userId })
    close()
  }

  // Spreading `false` adds no props, so the menu has the dialog's role and label only while it is
  // open. An icon name that belongs to a partner is drawn as that partner's initial, 'quillon' as
  // a "Q" for instance; other names go to Icon. Titles serve as keys and so must differ.
  return (
    <Box {...layer} {...(isOpen && dialog)} style={[styles.menu, { paddingTop: top }]}>
      <HStack style={styles.header}>
        <Avatar size={30} title={name} logoFilePath={user?.profileImage} />
        <Pressable onPress={openProfile} style={styles.name}>
          <HtmlEntitiesText text={name} variant="semiBoldText15Black" numberOfLines={1} />
          <Text variant="semiBoldText9Primary">{t(user ? 'VIEW_PROFILE' : 'LOGIN')}</Text>
        </Pressable>
        <IconButton name="close" label={t('CLOSE')} onPress={close} />
      </HStack>
      <Box style={styles.divider} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.rows}>
        {drawerMenu(isGuest).map(({ title, icon, open }, index) => (
          <Fragment key={title}>
            {index > 0 && <Box style={styles.divider} />}
            <Pressable
              ignoresBounces
              style={styles.row}
              onPress={() => {
                // The row acts first and closes afterwards, the reverse of the order in
                // CentreSheet.
                open()
                close()
              }}
            >
              {isPartner(icon) ? <PartnerLogo partner={icon} isSmall /> : <Icon name={icon} />}
              <Text variant="mediumText13Grey1" style={styles.title}>
                {t(title)}
              </Text>
              <Icon name="chevronRight" size={16} color={newDesignColors.grey1} />
            </Pressable>
          </Fragment>
        ))}
      </ScrollView>
    </Box>
  )
}

/**
 * `as const` keeps the role as the literal 'dialog'; widened to a string it would no longer fit
 * the role prop.
 */
const dialog = { role: 'dialog', accessibilityLabel: 'Menu' } as const

const styles = StyleSheet.create({
  menu: { flex: 1, backgroundColor: newDesignColors.white },
  header: { alignItems: 'center', gap: 12, padding: 16 },
  name: { flex: 1 },
  rows: { paddingBottom: 24 },
  divider: { height: 1, backgroundColor: newDesignColors.borderColor },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, minHeight: 50, paddingHorizontal: 16 },
  title: { flex: 1 },
})
