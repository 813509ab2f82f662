import { useEffect, useState } from 'react'
import { useSelector } from 'react-redux'

import type { RootState } from '#/app/store'
import { dispatch, getState } from '#/core/state/storeRef'
import type { SelectOption } from '#/ui/controls/SelectModalComponent'
import type { FormItem } from '#/ui/form/formConfig'
import { Icon } from '#/ui/kit/Icon'

import { setUmpire, umpireOf } from '../createMatchSlice'
import { umpireNumbers, type Umpire, type UmpireNumber } from '../matchCreationDetails'
import type { UmpireSource } from '../setupThunks'
import { findTeamPlayers, findUmpires } from './umpireSearch'

/** The ids of whom the fields show: a person or a team, and the player whom the team sends. */
type UmpireValues = Record<`${'umpire' | 'player'}${UmpireNumber}`, string>

/** Whom the fields of one umpire offer. */
interface Offer {
  found: SelectOption[]
  /** Whom the list was looked up among: the scorer may have turned to others since. */
  source: UmpireSource
  teamPlayers?: SelectOption[]
  /** The text that is looked up at the moment. */
  typed?: string
}

const idText = (choice?: { id: SelectOption['id'] }) => String(choice?.id ?? '')
const nameOf = ({ person, team }: Umpire) => (team ?? person)?.value ?? ''
const currentUmpire = (number: UmpireNumber) => umpireOf(getState().createMatch, number)

/** Looks up whoever is appointed. */
async function firstOffer(number: UmpireNumber): Promise<Offer> {
  const umpire = currentUmpire(number)
  const name = nameOf(umpire)
  if (!umpire.team) {
    const umpires = await findUmpires('Umpire', name)
    if (umpires?.length) return { source: 'Umpire', found: umpires }
    return { source: 'Player', found: (await findUmpires('Player', name)) ?? [] }
  }
  const [found = [], teamPlayers] = await Promise.all([findUmpires('Team', name), findTeamPlayers(umpire.team.id)])
  return { source: 'Team', found, teamPlayers }
}

/** The details give only the id of a team's umpire. If the team's list didn't come, the id has to do. */
function nameTeamUmpire(number: UmpireNumber, { teamPlayers }: Offer) {
  const { person, team } = currentUmpire(number)
  if (!team || !teamPlayers) return
  dispatch(setUmpire({ number, team, person: teamPlayers.find(({ id }) => id === idText(person)) }))
}

/** The fields in which the scorer looks up and chooses the two umpires. There are none until it is known who is appointed. */
export function useUmpireFields(source: UmpireSource) {
  const setup = useSelector((state: RootState) => state.createMatch)
  const [offers, setOffers] = useState<Record<UmpireNumber, Offer>>()

  const hasDetails = Boolean(setup.matchDetails)
  useEffect(() => {
    if (!hasDetails) return
    let isOpen = true
    void Promise.all([firstOffer(1), firstOffer(2)]).then(([one, two]) => {
      if (!isOpen) return
      nameTeamUmpire(1, one)
      nameTeamUmpire(2, two)
      setOffers({ 1: one, 2: two })
    })
    return () => void (isOpen = false)
  }, [hasDetails])

  const change = (number: UmpireNumber, changed: (offer: Offer) => Offer) =>
    setOffers((all) => all && { ...all, [number]: changed(all[number]) })

  async function search(number: UmpireNumber, text: string) {
    change(number, (offer) => ({ ...offer, typed: text }))
    const found = await findUmpires(source, text)
    // More may have been typed meanwhile.
    if (found) change(number, (offer) => (offer.typed === text ? { ...offer, source, found } : offer))
  }

  async function choose(number: UmpireNumber, id: SelectOption['id'], { found, source: foundAmong }: Offer) {
    const chosen = found.find((option) => option.id === id)
    if (foundAmong !== 'Team') return void dispatch(setUmpire({ number, person: chosen }))
    dispatch(setUmpire({ number, team: chosen }))
    const teamPlayers = await findTeamPlayers(id)
    if (currentUmpire(number).team?.id === id) change(number, (offer) => ({ ...offer, teamPlayers }))
  }

  const fieldsOf = (number: UmpireNumber, { found, source: foundAmong, teamPlayers }: Offer) => {
    const umpire = umpireOf(setup, number)
    const fields: FormItem<UmpireValues>[] = [
      {
        type: 'autoCompleteDropdown',
        identifier: `umpire${number}`,
        label: `Umpire ${number}`,
        required: false,
        prefix: <Icon name="search" size={18} />,
        options: found,
        initialValue: nameOf(umpire),
        onChange: (text) => void search(number, text),
        onSelect: (id) => void choose(number, id, { found, source: foundAmong }),
      },
    ]
    if (umpire.team) {
      fields.push({
        type: 'selectModal',
        identifier: `player${number}`,
        label: `Select Player ${number}`,
        required: false,
        options: teamPlayers,
        onChange: (id) => dispatch(setUmpire({ number, team: umpire.team, person: { id } })),
      })
    }
    return fields
  }

  const [first, second] = [umpireOf(setup, 1), umpireOf(setup, 2)]
  const values: UmpireValues = {
    umpire1: idText(first.team ?? first.person),
    player1: first.team ? idText(first.person) : '',
    umpire2: idText(second.team ?? second.person),
    player2: second.team ? idText(second.person) : '',
  }
  return {
    isLoading: hasDetails && !offers,
    fields: offers ? umpireNumbers.flatMap((number) => fieldsOf(number, offers[number])) : [],
    values,
    /** A field that was emptied leaves the place of its umpire empty. */
    onValuesChange: (next: UmpireValues) => {
      if (!offers) return
      for (const number of umpireNumbers) {
        if (!next[`umpire${number}`]) dispatch(setUmpire({ number }))
      }
    },
  }
}
