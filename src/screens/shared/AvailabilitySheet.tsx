/*
 * Offers two actions for a fixture: seeing the team's answers or giving one's own. The parent
 * holds no state for it and calls open through the ref with the fixture in question. That fixture
 * is kept here, since the actions run later, when the call to open is long over.
 */
import { useImperativeHandle, useRef, useState, type Ref } from 'react'

import type { FixtureListItem } from '#/api/fixtures'
import { openScreen } from '#/navigation/navigate'
import { ActionSheetComponent, type ActionSheetHandle } from '#/ui/controls/dialogs/ActionSheetComponent'

import { AvailabilityDialog } from './AvailabilityDialog'

export interface AvailabilitySheetHandle {
  open: (fixture: FixtureListItem) => void
}

/** For a fixture that the user plays in: how his team has answered, and his own answer. */
export function AvailabilitySheet({ ref }: { ref: Ref<AvailabilitySheetHandle> }) {
  const sheet = useRef<ActionSheetHandle>(null)
  const [fixture, setFixture] = useState<FixtureListItem>()
  // Mounts and unmounts the dialog, so a choice that was not saved is gone the next time it opens.
  const [isAnswering, setIsAnswering] = useState(false)
  useImperativeHandle(ref, () => ({
    open(chosen) {
      setFixture(chosen)
      sheet.current?.open()
    },
  }))

  const seeTeam = () => {
    // Until open has been called there is no fixture to show a team for.
    if (!fixture) return
    const { clubId, fixtureId, matchId } = fixture
    openScreen('TeamMembersAvailabiltyScreen', { clubId, fixtureId, matchId })
  }
  return (
    <>
      <ActionSheetComponent
        ref={sheet}
        actionSheetItems={[
          { title: 'View Team Members Availability', action: seeTeam },
          { title: 'Give your availability', action: () => setIsAnswering(true) },
        ]}
      />
      {fixture && isAnswering && <AvailabilityDialog fixture={fixture} onClose={() => setIsAnswering(false)} />}
    </>
  )
}
