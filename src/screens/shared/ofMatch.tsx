import { useRoute, type RouteProp } from '@react-navigation/native'
import type { ComponentType } from 'react'

import { MatchContext } from '#/core/state/gl'
import type { RootRoutes } from '#/navigation/routes'
import { openSession } from '#/scoring/engine'

/** A screen of a match that is scored. Its params say of which, and all that it shows and does is that match's. */
export const ofMatch = (Screen: ComponentType) =>
  function ScreenOfMatch() {
    const { clubId, matchId } = useRoute<RouteProp<RootRoutes, 'ScoringScreen'>>().params
    return (
      <MatchContext value={openSession({ clubId, matchId })}>
        <Screen />
      </MatchContext>
    )
  }
