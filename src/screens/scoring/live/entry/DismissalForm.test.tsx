/*
 * Types three texts into the runs field of a run out and checks which of them reach `onChange`.
 * The form drops "-3" and "1.5", so the single call carries "2", still as text.
 */
import { fireEvent, screen } from '@testing-library/react-native'

import { MatchContext } from '#/core/state/gl'
import { setNonStriker, setStriker } from '#/scoring/engine'
import { openSession } from '#/scoring/engine/session'
import { renderInApp } from '#/ui/testing'

import { DismissalForm } from './DismissalForm'
import { noDetails } from './dismissals'

test('runs of a run out are a whole number, also when they are pasted', () => {
  const session = openSession({ clubId: 12, matchId: 345 })
  // Both batters get an id, as the form uses it as the key of a batter's radio and to mark the one
  // chosen.
  session.dispatch(setStriker({ id: 11, name: 'Jo Lee' }))
  session.dispatch(setNonStriker({ id: 12, name: 'Kit' }))
  const onChange = jest.fn()
  renderInApp(
    <MatchContext value={session}>
      <DismissalForm outMethod="ro" details={noDetails} onChange={onChange} onSave={jest.fn()} onCancel={jest.fn()} />
    </MatchContext>,
  )
  const field = screen.getByPlaceholderText('Enter')
  ;['-3', '1.5', '2'].forEach((text) => fireEvent.changeText(field, text))
  expect(onChange.mock.calls).toEqual([[{ runs: '2' }]])
})
