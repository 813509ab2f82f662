/*
 * Opens `liveScoringScreen` for scoring or streaming by way of `withAccount`, unless an edition
 * sends streaming to another app.
 */
import { redirectToOrvelloApp } from '#/core/deviceActions'
import { withAccount } from '#/core/session/guestMode'
import { EditionSettings, isEdition } from '#/core/settings'

import { openScreen } from './navigate'

export const openScoring = () => withAccount(() => openScreen('liveScoringScreen', { type: 'scoring' }))

/** Editions leave streaming to the main app, guests included. */
export function openStreaming() {
  // Both conditions must hold; this path skips `withAccount`, so guests can take it.
  if (EditionSettings.redirectToOrvello && isEdition()) void redirectToOrvelloApp()
  else withAccount(() => openScreen('liveScoringScreen', { type: 'streaming' }))
}
