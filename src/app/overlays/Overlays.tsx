import { useSelector } from 'react-redux'

import { BgLoader } from '#/ui/controls/BgLoader'

import type { RootState } from '../store'
import { ErrorComponent } from './ErrorComponent'
import { ForceUpdateModal } from './ForceUpdateModal'
import { LanguageModal } from './LanguageModal'
import { MultiSportSupport } from './MultiSportSupport'
import { NoInternetModal } from './NoInternetModal'
import { SessionExpirationComponent } from './SessionExpirationComponent'

/** What may appear over any screen. Each shows itself when the store asks for it. */
const Overlays = () => {
  const isBusy = useSelector((state: RootState) => state.loader.loading)
  return (
    <>
      <ErrorComponent />
      {isBusy && <BgLoader />}
      <NoInternetModal />
      <ForceUpdateModal />
      <SessionExpirationComponent />
      <MultiSportSupport />
      <LanguageModal />
    </>
  )
}

export default Overlays
