/*
 * Renders a banner and twelve list rows against a faked ad kit, then checks which ads show before
 * the kit starts, after one fails, and across a loss of network. The fake prints its unit id as
 * text, so the ids on screen tell which ads stand there.
 */
import { act, screen } from '@testing-library/react-native'
import { Text, View } from 'react-native'

import { store } from '#/app/store'
import { setNetInfo } from '#/core/state/appSlices'
import { startAds } from '#/platform/ads'

import { renderInApp } from '../testing'
import { AdAfterRow, AdBanner } from './ads'

/**
 * Jest lifts the mock factories above the imports and lets them use outer variables only if their
 * names begin with mock.
 */
const mockText = Text
const mockFailures = new Map<string, () => void>()

jest.mock('#/platform/kit', () => ({ loadKit: (_: string, load: () => Promise<unknown>) => load() }))
jest.mock('react-native-google-mobile-ads', () => ({
  MobileAds: () => ({ initialize: async () => {} }),
  BannerAdSize: {},
  TestIds: {},
  BannerAd({ unitId, onAdFailedToLoad }: { unitId: string; onAdFailedToLoad: () => void }) {
    mockFailures.set(unitId, onAdFailedToLoad)
    const Text = mockText
    return <Text>{unitId}</Text>
  },
}))

const shownAds = () => screen.queryAllByText(/./).map(({ props }) => props.children)
const inlineBoxes = () => JSON.stringify(screen.toJSON()).match(/"height":320/g)
const setNetwork = (isReachable: boolean) => act(() => void store.dispatch(setNetInfo(isReachable)))

test('ads come with their kit, go with the network, and one that fails takes no room', async () => {
  setNetwork(true)
  renderInApp(
    <View>
      <AdBanner adUnitId="foot" />
      {Array.from({ length: 12 }, (_, index) => (
        <AdAfterRow key={index} index={index} every={5} adUnits={['a', 'b', 'c'].map((id) => ({ id, sizes: [] }))} />
      ))}
    </View>,
  )
  expect(shownAds()).toEqual([])
  await act(startAds)
  // With every at 5, indexes 4 and 9 give places 1 and 2, so units a and b; no row reaches c.
  expect(shownAds()).toEqual(['foot', 'a', 'b'])

  act(() => mockFailures.get('a')!())
  expect(shownAds()).toEqual(['foot', 'b'])
  expect(inlineBoxes()).toHaveLength(1)

  setNetwork(false)
  expect(shownAds()).toEqual([])
  // Losing the network unmounted each Ad along with its isMissing state, so a is tried again.
  setNetwork(true)
  expect(shownAds()).toEqual(['foot', 'a', 'b'])
})
