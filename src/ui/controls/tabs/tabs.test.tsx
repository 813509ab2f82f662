/*
 * Renders the tabs and lists inside the app's surroundings and judges them by the texts on the
 * screen. Presses, scrolls and new props stand for what a person and the service do, and the
 * handle and the refresh indicator are called directly. Pages that count their presses, and rows
 * named after their tab, make it visible whether state was kept and whose rows are shown.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { createRef, useState } from 'react'
import { RefreshControl } from 'react-native'

import { Pressable } from '../../kit/Box'
import { Text } from '../../kit/Text'
import { renderInApp } from '../../testing'
import { SwiperTabs, type SwiperTabsHandle } from './SwiperTabs'
import { TabList } from './TabList'
import { Tabs } from './Tabs'

const press = (text: string) => fireEvent.press(screen.getByText(text))

test('tabs show what their data holds now', () => {
  const teams = (lions: string) => [
    { key: 'lions', title: 'Lions', children: <Text>{lions}</Text> },
    { key: 'tigers', title: 'Tigers', children: <Text>Tigers bat</Text> },
  ]
  // No tab is called "hawks", so the first one is shown until another is pressed.
  const { rerender } = renderInApp(<Tabs data={teams('Loading')} defaultTab="hawks" />)
  rerender(<Tabs data={teams('Lions bat')} defaultTab="hawks" />)
  expect(screen.getByText('Lions bat')).toBeOnTheScreen()
  press('Tigers')
  // Only the text of the other tab changes here: the choice has to outlast new data.
  rerender(<Tabs data={teams('Lions bowl')} defaultTab="hawks" />)
  expect(screen.getByText('Tigers bat')).toBeOnTheScreen()
})

/** A page that remembers how often it was pressed. */
function Page({ name }: { name: string }) {
  // The count lives in the page, so a page that is mounted anew starts again at 0, while one kept
  // alive still says 1.
  const [presses, setPresses] = useState(0)
  return (
    <Pressable onPress={() => setPresses(presses + 1)}>
      <Text>{`${name} ${presses}`}</Text>
    </Pressable>
  )
}
const tabs = ['Info', 'Score', 'Stats'].map((label) => ({ label, component: <Page name={label} /> }))

describe('tabs over pages', () => {
  test.each([
    { disableMountOnFocus: false, after: 'Info 0' },
    { disableMountOnFocus: true, after: 'Info 1' },
  ])('keep what a page holds only if they keep it alive: $disableMountOnFocus', ({ after, ...props }) => {
    renderInApp(<SwiperTabs tabs={tabs} {...props} />)
    press('Info 0')
    press('Score')
    // The page left behind must not be found in either case, even when it is kept alive.
    expect(screen.queryByText(/^Info \d/)).toBeNull()
    press('Info')
    expect(screen.getByText(after)).toBeOnTheScreen()
  })

  test('tell which tab is chosen, at first and when it changes', () => {
    const selected = jest.fn()
    const handle = createRef<SwiperTabsHandle>()
    renderInApp(<SwiperTabs ref={handle} tabs={tabs} initialTab={2} selectedTabIndex={selected} />)
    expect(screen.getByText('Stats 0')).toBeOnTheScreen()
    act(() => handle.current?.changeActiveIndex(1))
    expect(screen.getByText('Score 0')).toBeOnTheScreen()
    // The first tab is reported as well, once, before the change made through the handle.
    expect(selected.mock.calls).toEqual([[2], [1]])
  })

  test('keep the place of somebody who reads on while new rows come in above, and show those when he is back', () => {
    const tabsWith = (...balls: string[]) => [
      {
        label: 'Live',
        isFeed: true,
        data: balls,
        keyOf: String,
        renderRow: (ball: string) => <Text>{`Ball ${ball}`}</Text>,
      },
    ]
    const page = (...balls: string[]) => <SwiperTabs Header={<Text>Lions</Text>} tabs={tabsWith(...balls)} />
    const shown = () => screen.getAllByText(/^Ball/).map(({ props }) => props.children)
    // `fireEvent` climbs from the element to the nearest parent that handles the event, so
    // scrolling the header's text reaches the list around it.
    const scrollTo = (y: number) =>
      fireEvent.scroll(screen.getByText('Lions'), {
        nativeEvent: {
          contentOffset: { x: 0, y },
          contentSize: { width: 360, height: 9000 },
          layoutMeasurement: { width: 360, height: 800 },
        },
      })
    const { rerender } = renderInApp(page('0.2', '0.1'))
    // More than a window's height below the beginning, which makes the list remember 0.2 and 0.1
    // as known. The 0.3 that comes next stands above them and waits.
    scrollTo(5000)
    rerender(page('0.3', '0.2', '0.1'))
    expect(shown()).toEqual(['Ball 0.2', 'Ball 0.1'])
    // Back at the beginning the known rows are forgotten, and 0.3 appears without another render
    // from outside.
    scrollTo(0)
    expect(shown()).toEqual(['Ball 0.3', 'Ball 0.2', 'Ball 0.1'])
  })

  test('show under a header only the rows of the page that is chosen, also when others are kept alive', () => {
    const list = (name: string) => ({
      data: [name],
      renderRow: (text: string) => <Text>{`Row of ${text}`}</Text>,
      keyOf: (text: string) => text,
    })
    // Three ways for a page to bring its rows: on the tab itself, through a `TabList`, and through
    // tabs within the tab.
    const lists = [
      { label: 'Live', ...list('live') },
      { label: 'Results', component: <TabList {...list('results')} /> },
      { label: 'Schedule', component: <SwiperTabs tabs={[{ label: 'Today', ...list('schedule') }]} /> },
    ]
    renderInApp(<SwiperTabs Header={<Text>Lions</Text>} tabs={lists} disableMountOnFocus />)
    // Each turn leaves the pages chosen before it mounted, and the exact match fails if one of
    // them still adds its rows.
    for (const [label, row] of [
      ['Schedule', 'schedule'],
      ['Results', 'results'],
      ['Live', 'live'],
    ] as const) {
      press(label)
      expect(screen.getAllByText(/^Row of/).map(({ props }) => props.children)).toEqual([`Row of ${row}`])
    }
  })

  test('refresh the screen, then the page, and only then hide the indicator', async () => {
    const steps: string[] = []
    // Gives a function that notes its name as soon as it is called; `void` lets its promise settle
    // without a value, so nothing looks like a reply.
    const step = (name: string) => async () => void steps.push(name)
    const noRows = { renderRow: () => null, keyOf: () => '' }
    const page = { current: { onRefresh: step('page') } }
    renderInApp(
      <SwiperTabs
        Header={<Text>Lions</Text>}
        tabs={[{ ...tabs[0]!, ref: page, component: <TabList {...noRows} onRefresh={step('list')} /> }]}
        onRefreshCallback={step('screen')}
      />,
    )
    // Looked up anew at each call, because the props change with every render of the control.
    const indicator = () => screen.UNSAFE_getByType(RefreshControl).props
    await act(async () => {
      // Not awaited at once: "shown" is noted right after the call returns, which proves that the
      // screen's step starts within the call and the page's and the list's come later.
      const refreshed = indicator().onRefresh()
      steps.push('shown')
      await refreshed
    })
    expect(steps).toEqual(['screen', 'shown', 'page', 'list'])
    expect(indicator().refreshing).toBe(false)
  })
})
