import { useRoute, type RouteProp } from '@react-navigation/native'
import { useState } from 'react'
import { ScrollView } from 'react-native'

import { getMatchHeadersInfoThunk, getMatchInfoThunk } from '#/api/matches'
import { useAnswer } from '#/core/answers/useAnswer'
import { isDone, type Reply } from '#/core/rest/judge'
import { requestUrl } from '#/core/rest/requestUrl'
import { sendQuietly, tellAgain } from '#/core/rest/send'
import { useTranslation } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import { excuteFunction } from '#/scoring/engine'
import { MatchCard } from '#/screens/shared/MatchCard'
import { summaryOfHeaders } from '#/screens/shared/matchSummary'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { Dropdown } from '#/ui/controls/inputs/Dropdown'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { Box } from '#/ui/kit/Box'
import { newDesignColors } from '#/ui/theme/palettes'
import { toastRefusal } from '#/ui/controls/dialogs/told'

import { overlaySections } from './overlayViews'

/** The view that was chosen last for each match. */
const lastChosen = new Map<number, number>()

/** Whatever another choice has overtaken isn't told again: it would take the other's place. */
function showView(match: { clubId: number; matchId: number }, viewId: number) {
  lastChosen.set(match.matchId, viewId)
  return tellAgain(async (): Promise<Reply | undefined> => {
    if (lastChosen.get(match.matchId) !== viewId) return undefined
    return sendQuietly(requestUrl('/match/matchOverlayConfig', { ...match, viewId }))
  })
}

/** Chooses what the broadcast shows of a match. */
export default function OverlayControlsScreen() {
  const { t } = useTranslation()
  const match = useRoute<RouteProp<RootRoutes, 'Overlay Controls'>>().params
  const info = useAnswer(getMatchInfoThunk, match)
  const headers = useAnswer(getMatchHeadersInfoThunk, match)
  const card = headers.data && summaryOfHeaders(headers.data, info.data)
  const [selected, setSelected] = useState<number>()

  const choose = async (viewId: number) => {
    setSelected(viewId)
    const refuse = toastRefusal(t('OVERLAY_CONTROLS'))
    const reply = await showView(match, viewId)
    if (!reply && lastChosen.get(match.matchId) !== viewId) return
    const reason = typeof reply?.error === 'string' ? { errorMessage: reply.error } : reply
    if (isDone(reply)) ShowToast({ title: t('OVERLAY_CONTROLS_API_RESPONSE') })
    else refuse(reason)
  }
  if (info.isLoading || headers.isLoading) return <LoaderComponent />
  return (
    <Box bg={newDesignColors.backgroundColor} style={{ flex: 1 }}>
      {card && (
        <Box p={13}>
          <MatchCard match={card} />
        </Box>
      )}
      <ScrollView contentContainerStyle={{ gap: 10, padding: 13, paddingTop: card ? 0 : 13 }}>
        {overlaySections.map(({ title, views }) => (
          <Dropdown
            key={title}
            title={title}
            selectedItem={selected}
            data={views.map(([viewId, value]) => ({
              key: viewId,
              value,
              action: () => excuteFunction({ callback: () => void choose(viewId) }),
            }))}
          />
        ))}
      </ScrollView>
    </Box>
  )
}
