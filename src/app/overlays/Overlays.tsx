import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useSelector } from 'react-redux'

import { BgLoader } from '#/ui/controls/placeholders/BgLoader'
import { Box } from '#/ui/kit/Box'
import { later } from '#/ui/later'

import type { RootState } from '../store'
import { ErrorComponent } from './ErrorComponent'
import { ForceUpdateModal } from './ForceUpdateModal'
import { LanguageModal } from './LanguageModal'
import { MultiSportSupport } from './MultiSportSupport'
import { NoInternetModal } from './NoInternetModal'
import { SessionExpirationComponent } from './SessionExpirationComponent'

const ScoreboardDialogs = later(
  async () => (await import('#/screens/scoring/actions/ScoreboardDialogs')).ScoreboardDialogs,
  () => null,
)

/** The link to a scoreboard waits for the scorer. It may do so on several screens. */
const isScoreboardWaiting = ({ bluetooth, blutoothError }: RootState) =>
  bluetooth.showDevicesModal || blutoothError.show

/** Whoever doesn't want to wait for a page leaves by its header, or by the tabs. */
const [HEADER, TABS] = [60, 66]

/** What may appear over any screen. Each shows itself when the store asks for it. */
export function Overlays() {
  const isBusy = useSelector((state: RootState) => state.loader.loading)
  const { top, bottom } = useSafeAreaInsets()
  const isLinking = useSelector(isScoreboardWaiting)
  return (
    <>
      <ErrorComponent />
      {isBusy && (
        <Box style={{ position: 'absolute', left: 0, right: 0, top: top + HEADER, bottom: bottom + TABS }}>
          <BgLoader isInPlace />
        </Box>
      )}
      <NoInternetModal />
      <ForceUpdateModal />
      <SessionExpirationComponent />
      <MultiSportSupport />
      <LanguageModal />
      {isLinking && <ScoreboardDialogs />}
    </>
  )
}
