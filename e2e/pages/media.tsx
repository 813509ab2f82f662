/*
 * Shows uploads, the headers of a league and of a player, carousels, and the choice of a country,
 * one part at a time. The league, the player and the countries wait for answers to requests, so
 * these parts first render without their data and again when it arrives. The carousels and the
 * initial upload values are fixed samples.
 */
import { useRef, useState } from 'react'
import { ScrollView } from 'react-native'

import { getleaguesDetailsThunk } from '#/api/leagues'
import { getUserDetailsThunk } from '#/api/people'
import { useAnswer } from '#/core/answers/useAnswer'
import { DetailsHeader } from '#/screens/shared/DetailsHeader'
import { useCountries } from '#/screens/shared/useCountries'
import { CustomButton } from '#/ui/controls/buttons/CustomButton'
import { CountryCodeComponent, type SelectedCountry } from '#/ui/controls/inputs/CountryCodeComponent'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { FormComponent } from '#/ui/form/FormComponent'
import { Box, HStack } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { CarouselModal, type CarouselModalHandle } from '#/ui/media/CarouselModal'
import { PagedCarousel } from '#/ui/media/PagedCarousel'
import { newDesignColors } from '#/ui/theme/palettes'

import { showPage } from './showPage'

/**
 * The upload form and the league header both use this club, so they concern the same league.
 */
const clubId = 38131

/**
 * The logo starts empty, while the general upload starts with a file that is already stored.
 * Submitting does nothing here.
 */
const Files = () => (
  <FormComponent
    formConfig={[
      { type: 'upload', identifier: 'logo', uploadType: 'profile', leagueOfTeam: clubId },
      { type: 'upload', identifier: 'files' },
    ]}
    initialValues={{ logo: [], files: ['/documentsRep/rules.pdf'] as string[] }}
    onSubmit={() => {}}
  />
)

/**
 * `details` is undefined until the answer comes, hence the optional chaining. The edit flag stays
 * off during that time too, because undefined is not 1. The header reports its own loading through
 * `getLoading`, and the loader is drawn beside it here.
 */
function League() {
  const [isBusy, setIsBusy] = useState(false)
  const { data: details } = useAnswer(getleaguesDetailsThunk, { clubId })
  return (
    <Box>
      <DetailsHeader
        type="league"
        clubId={clubId}
        title={details?.clubName}
        logoFilePath={details?.logoFilePath}
        backGroundImagePath={details?.backGroundImagePath}
        renderEditFlag={details?.canApprovePlayers === 1}
        getLoading={setIsBusy}
        render={<Text variant="regularText12DotColor">{details?.location}</Text>}
      />
      {isBusy && <LoaderComponent />}
    </Box>
  )
}

/**
 * Shows the edit flag unconditionally, unlike the league above, where the answer decides.
 */
function Player() {
  const { data: details } = useAnswer(getUserDetailsThunk, { userId: 7 })
  return (
    <DetailsHeader
      type="player"
      title={`${details?.firstName} ${details?.lastName}`}
      logoFilePath={details?.profileImagePath}
      userId={7}
      renderEditFlag
    />
  )
}

/**
 * The paged carousel stands in the page itself, while the modal one is opened through its ref. Its
 * entries cover a picture alone, a picture with a video, neither of them, a bare video id, and a
 * `videoUrl` with quotes and angle brackets that cannot be such an id.
 */
function Carousels() {
  const modal = useRef<CarouselModalHandle>(null)
  return (
    <Box style={{ gap: 20 }}>
      <PagedCarousel
        data={['Ann Archer', 'Ben Brook', 'Cal Crane']}
        height={120}
        renderItem={({ item }) => (
          <Box m={13} p={20} rounded={15} bg={newDesignColors.white} style={{ flex: 1 }}>
            <Text variant="semiBoldText15Black">{item}</Text>
          </Box>
        )}
      />
      <CustomButton title="Show pictures" onPress={() => modal.current?.openModal()} />
      <CarouselModal
        ref={modal}
        defaultIndex={1}
        data={[
          { id: 1, imagePath: '/documentsRep/logos/Red-Hawks.svg' },
          { id: 2, imagePath: '/documentsRep/banner.svg', videoUrl: 'unused' },
          { id: 3 },
          { id: 4, videoUrl: 'a-Video_id' },
          { id: 5, videoUrl: '../"><script>' },
        ]}
      />
    </Box>
  )
}

/**
 * The error is shown from the start, since no country is chosen yet, and disappears with the first
 * choice.
 */
function Countries() {
  const { countries } = useCountries()
  const [chosen, setChosen] = useState<SelectedCountry>()
  return (
    <Box p={15}>
      <CountryCodeComponent
        countries={countries}
        selectedCountry={chosen}
        onSelect={setChosen}
        error={chosen ? undefined : 'Country is required'}
      />
    </Box>
  )
}

/**
 * Holds the components themselves, not elements, so one is rendered only when it is chosen.
 */
const parts = { Files, League, Player, Carousels, Countries }

/**
 * `Part` needs its capital letter, because JSX takes a lower-case name for a built-in tag.
 * Switching unmounts the previous part, so a chosen country is forgotten on return.
 */
function Media() {
  const [shown, setShown] = useState<keyof typeof parts>('Files')
  const Part = parts[shown]
  return (
    <Box bg={newDesignColors.backgroundColor} style={{ flex: 1 }}>
      <HStack py={10} style={{ justifyContent: 'space-around' }}>
        {Object.keys(parts).map((name) => (
          <CustomButton
            key={name}
            type="link"
            title={name}
            textVariant="mediumText12Primary"
            onPress={() => setShown(name as keyof typeof parts)}
          />
        ))}
      </HStack>
      <ScrollView>
        <Part />
      </ScrollView>
    </Box>
  )
}

showPage(<Media />)
