import { readFileSync } from 'node:fs'
import { setTimeout as sleep } from 'node:timers/promises'
import { createContext, runInContext } from 'node:vm'

import { ensureInstalled, ensureKeys, expoEnvironment, run } from './prepare.mjs'

/**
 * Starts the Android bundle as a phone would, waits for the screens that it draws and loads all others, so that CI sees
 * when the bundle lacks something. Stand-ins take the place of the native modules; only those are described here whose
 * answers the way to the first screens depends on.
 */
const bundleFile = 'dist/android.js'

/** A native module that nobody described: it has every property, takes every call and never answers one. */
const standIn = (known) =>
  new Proxy(
    Object.assign(function () {}, known),
    {
      get(own, name) {
        if (Object.hasOwn(own, name)) return own[name]
        if (name === Symbol.toPrimitive) return (type) => (type === 'string' ? '' : 0)
        if (name === Symbol.iterator) return () => [].values()
        // By such names packages know their own objects.
        return typeof name === 'symbol' || /^[_$]/.test(name) ? undefined : standIn()
      },
      apply: () => standIn(),
      construct: () => standIn(),
    },
  )

/** The modules of development builds, for which a release asks in vain. */
const missing = { EXDevLauncher: undefined, ExpoGo: undefined }

/** What a phone's engine has beside the language itself. */
const engine = {
  ...{ atob, btoa, TextEncoder, setTimeout, clearTimeout, setInterval, clearInterval },
  requestAnimationFrame: (draw) => setTimeout(() => draw(performance.now()), 16),
  cancelAnimationFrame: clearTimeout,
}

const screenSize = { width: 360, height: 800, scale: 2, fontScale: 1 }

const textsOf = ({ props, children }) => [props?.text, ...children.flatMap(textsOf)].filter(Boolean)

/** The native half of the renderer. Whenever something changes it gets the whole tree of views. */
const renderer = (showTexts) =>
  standIn({
    createNode: (_tag, _type, _root, props) => ({ props, children: [] }),
    cloneNodeWithNewChildren: ({ props }) => ({ props, children: [] }),
    cloneNodeWithNewProps: ({ props, children }, changed) => ({ props: { ...props, ...changed }, children }),
    cloneNodeWithNewChildrenAndProps: ({ props }, changed) => ({ props: { ...props, ...changed }, children: [] }),
    createChildSet: () => [],
    appendChild: (parent, child) => void parent.children.push(child),
    appendChildToSet: (views, view) => void views.push(view),
    completeRoot: (_root, views) => showTexts(views.flatMap(textsOf)),
  })

/** The base of all that the native side of Expo's modules hands out. */
class Native {
  addListener = () => ({ remove() {} })
}

/** Starts the app on a phone that has kept these values, and ends once all these texts stand on its screen. */
async function start(bundle, kept, texts) {
  const values = new Map(Object.entries(kept))
  const store = standIn({ getString: (key) => values.get(key), getAllKeys: () => [...values.keys()] })
  const stores = standIn({ createMMKV: ({ id }) => (id === 'orvello' ? store : standIn()) })
  const log = []
  let hasEnded = false
  let shown = []
  let registry

  const nativeModules = standIn({
    ...missing,
    DeviceInfo: { getConstants: () => ({ Dimensions: { window: screenSize, screen: screenSize } }) },
    ExceptionsManager: {
      reportException({ isFatal, extraData }) {
        log.push(extraData.rawStack)
        hasEnded ||= isFatal
      },
    },
    NativeMicrotasksCxx: { queueMicrotask },
    NativeReactNativeFeatureFlagsCxx: {},
    NativeRNFBTurboAnalytics: { logEvent: async () => {}, setUserId: async () => {} },
    NativeRNFBTurboApp: {
      getConstants: () => ({ NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: {} }] }),
    },
    NitroModules: {
      install() {
        phone.NitroModulesProxy = { createHybridObject: (name) => (name === 'MMKVFactory' ? stores : standIn()) }
      },
    },
    ReanimatedModule: { installTurboModule: () => (phone.__reanimatedModuleProxy = standIn()) },
    WorkletsModule: {
      // Animated values stay what they are at first.
      installTurboModule: () => (phone.__workletsModuleProxy = standIn({ synchronizableGetBlocking: () => false })),
    },
  })
  const phone = createContext({
    ...engine,
    RN$Bridgeless: true,
    RN$registerCallableModule: (name, get) => name === 'AppRegistry' && (registry = get),
    __turboModuleProxy: (name) => nativeModules[name],
    nativeModuleProxy: nativeModules,
    __nativeComponentRegistry__hasComponent: () => true,
    nativeFabricUIManager: renderer((drawn) => (shown = drawn)),
    nativeLoggingHook: (text) => log.push(text),
    expo: {
      ...{ EventEmitter: Native, NativeModule: Native, SharedObject: Native, SharedRef: Native },
      getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
      modules: standIn({
        ...missing,
        ExponentConstants: { manifest: {} },
        ExpoAsset: { downloadAsync: async (address) => address },
        ExpoFontLoader: { getLoadedFonts: () => [], loadAsync: async () => {} },
      }),
    },
  })
  phone.global = phone.window = phone
  // A phone's engine lacks this.
  runInContext('delete Array.prototype.toSorted', phone)
  runInContext(bundle, phone, bundleFile)
  registry().runApplication('main', { rootTag: 1, initialProps: {}, fabric: true })

  const isDrawn = () => texts.every((text) => shown.includes(text))
  for (let tries = 0; tries < 300 && !isDrawn() && !hasEnded; tries++) await sleep(200)
  // Push messages, analytics and the like start when the first screen stands.
  await sleep(2000)
  // The other screens load when they are opened. The substitute for this function can't be loaded before the function.
  void phone.structuredClone
  for (const [, id] of bundle.matchAll(/^\},(\d+),\[/gm)) phone.__r(Number(id))
  if (isDrawn() && !hasEnded) return console.log(`A phone draws ${texts.join(', ')}`)
  console.error(log.join('\n'))
  console.error(`The app ${hasEnded ? 'ends' : 'draws something else'} on a phone. It shows: ${shown.join(', ')}`)
  process.exit(1)
}

ensureInstalled()
await ensureKeys()
const output = `--minify false --bundle-output ${bundleFile}`
run(`npx expo export:embed --entry-file index.ts --platform android --dev false ${output}`, { env: expoEnvironment })
const bundle = readFileSync(bundleFile, 'utf8')
await start(bundle, {}, ['Welcome Back !', 'Login'])
await start(bundle, { auth: 'token', 'Login details': '{"userId":1}' }, ['My Games', 'Matches', 'Chat'])
process.exit()
