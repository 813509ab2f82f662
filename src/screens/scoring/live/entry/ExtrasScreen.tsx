import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native'
import { useState } from 'react'
import { ScrollView } from 'react-native'

import { useGlSelector } from '#/core/state/gl'
import { NO_BALL, NO_BALL_AS_GOOD_BALL, OFF_THE_BAT, WIDE, WIDE_AS_GOOD_BALL } from '#/core/strings'
import { useTranslation } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import type { ActionsData } from '#/scoring/engine'
import { CancelButton } from '#/ui/controls/CancelButton'
import { LoaderComponent } from '#/ui/controls/LoaderComponent'
import { Box } from '#/ui/kit/Box'
import { Divider } from '#/ui/kit/Divider'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { BoundaryQuestion } from './BoundaryQuestion'
import { ChoicePills, Pill, PillRows } from './ChoiceGrid'
import {
  allRuns,
  byes,
  legByes,
  mayBeBoundary,
  noBalls,
  penaltiesAgainst,
  penaltiesFor,
  wides,
  type Choice,
  type Delivery,
  type RunSource,
} from './deliveries'
import { RunSources } from './RunSources'

interface Section {
  title: string
  choices: (source: RunSource) => Choice[]
  hasRunSources?: boolean
}

/** All that the scorer can record with one press, or the wides or no-balls alone: these go up to nine runs. */
function sectionsOf(type: string | undefined, { wideAsGoodBall, noBallAsGoodBall }: ActionsData): Section[] {
  const most = type ? 9 : 8
  const wideSections = [
    ...(wideAsGoodBall ? [{ title: WIDE_AS_GOOD_BALL, choices: () => wides('Good Wide', most) }] : []),
    { title: WIDE, choices: () => wides('Wide', most) },
  ]
  const noBallSection = (title: string, areLegal: boolean): Section => ({
    title,
    choices: (source) => noBalls(source, { areLegal, most }),
    hasRunSources: true,
  })
  const noBallSections = [
    ...(noBallAsGoodBall ? [noBallSection(NO_BALL_AS_GOOD_BALL, true)] : []),
    noBallSection(NO_BALL, false),
  ]
  if (type === WIDE) return wideSections
  if (type === NO_BALL) return noBallSections
  return [
    { title: 'Runs', choices: allRuns },
    { title: 'Byes', choices: byes },
    { title: 'Leg Byes', choices: legByes },
    ...wideSections,
    ...noBallSections,
    { title: 'Penalties +', choices: penaltiesFor },
    { title: 'Penalties -', choices: penaltiesAgainst },
  ]
}

/** One delivery to choose among many. The choice goes to whoever opened the screen. */
export default function ExtrasScreen() {
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  const { type, callBack } = useRoute<RouteProp<RootRoutes, 'Extras'>>().params
  const options = useGlSelector(({ actions }) => actions.actionsData)
  const [source, setSource] = useState<RunSource>(OFF_THE_BAT)
  const [inQuestion, setInQuestion] = useState<Delivery>()
  const [isLeaving, setIsLeaving] = useState(false)
  if (isLeaving) return <LoaderComponent />

  const leaveWith = (delivery: Delivery) => {
    setIsLeaving(true)
    goBack()
    callBack(delivery)
  }
  const choose = (delivery: Delivery) => {
    if (delivery.ballType !== 'Good Ball' && mayBeBoundary(delivery)) setInQuestion(delivery)
    else leaveWith(delivery)
  }
  return (
    <ScrollView
      style={{ backgroundColor: newDesignColors.backgroundColor }}
      contentContainerStyle={{ padding: 10, gap: 10 }}
    >
      {type === NO_BALL && <RunSources source={source} onChange={setSource} />}
      {sectionsOf(type, options).map((section) => (
        <SectionCard
          key={section.title}
          section={section}
          onChoose={choose}
          {...(type === NO_BALL && { givenSource: source })}
          isWhole={!!type}
        />
      ))}
      <CancelButton title={t('CANCEL')} onPress={goBack} pressableStyle={{ alignSelf: 'flex-end', minHeight: 48 }} />
      <BoundaryQuestion delivery={inQuestion} onAnswer={leaveWith} />
    </ScrollView>
  )
}

interface SectionCardProps {
  section: Section
  onChoose: (delivery: Delivery) => void
  /** How the runs are made, when the screen asks that for all its cards. */
  givenSource?: RunSource
  /** Shows all choices, not the first ones and "More". */
  isWhole: boolean
}

const SHOWN_AT_FIRST = 4

function SectionCard({ section, onChoose, givenSource, isWhole }: SectionCardProps) {
  const { t } = useTranslation()
  const [isExpanded, setIsExpanded] = useState(false)
  const [ownSource, setOwnSource] = useState<RunSource>(OFF_THE_BAT)
  const choices = section.choices(givenSource ?? ownSource)
  const pills = { width: '20%', onChoose } as const
  return (
    <Box bg={newDesignColors.white} rounded={10} p={10} style={{ gap: 10 }}>
      <Text variant="semiBoldText13Black">{section.title}</Text>
      <Divider />
      {section.hasRunSources && !givenSource && <RunSources source={ownSource} onChange={setOwnSource} />}
      <PillRows>
        <ChoicePills {...pills} choices={choices.slice(0, SHOWN_AT_FIRST)} />
        {!isWhole && (
          <Pill width="20%" label={t(isExpanded ? 'LESS' : 'MORE')} onPress={() => setIsExpanded(!isExpanded)} />
        )}
        {(isWhole || isExpanded) && <ChoicePills {...pills} choices={choices.slice(SHOWN_AT_FIRST)} />}
      </PillRows>
    </Box>
  )
}
