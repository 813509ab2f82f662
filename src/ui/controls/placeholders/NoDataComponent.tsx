import { useTranslation } from '#/i18n'

import { Text } from '../../kit/Text'

/** The line in a card that has nothing to show. */
export function NoDataComponent() {
  const { t } = useTranslation()
  return (
    <Text variant="mediumText12DotColor" py={15} style={{ textAlign: 'center' }}>
      {t('NO_DATA_FOUND')}
    </Text>
  )
}
