import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native'
import { useState } from 'react'
import { FlatList } from 'react-native'

import { fullName } from '#/core/format'
import { glDispatch } from '#/core/state/gl'
import { useTranslation } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import { getSearchUsersThunk, openSession, saveChangeScorerThunk } from '#/scoring/engine'
import { refusalInMatch } from '#/screens/shared/refusalInMatch'
import { CancelButton } from '#/ui/controls/buttons/CancelButton'
import { SubmitButton } from '#/ui/controls/buttons/SubmitButton'
import { InfoModal } from '#/ui/controls/dialogs/InfoModal'
import { SearchComponent } from '#/ui/controls/inputs/SearchComponent'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { Box, HStack } from '#/ui/kit/Box'
import { newDesignColors } from '#/ui/theme/palettes'

import { isReadyTo } from '../offline/unsavedBalls'
import { PlayerCard } from './players/PlayerCard'

interface User {
  userID: number
  fname?: string
  lname?: string
}

/** Hands a running match to another scorer. */
export default function ChangeScorerScreen() {
  const { t } = useTranslation()
  const { goBack, isFocused } = useNavigation()
  const { fixture } = useRoute<RouteProp<RootRoutes, 'ChangeScorerScreen'>>().params
  const { clubId, matchId } = fixture
  const [name, setName] = useState('')
  const [users, setUsers] = useState<User[]>([])
  const [scorer, setScorer] = useState<number>()
  const [isLoading, setIsLoading] = useState(false)
  const [isTooShort, setIsTooShort] = useState(false)

  const search = async () => {
    if (name.length < 3) return setIsTooShort(true)
    setIsLoading(true)
    const reply = await glDispatch(getSearchUsersThunk({ clubId, searchStr: name }))
    if (reply?.responseState) setUsers(reply.data ?? [])
    setIsLoading(false)
  }
  const save = async () => {
    if (!scorer) return
    setIsLoading(true)
    const refuse = refusalInMatch(openSession(fixture), t('CHANGE_SCORER'))
    // The other one goes on from what the service has. Who hasn't waited may score on himself.
    const isReady = (await isReadyTo('changeScorer', openSession(fixture))) && isFocused()
    const reply = isReady ? await glDispatch(saveChangeScorerThunk({ clubId, matchId, scorer })) : undefined
    setIsLoading(false)
    if (!isReady) return
    if (!reply?.responseState) refuse(reply)
    else if (isFocused()) goBack()
  }
  if (isLoading) return <LoaderComponent />

  const closeAlert = () => setIsTooShort(false)
  return (
    <Box bg={newDesignColors.backgroundColor} style={{ flex: 1 }}>
      <HStack p={13} style={{ alignItems: 'center', gap: 10 }}>
        <SearchComponent searchQuery={name} setSearchQuery={setName} style={{ flex: 1 }} />
        <SubmitButton title={t('SEARCH')} onPress={search} pressableStyle={{ height: 43 }} />
      </HStack>
      <FlatList
        data={users}
        extraData={scorer}
        keyExtractor={({ userID }) => String(userID)}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ gap: 10, paddingHorizontal: 13, paddingBottom: 13 }}
        renderItem={({ item: { userID, fname, lname } }) => (
          <PlayerCard
            playerId={userID}
            name={fullName({ firstName: fname, lastName: lname })}
            isPicked={userID === scorer}
            onSelect={setScorer}
          />
        )}
      />
      <HStack p={13} bg={newDesignColors.white} style={{ gap: 10 }}>
        <CancelButton title={t('CANCEL')} onPress={goBack} />
        <SubmitButton title={t('SAVE_CAMEL_CASE')} disabled={!scorer} onPress={save} />
      </HStack>
      <InfoModal
        showModal={isTooShort}
        headerTitle={t('ALERT')}
        description={t('PLEASE_ENTER_MINIMUM_THREE_CHARACTERS')}
        rightButtonTitle={t('OK')}
        onClickOk={closeAlert}
        onClose={closeAlert}
      />
    </Box>
  )
}
