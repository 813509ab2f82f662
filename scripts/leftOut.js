/**
 * Modules that packages bring along and phones never run, by what they are for. The unit tests do without them too, so
 * that a test fails when a newer version of a package starts to need one.
 */
const leftOut = [
  // Ready-made entrances, exits and changes of screen, and how browsers show them. The app's animations are its own.
  /react-native-reanimated\/(src|lib\/module)\/(layoutReanimation\/(default|web)|screenTransition)/,
  // The crash reporter's eyes on programs that talk to language models, and on servers.
  /@sentry\/core\/build\/\w+\/(tracing\/(ai|anthropic-ai|google-genai|langchain|langgraph|openai|vercel-ai)|integrations\/mcp-server)\//,
  // Its form for people's remarks, which nothing opens.
  /@sentry-internal\/feedback\/|@sentry\/browser\/build\/.*\/feedback(Async|Sync)\.js$/,
  /@sentry\/react-native\/dist\/js\/feedback\/(FeedbackWidget|FeedbackButton|ScreenshotButton|icons|branding)\.js$/,
  // How it measures web pages, and the routers of those.
  /@sentry\/browser\/build\/.*\/(profiling\/|tracing\/(browserTracingIntegration|linkedTraces)|integrations\/featureFlags\/)/,
  /@sentry-internal\/browser-utils\/build\/\w+\/metrics\//,
  /@sentry\/react\/build\/\w+\/(reactrouter|tanstackrouter)/,
]

exports.isLeftOut = (file) => leftOut.some((modules) => modules.test(file))
