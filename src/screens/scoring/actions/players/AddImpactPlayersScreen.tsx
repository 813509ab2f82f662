/*
 * Lets the scorer pick a team, one player from outside the eleven and one inside it, and hands the
 * pair to `substitute`. The lists and names come from the live match in the shared state, while
 * the component keeps just the team, the two chosen ids and the flags for the loader and the
 * dialog. What is shown is derived on each render, so the selection follows the match when it
 * changes. Saving first turns away a player who bats or bowls, then waits for the service and
 * closes the screen only on success.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'

import { convertObjectToArray } from '#/core/format'
import { useGlSelector, useMatchSession } from '#/core/state/gl'
import { getLiveMatchDetails } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import { ACTION_LOGS, addActionsBeforeBallSave, appendJerseyNumbersToPlayers, type PlayerNames } from '#/scoring/engine'
import { ofMatch } from '#/screens/shared/ofMatch'
import { useClose } from '#/screens/shared/useClose'
import { CancelButton } from '#/ui/controls/buttons/CancelButton'
import { SubmitButton } from '#/ui/controls/buttons/SubmitButton'
import { InfoModal } from '#/ui/controls/dialogs/InfoModal'
import { SelectCard } from '#/ui/controls/inputs/SelectCard'
import { BgLoader } from '#/ui/controls/placeholders/BgLoader'
import { Box, HStack } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { teamNumbers, type TeamNumber } from '../../setup/matchCreationDetails'
import { substitute } from './impactPlayer'
import { inTheMiddle, teamOfMatch } from './picks'

/** A player who isn't in the eleven replaces one who is. */
export default ofMatch(function AddImpactPlayersScreen() {
  const close = useClose()
  const session = useMatchSession()
  const { t } = useTranslation()
  const match = useGlSelector(getLiveMatchDetails)
  const [team, setTeam] = useState<TeamNumber>(1)
  const [chosen, setChosen] = useState<{ comesIn?: string; leaves?: string }>({})
  const [isSaving, setIsSaving] = useState(false)
  const [isInTheMiddle, setIsInTheMiddle] = useState(false)

  const teams = teamNumbers.map((id) => ({ id, value: teamOfMatch(match, id).name ?? '' }))
  const { players, nonPlayingPlayers } = teamOfMatch(match, team)
  const optionsOf = (names?: PlayerNames) => {
    const labels = appendJerseyNumbersToPlayers(names, match.playersLatestJerseyNumbers)
    return convertObjectToArray(names).map(({ id }) => ({ id, value: labels[id] ?? '' }))
  }
  const [bench, eleven] = [optionsOf(nonPlayingPlayers), optionsOf(players)]
  // An id that isn't listed, or none at all, falls back to the first option, so the card shows
  // just what Save would send. With an empty list the result is undefined, which disables Save.
  const comesIn = bench.find(({ id }) => id === chosen.comesIn) ?? bench[0]
  const leaves = eleven.find(({ id }) => id === chosen.leaves) ?? eleven[0]
  // The match has a field per team for the player who went out. Once it is filled, Save is
  // disabled for that team and the red note appears, while the other team can still substitute.
  const hasSubstituted = Boolean(match[`impactPlayerTeam${team}Out`])

  const cancel = () => {
    addActionsBeforeBallSave(session, ACTION_LOGS.CANCEL_IMPACT_PLAYERS)
    close()
  }
  const save = async () => {
    if (!comesIn || !leaves) return
    // The ids are compared as numbers, so 101 and '101' count as the same player. The check comes
    // before the loader and the request, so a refusal leaves both choices as they were.
    if (inTheMiddle(session).some((id) => Number(id) === Number(leaves.id))) return setIsInTheMiddle(true)
    setIsSaving(true)
    const isSaved = await substitute(session, { team, comesIn: String(comesIn.id), leaves: String(leaves.id) })
    setIsSaving(false)
    if (isSaved) close()
  }
  return (
    <Box bg={newDesignColors.backgroundColor} style={{ flex: 1 }}>
      <ScrollView contentContainerStyle={{ padding: 13, gap: 12 }}>
        <SelectCard
          title={t('TEAM')}
          options={teams}
          value={teams[team - 1]}
          onChange={({ id }) => {
            setTeam(id as TeamNumber)
            // The chosen ids belong to the lists of the team just left, so they are dropped and
            // the new team starts from its own first options.
            setChosen({})
          }}
        />
        <SelectCard
          title={t('IMPACT_PLAYER_IN')}
          options={bench}
          value={comesIn}
          onChange={({ id }) => setChosen({ ...chosen, comesIn: String(id) })}
        />
        <SelectCard
          title={t('SUBSTITUTE_OUT_PLAYER')}
          options={eleven}
          value={leaves}
          onChange={({ id }) => setChosen({ ...chosen, leaves: String(id) })}
        />
        {hasSubstituted && <Text variant="mediumText12Red">{`* ${t('IMPACT_PLAYER_PER_TEAM')}`}</Text>}
      </ScrollView>
      <HStack p={13} bg={newDesignColors.white} style={{ gap: 10 }}>
        <CancelButton title={t('CANCEL')} onPress={cancel} pressableStyle={styles.button} />
        <SubmitButton
          title={t('SAVE_CAMEL_CASE')}
          disabled={hasSubstituted || !comesIn || !leaves}
          onPress={save}
          pressableStyle={styles.button}
        />
      </HStack>
      {isSaving && <BgLoader />}
      <InfoModal
        showModal={isInTheMiddle}
        headerTitle={t('ALERT')}
        description={t('CURRENT_BATSMAN_RUNNER_BOWLER_CANNOT_BE_SUBSTITUTED')}
        rightButtonTitle={t('OK')}
        onClickOk={() => setIsInTheMiddle(false)}
        hideCloseIcon
      />
    </Box>
  )
})

const styles = StyleSheet.create({ button: { flex: 1, paddingVertical: 14 } })
