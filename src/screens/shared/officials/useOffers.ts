import { useState } from 'react'

import type { UmpireSource } from '#/api/fixtures'
import type { SeriesIds } from '#/api/ids'
import { findTeamPlayers, findUmpires, nobody, type Offer } from '#/screens/shared/officials/umpireSearch'
import type { SelectOption } from '#/ui/controls/dialogs/SelectModalComponent'

/**
 * Whom the fields of a match's officials offer, each under a name of its own that stays while others come and go. Late
 * answers for another text or team are dropped.
 */
export function useOffers(place: SeriesIds, source: UmpireSource, atFirst: Record<string, Offer> = {}) {
  const [offers, setOffers] = useState(atFirst)
  const change = (key: string, changed: (offer: Offer) => Offer) =>
    setOffers((all) => ({ ...all, [key]: changed(all[key] ?? nobody) }))

  return {
    offers,
    setOffers,
    async search(key: string, typed: string) {
      change(key, (offer) => ({ ...offer, typed }))
      const found = await findUmpires(place, source, typed)
      if (found) change(key, (offer) => (offer.typed === typed ? { ...offer, source, found } : offer))
    },
    /**
     * Takes a suggestion, or none, and looks up whom a team can send. Says who he is and whom he was found among.
     */
    choose(key: string, id: SelectOption['id']) {
      const { found, source: foundAmong } = offers[key] ?? nobody
      const isTeam = Boolean(id) && foundAmong === 'Team'
      change(key, (offer) => ({ ...offer, teamId: isTeam ? id : undefined, teamPlayers: undefined }))
      if (isTeam) {
        void findTeamPlayers(place, id).then((teamPlayers) =>
          change(key, (offer) => (offer.teamId === id ? { ...offer, teamPlayers } : offer)),
        )
      }
      return { chosen: found.find((option) => option.id === id), foundAmong }
    },
  }
}
