import { readFileSync } from 'node:fs'
import { setTimeout as sleep } from 'node:timers/promises'
import { createContext, runInContext } from 'node:vm'

import { layoutFaults } from './phoneLayout.mjs'
import { ensureInstalled, ensureKeys, expoEnvironment, load, run } from './prepare.mjs'

/**
 * Starts the Android bundle as a phone would, signs in at the local service and opens every screen, so that CI sees what
 * fails on phones alone. Stand-ins take the place of the native modules; only those are described here whose answers the
 * screens depend on.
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

/** A small phone. */
const screenSize = { width: 360, height: 640, scale: 2, fontScale: 1 }

const textsOf = ({ props, children }) => [props?.text, ...children.flatMap(textsOf)].filter(Boolean)

/** A native object answers that it has whatever it is asked for. */
const viewOf = (type, props, children = []) => new Proxy({ type, props: props ?? {}, children }, { has: () => true })

/** The native half of the renderer. Whenever something changes it gets the whole tree of views. */
const renderer = (show) =>
  standIn({
    createNode: (_tag, type, _root, props) => viewOf(type, props),
    cloneNodeWithNewChildren: ({ type, props }) => viewOf(type, props),
    cloneNodeWithNewProps: ({ type, props, children }, changed) => viewOf(type, { ...props, ...changed }, children),
    cloneNodeWithNewChildrenAndProps: ({ type, props }, changed) => viewOf(type, { ...props, ...changed }),
    createChildSet: () => [],
    appendChild: (parent, child) => void parent.children.push(child),
    appendChildToSet: (views, view) => void views.push(view),
    completeRoot: (_root, views) => show(views),
  })

/** The base of all that the native side of Expo's modules hands out. */
class Native {
  addListener = () => ({ remove() {} })
}

