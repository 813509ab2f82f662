/*
 * Shows a fixture before it is scored and lets the scorer settle overs and umpires. The details
 * are loaded when the screen opens and put into the store, from which the overs and the umpire
 * fields read them and to which they write each choice. Continue stays disabled until the details
 * are there. The store's copy is cleared when this screen unmounts, so the screens that follow
 * depend on its staying mounted beneath them.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { useSelector } from 'react-redux'

import type { UmpireSource } from '#/api/fixtures'
import { fetchMatchCreationDetailsThunk } from '#/api/liveMatches'
import type { RootState } from '#/app/store'
import { isDone } from '#/core/rest/judge'
import { dispatch } from '#/core/state/storeRef'
import { useTranslation } from '#/i18n'
import { closeSetup, openScreen } from '#/navigation/navigate'
import type { RootRoutes } from '#/navigation/routes'
import type { FixtureDetails } from '#/scoring/engine'
import { FixtureCard } from '#/screens/shared/FixtureCard'
import { useStart } from '#/screens/shared/useStart'
import { SubmitButton } from '#/ui/controls/buttons/SubmitButton'
import { SelectModalComponent } from '#/ui/controls/dialogs/SelectModalComponent'
import { InfoCardDropdown } from '#/ui/controls/inputs/InfoCardDropdown'
import { Radio } from '#/ui/controls/inputs/Radio'
import { FailureNotice } from '#/ui/controls/placeholders/FailureNotice'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { FormComponent } from '#/ui/form/FormComponent'
import { Box, HStack } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { oversOf, resetMatchCreation, setMatchDetails, setOvers } from '../createMatchSlice'
import { numberOption, numberOptions } from '../numberOptions'
import { FixtureFacts } from './FixtureFacts'
import { useUmpireFields } from './useUmpireFields'

/**
 * These serve both as the labels of the radio buttons and as the source handed to the umpire
 * search.
 */
const umpireSources: UmpireSource[] = ['Umpire', 'Player', 'Team']

/** What is agreed for a match that is about to be scored. The scorer may settle its overs and umpires. */
export default function MatchPreviewScreen() {
  const { t } = useTranslation()
  const { fixture } = useRoute<RouteProp<RootRoutes, 'matchPreviewScreen'>>().params
  // Another source affects the searches to come; whoever is already chosen stays in the store.
  const [source, setSource] = useState<UmpireSource>('Umpire')
  const umpires = useUmpireFields(fixture, source)
  const { loaded, isThere } = useCreationDetails(fixture)

  // This goes into the form as its first item, above the umpire fields. Until the first answer
  // comes only the loader shows progress. If loading fails, the notice takes its place and offers
  // another try, and no umpires are looked up.
  const preview = (
    <Box pt={13} style={{ gap: 12 }}>
      <FixtureCard fixture={fixture} isUpcoming />
      {loaded && !isThere && <FailureNotice reply={loaded.start} hideImage onTryAgain={loaded.loadAgain} />}
      <Text variant="semiBoldText15Black">{t('PREVIEW')}</Text>
      <FixtureFacts fixture={fixture} />
      {fixture.seriesType !== 'Test' && <Overs />}
      <Text variant="semiBoldText15Black">{t('SELECT_MATCH_OFFICIALS')}</Text>
      <Text variant="mediumText12DotColor">{t('SEARCH_UMPIRE_BY')}</Text>
      <HStack style={{ gap: 24 }}>
        {umpireSources.map((name) => (
          <Radio
            key={name}
            label={name}
            isActive={name === source}
            handlePress={() => setSource(name)}
            pressableStyle={{ minHeight: 44 }}
          />
        ))}
      </HStack>
      {(!loaded || umpires.isLoading) && <LoaderComponent />}
    </Box>
  )
  return (
    <Box bg={newDesignColors.backgroundColor} style={{ flex: 1 }}>
      <FormComponent
        hideSubmitButton
        formConfig={[{ type: 'empty', identifier: 'preview', render: preview }, ...umpires.fields]}
        initialValues={umpires.values}
        renderFooter={
          <HStack p={13}>
            <SubmitButton
              title={t('CONTINUE')}
              disabled={!isThere}
              onPress={() => openScreen('playerSelectionScreen', { fixture })}
            />
          </HStack>
        }
      />
    </Box>
  )
}

/** Loads what is agreed for the fixture. It is held until the preview closes, for the screens that follow. */
function useCreationDetails({ clubId, fixtureId }: FixtureDetails) {
  const { key } = useRoute()
  useEffect(() => closeSetup(key), [key])
  const loaded = useStart(() => fetchMatchCreationDetailsThunk({ clubId, fixtureId }))
  // The data is passed on as it came, not copied. A new object at each render would make the
  // effect below store the details again and wipe out overs and umpires that the scorer has
  // changed.
  const details = isDone(loaded?.start) ? loaded.start.data : undefined
  useEffect(() => {
    if (details) dispatch(setMatchDetails(details))
  }, [details])
  // The empty dependency list ties the reset to the screen's closing, so loading again doesn't
  // trigger it. The void keeps the cleanup from returning what dispatch gives.
  useEffect(() => () => void dispatch(resetMatchCreation()), [])
  return { loaded, isThere: Boolean(details) }
}

function Overs() {
  const { t } = useTranslation()
  // The number comes from the store, not from local state, so a confirmed choice shows at once and
  // the dialog opens on the current value.
  const overs = useSelector((state: RootState) => oversOf(state.createMatch))
  const [isOpen, setIsOpen] = useState(false)
  const close = () => setIsOpen(false)
  return (
    <>
      <InfoCardDropdown value={`${overs} Overs`} onPress={() => setIsOpen(true)} />
      {isOpen && (
        <SelectModalComponent
          showModal
          headerTitle={t('OVERS_PER_INNINGS')}
          data={numberOptions(100)}
          value={numberOption(overs)}
          disableFooter={false}
          onClose={close}
          onClickCancel={close}
          onClickOk={({ id }) => {
            // Only this writes to the store; closing or cancelling leaves the overs alone. The
            // option's id is turned into a number, the form in which overs are set.
            dispatch(setOvers(Number(id)))
            close()
          }}
        />
      )}
    </>
  )
}
