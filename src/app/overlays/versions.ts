/** Whether the service asks for a higher version than the app's. Missing parts count as 0, so 5.1 equals 5.1.0. */
export function compareVersions(asked: string, own: string) {
  const askedParts = asked.split('.').map(Number)
  const ownParts = own.split('.').map(Number)
  for (let i = 0; i < Math.max(askedParts.length, ownParts.length); i++) {
    const [a, b] = [askedParts[i] ?? 0, ownParts[i] ?? 0]
    if (a > b) return true
    if (a < b) return false
  }
  return false
}
