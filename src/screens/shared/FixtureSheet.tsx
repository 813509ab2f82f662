/*
 * Lets an administrator act on a fixture through an action sheet that the parent opens by ref.
 * Opening works out the actions for that fixture, stores them as the sheet's items and shows the
 * sheet. Choosing delete only remembers the fixture, which brings up the question; a yes there
 * leads to remove, which sends the request and reports success.
 */
import { useImperativeHandle, useRef, useState, type Ref } from 'react'

import { deleteFixtureThunk, type FixtureListItem } from '#/api/fixtures'
import { isDone } from '#/core/rest/judge'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import {
  ActionSheetComponent,
  type ActionSheetHandle,
  type ActionSheetItem,
} from '#/ui/controls/dialogs/ActionSheetComponent'
import { DeleteModal } from '#/ui/controls/dialogs/DeleteModal'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { told } from '#/ui/controls/dialogs/told'

export interface FixtureSheetHandle {
  /** Opens the sheet, unless there is nothing that the user may do with the fixture. */
  open: (fixture: FixtureListItem) => void
}

interface FixtureSheetProps {
  ref: Ref<FixtureSheetHandle>
  /** Whose page it belongs to. A team's fixtures go by that name, the others are schedules. */
  page: 'league' | 'series' | 'team'
  clubId?: number | string
}

/** What an administrator can do with a fixture: change it, or delete it after a question. */
export function FixtureSheet({ ref, page, clubId = '' }: FixtureSheetProps) {
  const { t } = useTranslation()
  const sheet = useRef<ActionSheetHandle>(null)
  const [items, setItems] = useState<ActionSheetItem[]>([])
  // Doubles as the switch of the question: it shows while a fixture is held here, and forget
  // closes it.
  const [deleted, setDeleted] = useState<FixtureListItem>()
  const forget = () => setDeleted(undefined)

  // canUpdate and canDelete count only when they are exactly 1, so a missing flag hides its
  // action. The details are offered on a league's page whatever the flags, so the list can be
  // empty only on the other pages.
  const actionsFor = (fixture: FixtureListItem) =>
    [
      {
        isOffered: page === 'league',
        title: t('SCHEDULE_DETAILS'),
        action: () => openScreen('FixtureDetailsScreen', { schedule: fixture, clubId }),
      },
      {
        isOffered: fixture.canUpdate === 1,
        title: t(page === 'team' ? 'EDIT_FIXTURE' : 'EDIT_SCHEDULE'),
        action: () => openScreen('ManageFixtureScreen', { mode: 'Edit', clubId, fixtureData: fixture }),
      },
      {
        isOffered: fixture.canDelete === 1,
        title: t(page === 'team' ? 'DELETE_FIXTURE' : 'DELETE_SCHEDULE'),
        action: () => setDeleted(fixture),
      },
    ].filter(({ isOffered }) => isOffered)
  // Without a dependency list the handle is made anew on each render, so open works with the
  // current page and clubId.
  useImperativeHandle(ref, () => ({
    open(fixture) {
      const actions = actionsFor(fixture)
      setItems(actions)
      if (actions.length) sheet.current?.open()
    },
  }))

  async function remove({ seriesId, fixtureId }: FixtureListItem) {
    // The question goes away before the request is sent. The fixture came in as an argument, so
    // clearing the state doesn't take its ids away.
    forget()
    const reply = await told(t('DELETE_FIXTURE'), deleteFixtureThunk({ clubId, seriesId, fixtureId }))
    if (isDone(reply)) ShowToast({ title: 'Fixture Deleted Successfully' })
  }
  return (
    <>
      <ActionSheetComponent ref={sheet} actionSheetItems={items} />
      <DeleteModal
        showModal={Boolean(deleted)}
        description={
          page === 'series' ? 'Are You Sure Wnat to Delete Fixture?' : t('ARE_YOU_SURE_YOU_WANT_TO_DELETE_SCHEDULE')
        }
        onClickCancel={forget}
        onClose={forget}
        onClickOk={() => deleted && void remove(deleted)}
      />
    </>
  )
}
