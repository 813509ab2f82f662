/*
 * Builds the form fields for both umpires out of the store's choices and the offers that searches
 * bring. Once the match details are there, whoever is appointed is looked up, a team's umpire gets
 * his name, and setting the offers makes the fields appear. From then on typing renews the offers,
 * and a choice goes to the store, from which fields and values are derived again. An umpire is
 * held as a person, or as a team with the person it sends.
 */
import { useEffect, useEffectEvent } from 'react'
import { useSelector } from 'react-redux'

import type { UmpireSource } from '#/api/fixtures'
import type { SeriesIds } from '#/api/ids'
import type { RootState } from '#/app/store'
import { dispatch, getState } from '#/core/state/storeRef'
import type { FixtureDetails } from '#/scoring/engine'
import { findAppointed, type Offer } from '#/screens/shared/officials/umpireSearch'
import { useOffers } from '#/screens/shared/officials/useOffers'
import type { SelectOption } from '#/ui/controls/dialogs/SelectModalComponent'
import type { FormItem } from '#/ui/form/formConfig'
import { Icon } from '#/ui/kit/Icon'

import { setUmpire, umpireOf } from '../createMatchSlice'
import { umpireNumbers, type Umpire, type UmpireNumber } from '../matchCreationDetails'

/** The ids of whom the fields show: a person or a team, and the player whom the team sends. */
type UmpireValues = Record<`${'umpire' | 'player'}${UmpireNumber}`, string>

/**
 * Ids occur as numbers and as texts, so both are compared as texts: 901 matches '901'. Nobody
 * gives an empty text.
 */
const idText = (choice?: { id: SelectOption['id'] }) => String(choice?.id ?? '')
/**
 * With a team, the first field shows the team, and the person belongs to the second field.
 */
const nameOf = ({ person, team }: Umpire) => (team ?? person)?.value ?? ''
/**
 * Reads the state at the moment of the call, so code that runs after a request sees the umpire as
 * he is by then.
 */
const currentUmpire = (number: UmpireNumber) => umpireOf(getState().createMatch, number)

/** Looks up whoever is appointed. */
const firstOffer = (place: SeriesIds, number: UmpireNumber) => {
  const umpire = currentUmpire(number)
  return findAppointed(place, {
    id: idText(umpire.team ?? umpire.person),
    name: nameOf(umpire),
    isTeam: Boolean(umpire.team),
  })
}

/** The details give only the id of a team's umpire. If the team's list didn't come, the id has to do. */
function nameTeamUmpire(number: UmpireNumber, { teamPlayers }: Offer) {
  const { person, team } = currentUmpire(number)
  // Only a missing list stops here. An empty one goes on, finds nobody and so removes a person
  // whom the team no longer has.
  if (!team || !teamPlayers) return
  dispatch(setUmpire({ number, team, person: teamPlayers.find(({ id }) => id === idText(person)) }))
}

/** The fields in which the scorer looks up and chooses the two umpires. There are none until it is known who is appointed. */
export function useUmpireFields({ clubId, seriesId }: FixtureDetails, source: UmpireSource) {
  const setup = useSelector((state: RootState) => state.createMatch)
  const place = { clubId, seriesId }
  const { offers, setOffers, search, choose } = useOffers(place, source)

  const hasDetails = Boolean(setup.matchDetails)
  // As an effect event this sees the latest place without being a dependency. The place is a new
  // object at each render and would otherwise start the lookup every time.
  const lookUp = useEffectEvent(async (isWanted: () => boolean) => {
    const [one, two] = await Promise.all([firstOffer(place, 1), firstOffer(place, 2)])
    // Has to come before the first dispatch: once the effect is cleaned up, the store may already
    // hold another match.
    if (!isWanted()) return
    nameTeamUmpire(1, one)
    nameTeamUmpire(2, two)
    // Set after both names are settled, so the fields first appear with the right values.
    setOffers({ 1: one, 2: two })
  })
  useEffect(() => {
    if (!hasDetails) return
    // Each run of the effect has its own flag, so a cleanup silences just the lookup it belongs
    // to.
    let isOpen = true
    void lookUp(() => isOpen)
    return () => void (isOpen = false)
  }, [hasDetails])

  function appoint(number: UmpireNumber, id: SelectOption['id']) {
    // The source may have been switched since the search, so what counts is where the option was
    // found. Only one of the two keys is passed, hence a newly chosen team comes without a player.
    const { chosen, foundAmong } = choose(String(number), id)
    dispatch(setUmpire({ number, [foundAmong === 'Team' ? 'team' : 'person']: chosen }))
  }

  const fieldsOf = (number: UmpireNumber, { found, teamPlayers }: Offer) => {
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
        onChange: (text) => void search(String(number), text),
        onSelect: (id) => appoint(number, id),
      },
    ]
    // A person needs no second field; a team has to say whom it sends.
    if (umpire.team) {
      fields.push({
        type: 'selectModal',
        identifier: `player${number}`,
        label: `Select Player ${number}`,
        required: false,
        options: teamPlayers,
        // The team is passed again along with the player, since the two together make up this
        // umpire. The id is enough for the field to show the choice.
        onChange: (id) => dispatch(setUmpire({ number, team: umpire.team, person: { id } })),
      })
    }
    return fields
  }

  const [first, second] = [umpireOf(setup, 1), umpireOf(setup, 2)]
  // Team 44 with player 901 gives '44' and '901', while person 7 alone gives '7' and an empty
  // text.
  const values: UmpireValues = {
    umpire1: idText(first.team ?? first.person),
    player1: first.team ? idText(first.person) : '',
    umpire2: idText(second.team ?? second.person),
    player2: second.team ? idText(second.person) : '',
  }
  return {
    isLoading: hasDetails && !offers[1],
    fields: umpireNumbers.flatMap((number) => (offers[number] ? fieldsOf(number, offers[number]) : [])),
    values,
  }
}
