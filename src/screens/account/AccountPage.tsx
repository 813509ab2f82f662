/*
 * Lays out a signed-out screen as one scrolling column: the logo, the title, then whatever
 * children the caller passes. Taps count as handled inside the scroll view, so a button pressed
 * while the keyboard is open gets that first press.
 */
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet } from 'react-native'

import { Logo } from '#/ui/controls/cards/Logo'
import { AboveKeyboard } from '#/ui/kit/AboveKeyboard'
import { Box } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

/** The frame of the screens before there is a login. */
export const AccountPage = ({ title, children }: { title: string; children: ReactNode }) => (
  <AboveKeyboard style={styles.screen}>
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      <Box style={styles.logo}>
        <Logo size={96} />
      </Box>
      <Text variant="semiBoldText22Black">{title}</Text>
      {children}
    </ScrollView>
  </AboveKeyboard>
)

/**
 * flexGrow lets short content fill the height, which gives justifyContent room to centre it;
 * longer content still scrolls.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: newDesignColors.white },
  content: { flexGrow: 1, justifyContent: 'center', gap: 18, padding: 24 },
  logo: { alignItems: 'center' },
})
