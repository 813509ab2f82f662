/** As much of a phone's requests as the reporter listens to. */
class AnsweredRequest {
  readyState = 0
  status = 200
  onreadystatechange = () => {}
  open() {}
  setRequestHeader() {}
  getResponseHeader = () => null
  addEventListener() {}
  send() {
    // 4 means done. The answer comes within `send`, so the request is over before its span ends.
    this.readyState = 4
    this.onreadystatechange()
  }
}

test('a report tells which requests were made, but not their queries and bodies', async () => {
  const sent: string[] = []
  global.fetch = async (_, init) => {
    sent.push(String(init?.body))
    return new Response('{}')
  }
  // Both globals are replaced before the reporter is imported and started, so that it hooks into
  // these and not the real ones.
  global.XMLHttpRequest = AnsweredRequest as never
  jest.spyOn(console, 'log').mockImplementation()
  const Sentry = await import('@sentry/react-native')
  const { startCrashReports } = await import('./crashReports')
  startCrashReports('https://key@reports.test/1')

  Sentry.startSpan({ name: 'Sign in' }, () => {
    const request = new XMLHttpRequest()
    request.open('POST', 'https://service.test/signIn?userName=sam&password=hunter2')
    request.send('otp=hunter2')
  })
  // Logged before the exception, so that the report can carry it as a breadcrumb, with the address
  // nested in an object.
  console.log('Failed:', { url: 'https://service.test/verify?otp=hunter2' })
  Sentry.captureException(new Error('No answer from https://service.test/verify?otp=hunter2'))
  // Closing flushes what still waits; before this `sent` may lack the trace.
  await Sentry.close()

  // The error is expected first, although the span ended earlier.
  const [failure, trace] = sent
  expect(failure).toContain('"url":"https://service.test/signIn"')
  expect(trace).toContain('"description":"POST https://service.test/signIn"')
  expect(sent.join()).not.toContain('hunter2')
})
