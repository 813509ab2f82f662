import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native'
import { useEffect } from 'react'
import { ScrollView } from 'react-native'

import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import type { RootRoutes } from '#/navigation/routes'
import { SubmitButton } from '#/ui/controls/buttons/SubmitButton'
import { HStack } from '#/ui/kit/Box'

import { FixtureTeams } from './FixtureTeams'
import { FixtureFact, FixtureFacts } from './preview/FixtureFacts'

/** A fixture in short, before its match is created. */
export default function CreateMatchInfoScreen() {
  const { t } = useTranslation()
  const { setOptions } = useNavigation()
  const { fixture } = useRoute<RouteProp<RootRoutes, 'CreateMatchInfo'>>().params
  useEffect(() => setOptions({ title: t('CREATE_MATCH') }), [setOptions, t])
  return (
    <ScrollView contentContainerStyle={{ gap: 16, padding: 13 }}>
      <FixtureTeams fixture={fixture} />
      <FixtureFacts fixture={fixture} />
      <FixtureFact label={t('FIXTURE_ID')} value={String(fixture.fixtureId)} />
      <HStack>
        <SubmitButton title={t('CONTINUE')} onPress={() => openScreen('matchPreviewScreen', { fixture })} />
      </HStack>
    </ScrollView>
  )
}
