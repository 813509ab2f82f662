/*
 * Shows a translated notice, with a back button where a stack can go back.
 */
import { useNavigation } from '@react-navigation/native'

import { useTranslation } from '#/i18n'
import { PrimaryButton } from '#/ui/controls/buttons/PrimaryButton'
import { EmptyDataComponent } from '#/ui/controls/placeholders/EmptyDataComponent'
import { Box } from '#/ui/kit/Box'

/** Stands in for a screen that isn't built yet. */
export function StubScreen() {
  const { t } = useTranslation()
  const navigation = useNavigation()
  // A tab can also report that it can go back, through its history or its parent, so the
  // navigator's type is checked as well.
  const isInStack = navigation.getState()?.type === 'stack'

  return (
    <Box style={{ flex: 1 }}>
      <EmptyDataComponent title={t('NOT_AVAILABLE')} />
      {isInStack && navigation.canGoBack() && (
        <PrimaryButton title={t('BACK')} onPress={navigation.goBack} pressableStyle={{ margin: 40 }} />
      )}
    </Box>
  )
}
