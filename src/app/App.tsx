import { NavigationContainer } from '@react-navigation/native'
import { lazy, Suspense } from 'react'
import { I18nextProvider } from 'react-i18next'
import { useSelector } from 'react-redux'
import { SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context'

import { noInternetInitialValues, setNoInternetInfo } from '#/core/state/appSlices'
import { getNoInternetInfo, getSkipLogin } from '#/core/state/selectors'
import { dispatch } from '#/core/state/storeRef'
import { i18n, useTranslation } from '#/i18n'
import { deeplinkingConfig } from '#/navigation/deepLinks'
import { navigationRef } from '#/navigation/navigate'
import { BgLoader } from '#/ui/controls/BgLoader'
import { InfoModal } from '#/ui/controls/InfoModal'
import { LoaderComponent } from '#/ui/controls/LoaderComponent'
import { PortalHost } from '#/ui/kit/Portal'
import { ToastHost } from '#/ui/kit/toast'

import { ErrorComponent } from './overlays/ErrorComponent'
import { ForceUpdateModal } from './overlays/ForceUpdateModal'
import { LanguageModal } from './overlays/LanguageModal'
import { MultiSportSupport } from './overlays/MultiSportSupport'
import { SessionExpirationComponent } from './overlays/SessionExpirationComponent'
import { StatusbarComponent } from './overlays/StatusbarComponent'
import { useStartup } from './startup/useStartup'
import type { RootState } from './store'

const AppStack = lazy(() => import('#/navigation/AppStack'))
const AuthStack = lazy(() => import('#/navigation/AuthStack'))

function NoInternetModal() {
  const { t } = useTranslation()
  const { show, title, message } = useSelector(getNoInternetInfo)
  const close = () => dispatch(setNoInternetInfo(noInternetInitialValues))
  if (!show) return null
  return (
    <InfoModal
      showModal
      headerTitle={title}
      description={message}
      rightButtonTitle={t('OK')}
      onClickOk={close}
      onClose={close}
    />
  )
}

/** The login screens, or the app for whoever has signed in or looks around as a guest. */
function Stacks() {
  const isLoggedIn = useSelector((state: RootState) => Boolean(state.login.user || getSkipLogin(state)))
  return <Suspense fallback={<LoaderComponent />}>{isLoggedIn ? <AppStack /> : <AuthStack />}</Suspense>
}

const isLoading = (state: RootState) => state.loader.loading

export function App() {
  const isStarting = useStartup()
  const isBusy = useSelector(isLoading)

  return (
    <SafeAreaProvider>
      <StatusbarComponent />
      <I18nextProvider i18n={i18n}>
        <NavigationContainer linking={deeplinkingConfig} ref={navigationRef}>
          <SafeAreaView edges={['left', 'right', 'bottom']} style={{ flex: 1 }}>
            <ErrorComponent />
            {isStarting ? <LoaderComponent /> : <Stacks />}
            {isBusy && <BgLoader />}
            <NoInternetModal />
            <ForceUpdateModal />
            <SessionExpirationComponent />
            <MultiSportSupport />
            <LanguageModal />
            <PortalHost />
            <ToastHost />
          </SafeAreaView>
        </NavigationContainer>
      </I18nextProvider>
    </SafeAreaProvider>
  )
}
