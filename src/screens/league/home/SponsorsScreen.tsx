/*
 * Takes the club id from the route's params, asks for that club's sponsors and hands the rows to
 * `Sponsors` inside a scroll view.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'
import { ScrollView } from 'react-native'

import { getSponsorThunk } from '#/api/leagues'
import { useAnswer } from '#/core/answers/useAnswer'
import { useTranslation } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { newDesignColors } from '#/ui/theme/palettes'

import { Sponsors } from './Sponsors'

/** All sponsors of a league. */
export default function SponsorsScreen() {
  const { t } = useTranslation()
  const { clubId } = useRoute<RouteProp<RootRoutes, 'Sponsors'>>().params
  const answer = useAnswer(getSponsorThunk, { clubId })
  // `!length` holds for missing data and for an empty array alike, so below this line
  // `answer.data` has at least one row.
  if (!answer.data?.length) return <NothingThere answer={answer} text={t('NO_DATA_FOUND')} />
  return (
    <ScrollView style={{ backgroundColor: newDesignColors.backgroundColor }} contentContainerStyle={{ padding: 13 }}>
      <Sponsors sponsors={answer.data} />
    </ScrollView>
  )
}
