import type { NativeStackHeaderProps, NativeStackNavigationOptions } from '@react-navigation/native-stack'
import type { ReactNode } from 'react'

import { useTranslation, type TextKey, type Translate } from '#/i18n'
import { ChatConversationHeader } from '#/screens/chat/ChatConversationHeader'
import { HeaderComponent } from '#/ui/controls/headers/HeaderComponent'
import { HeaderComponentV1, type HeaderComponentV1Props } from '#/ui/controls/headers/HeaderComponentV1'
import { SecondaryHeaderComponent } from '#/ui/controls/headers/SecondaryHeaderComponent'

import { closeRoute } from './navigate'
import type { RootRoute, RootRoutes } from './routes'

/** What a screen may set for its own header, besides the stack's own options: see `HeaderNavigation`. */
interface ScreenHeaderOptions {
  title?: string
  onPressShare?: () => void
  onPressMore?: () => void
  /** Ends what the screen has begun to pick. */
  onPressCancel?: () => void
  onPressRefresh?: () => void
  isReloading?: boolean
  headerRight?: () => ReactNode
}

/** The same for the tab of the conversations. */
export interface ChatTabOptions {
  /** Takes the place of the top bar while a conversation is picked. */
  selectionHeader?: () => ReactNode
}

/** What `useNavigation` gives to a screen that sets them. */
export interface HeaderNavigation<Options = ScreenHeaderOptions> {
  setOptions: (options: Options) => void
}

/** What a header is made from when it is drawn, so that titles follow the language, the params and the screen. */
export interface HeaderContext<Route extends RootRoute> {
  params: Partial<NonNullable<RootRoutes[Route]>>
  options: ScreenHeaderOptions
  /** Closes the header's screen, once: while it slides out it still takes presses. */
  close: () => void
  t: Translate
}

type Title<Route extends RootRoute> = TextKey | ((context: HeaderContext<Route>) => string | undefined)
type Header = NonNullable<NativeStackNavigationOptions['header']>

function useHeaderContext<Route extends RootRoute>({ route, options }: NativeStackHeaderProps): HeaderContext<Route> {
  const { t } = useTranslation()
  return {
    params: (route.params ?? {}) as never,
    options: options as ScreenHeaderOptions,
    close: () => closeRoute(route.key),
    t,
  }
}

const titleText = <Route extends RootRoute>(title: Title<Route>, context: HeaderContext<Route>) =>
  typeof title === 'function' ? title(context) : context.t(title)

/** Makes a header out of a component that reads the context while it draws. */
function header<Route extends RootRoute>(draw: (context: HeaderContext<Route>) => ReactNode): Header {
  const RouteHeader = (props: NativeStackHeaderProps) => draw(useHeaderContext<Route>(props))
  return function renderHeader(props) {
    return <RouteHeader {...props} />
  }
}

/** The bar with a back arrow, a title and the online badge; `more` adds buttons, which take the badge's place. */
export const main = <Route extends RootRoute>(
  title: Title<Route>,
  more?: (context: HeaderContext<Route>) => Partial<HeaderComponentV1Props>,
) => header<Route>((context) => <HeaderComponentV1 title={titleText(title, context)} {...more?.(context)} />)

/** The same bar without the badge. */
export const quiet = <Route extends RootRoute>(
  title: Title<Route> = () => '',
  more?: (context: HeaderContext<Route>) => Partial<HeaderComponentV1Props>,
) => main<Route>(title, (context) => ({ disableOnlineButton: true, ...more?.(context) }))

/** A title on the left and a close icon. */
export const secondary = <Route extends RootRoute>(
  title: Title<Route>,
  onClick?: (params: HeaderContext<Route>['params']) => void,
) =>
  header<Route>((context) => (
    <SecondaryHeaderComponent
      title={titleText(title, context) ?? ''}
      onClick={onClick ? () => onClick(context.params) : context.close}
    />
  ))

/** The bar of a conversation, and of the pictures in it, which cover its options. */
export const ofConversation = header<'ConversationScreen' | 'ImagePreviewScreen'>(({ params, options }) => (
  <ChatConversationHeader
    conversation={params.conversation!}
    onPressMore={options.onPressMore}
    onPressCancel={options.onPressCancel}
  />
))

/** The older bar of two scoring screens. */
export const plain = <Route extends RootRoute>(title: Title<Route>) =>
  header<Route>((context) => <HeaderComponent title={titleText(title, context)} />)