/** Starts the app on a phone that has kept these values. */
function start(bundle, kept, service) {
  const store = standIn({
    getString: (key) => kept.get(key),
    getAllKeys: () => [...kept.keys()],
    set: (key, value) => void kept.set(key, value),
    remove: (key) => kept.delete(key),
  })
  const stores = standIn({ createMMKV: ({ id }) => (id === 'orvello' ? store : standIn()) })
  const log = []
  let hasEnded = false
  let views = []
  let shown = []
  let registry
  let unanswered = 0
  /** A line that holds its requests ends them all as lost. */
  let heldLine

  async function ask(address, { method, headers, body } = {}) {
    const { pathname, search } = new URL(address)
    unanswered++
    try {
      if (heldLine) {
        await heldLine
        throw new TypeError('Network request failed')
      }
      const response = await fetch(service + pathname + search, { method, headers, body })
      const text = await response.text()
      const { ok, status } = response
      return { ok, status, text: async () => text, json: async () => parse(text) }
    } finally {
      unanswered--
    }
  }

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
    RNCNetInfo: { getCurrentState: async () => ({ type: 'wifi', isConnected: true, details: {} }) },
    ReanimatedModule: { installTurboModule: () => (phone.__reanimatedModuleProxy = standIn()) },
    WorkletsModule: {
      start() {},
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
    nativeFabricUIManager: renderer((drawn) => {
      views = drawn
      shown = drawn.flatMap(textsOf)
    }),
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
  // Answers are objects of the phone's own.
  const parse = runInContext('JSON.parse', phone)
  Object.defineProperty(phone, 'fetch', { value: ask })
  registry().runApplication('main', { rootTag: 1, initialProps: {}, fabric: true })

  function fail(reason) {
    console.error(log.join('\n'))
    console.error(`${reason}. It shows: ${shown.join(', ')}`)
    process.exit(1)
  }
  /** What has been logged so far explains no later failure. */
  function pass(text) {
    log.length = 0
    console.log(text)
  }
  async function waitUntil(isDone, reason) {
    for (let tries = 0; tries < 300 && !isDone() && !hasEnded; tries++) await sleep(200)
    if (hasEnded) fail('The app ends on a phone')
    if (!isDone()) fail(reason)
  }
  let modules
  /** What a module of the app exports under this name. All of them have loaded then. */
  const find = (name) => {
    // The substitute for this function can't be loaded before the function.
    void phone.structuredClone
    modules ??= [...bundle.matchAll(/^\},(\d+),\[/gm)].map(([, id]) => phone.__r(Number(id)))
    return modules.find((module) => Object.hasOwn(Object(module), name))[name]
  }

  /** Opens screens while the line holds their requests, and leaves each at once. */
  async function leave(screens) {
    let lose
    heldLine = new Promise((resolve) => (lose = resolve))
    const navigation = find('navigationRef')
    const home = { name: 'myDrawer' }
    for (const [name, params] of screens) {
      navigation.reset({ index: 1, routes: [home, { name, params }] })
      await sleep(150)
      navigation.reset({ index: 0, routes: [home] })
    }
    lose()
    // A question is asked three times.
    await sleep(3000)
    heldLine = undefined
  }

  return {
    find,
    /** Who has left hears nothing of what fails then. */
    async seeNothingLate(screens) {
      await leave(screens)
      const names = screens.map(([name]) => name).join(', ')
      if (shown.some((text) => /Oops|went wrong|No Internet/i.test(text))) fail(`Who has left ${names} is bothered`)
      pass(`Nobody is bothered who has left ${names}`)
    },
    async see(...texts) {
      await waitUntil(() => texts.every((text) => shown.includes(text)), `A phone doesn't draw ${texts.join(', ')}`)
      pass(`A phone draws ${texts.join(', ')}`)
    },
    /** Opens a screen and waits until it has what it asks for. */
    async open(name, params) {
      find('navigationRef').reset({ index: 0, routes: [{ name, params }] })
      await sleep(200)
      await waitUntil(() => !unanswered && !shown.includes('Please wait...'), `${name} waits on a phone`)
      await sleep(200)
      if (shown.some((text) => text.includes('Something went wrong'))) fail(`${name} fails on a phone`)
      const faults = layoutFaults(views, screenSize)
      if (faults.length) fail(`${name} has no room on a phone: ${faults.join('; ')}`)
      pass(`A phone opens ${name}`)
    },
  }
}

const { platform } = process
const compiler = `node_modules/hermes-compiler/hermesc/${{ darwin: 'osx', win32: 'win64' }[platform] ?? 'linux64'}-bin/hermesc`

ensureInstalled()
await ensureKeys()
const output = `--minify false --bundle-output ${bundleFile}`
run(`npx expo export:embed --entry-file index.ts --platform android --dev false ${output}`, { env: expoEnvironment })
// It refuses what a phone's engine can't read.
run(`${compiler} -O0 -w -emit-binary -out dist/android.hbc ${bundleFile}`)

process.env.PORT = '0'
const service = await (await load('service/main.ts')).serviceAddress
const { screenParams } = await load('scripts/phoneScreens.ts')
const bundle = readFileSync(bundleFile, 'utf8')
const kept = new Map()
const app = start(bundle, kept, service)
await app.see('Welcome Back !', 'Login')
// Push messages, analytics and the like start when the first screen stands.
await sleep(2000)
const openAll = async () => {
  for (const name of app.find('navigationRef').getRootState().routeNames) await app.open(name, screenParams[name])
}
await openAll()
await app.find('logIn')('sam', 'pass')
await app.see('My Games', 'Matches', 'Chat')
await openAll()
for (const { name } of app.find('tabs')()) {
  await app.open('myDrawer', { screen: 'AppStack', params: { screen: name } })
}
const signedIn = app
  .find('navigationRef')
  .getRootState()
  .routeNames.map((name) => [name, screenParams[name]])
for (let first = 0; first < signedIn.length; first += 10) await app.seeNothingLate(signedIn.slice(first, first + 10))
await start(bundle, kept, service).see('My Games', 'Matches', 'Chat')
process.exit()
