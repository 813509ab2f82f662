import { openStreamThunk } from '#/api/streams'
import { events, report } from '#/core/analytics'
import { OVERLAY_BASE_URL } from '#/core/settings'
import { showError } from '#/core/state/showError'
import { storeValueForKey } from '#/core/storage'
import { SOMETHING_WRONG } from '#/core/strings'
import { t } from '#/i18n'
import { streamer } from '#/platform/streamer'
import { removeRTMPPrefix, type FixtureDetails } from '#/scoring/engine'

import type { SectionKey } from '../hub/schedules'

/** A fixture of the streaming hub, with the section that lists it. */
export interface StreamedFixture {
  fixture: FixtureDetails
  section: SectionKey
}

/** A name may hold anything; the name of a file may not. */
const fileName = (text: string) => text.replace(/[/\\\p{Cc}]/gu, '-')

/** The file in which the phone keeps a stream, named for the two teams. */
export function recordingName({ teamOneName, teamTwoName, clubId, fixtureId }: Partial<FixtureDetails>, time: number) {
  const teams = teamOneName && teamTwoName && `${teamOneName.replace(' ', '-')}-${teamTwoName.replace(' ', '-')}`
  return `${fileName(teams || `${clubId}_${fixtureId}`)}_${time}.mp4`
}

/** What the scorer reads when the service opens no stream: its own words, unless they are a programmer's. */
export function streamFailure(message = '') {
  if (!/error|exception/i.test(message)) return message
  const [id, ...rest] = message.split(',')
  return SOMETHING_WRONG + (message.includes('Error ID') && rest.length ? id : '')
}

/** Films the match with this phone, and records it when it is given a name. */
export async function streamFromPhone({ fixture, section }: StreamedFixture, recording?: string) {
  // The service would open a stream that shows nothing.
  if (!streamer.canFilm) {
    showError(t('NOT_AVAILABLE'), t('OOPS'))
    return 'refused'
  }
  const access = await streamer.askPermissions()
  if (access !== 'granted') return access

  const isContinued = section !== 'UPCOMING_GAMES'
  report(isContinued ? events.resumeMobileStreaming : events.startMobileStreaming)
  const reply = await openStreamThunk({ fixture, isContinued })
  if (reply?.responseState) {
    report(isContinued ? events.mobileEventCreateSuccessful : events.mobileLinkedEventCreateSuccessful)
  } else {
    report(isContinued ? events.mobileEventCreateUnsuccessful : events.mobileLinkedEventCreateUnsuccessful)
    if (reply?.errorMessage) {
      showError(streamFailure(reply.errorMessage), t('OOPS'))
    }
  }
  if (reply?.data) {
    const { streamKey, feedUrl, server, youtubePublicUrl, fixtureId, clubId } = reply.data
    streamer.start({
      streamKey,
      server: removeRTMPPrefix(feedUrl ?? server) ?? '',
      overlayUrl: `${OVERLAY_BASE_URL}?fixtureId=${fixtureId}&clubId=${clubId}`,
      publicUrl: youtubePublicUrl,
      recordingName: recording,
    })
  }
  return access
}

/** Lets a streaming device film the match. It streams by itself from then on. */
export async function linkStreamingDevice({ fixture, section }: StreamedFixture, deviceId: string) {
  storeValueForKey('deviceId', deviceId)
  const isContinued = section === 'PICK_FROM_WHERE_YOU_LEFT'
  const reply = await openStreamThunk({ fixture, isContinued, deviceId })
  const [linked, failed] = isContinued
    ? [events.fxEventCreateSuccessful, events.fxEventCreateUnsuccessful]
    : [events.fxLinkedEventCreateSuccessful, events.fxLinkedEventCreateUnsuccessful]
  report(reply?.responseState ? linked : failed)
  return reply
}
