/*
 * Lists deliveries in sections and hands the chosen one to the `callBack` in the route's params.
 * Without a type the sections start shortened; with one they are shown in full. A choice goes
 * through `choose`, which may hold it back for the boundary question, and then through
 * `leaveWith`, the one way out that reports a delivery. Cancelling goes back without a call to the
 * opener.
 */
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native'
import { useState, type ReactNode } from 'react'
import { ScrollView } from 'react-native'

import { useMatchSession } from '#/core/state/gl'
import { NO_BALL, NO_BALL_AS_GOOD_BALL, OFF_THE_BAT, WIDE } from '#/core/strings'
import { useTranslation } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import type { MatchSession } from '#/scoring/engine'
import { ofMatch } from '#/screens/shared/ofMatch'
import { CancelButton } from '#/ui/controls/buttons/CancelButton'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { Box } from '#/ui/kit/Box'
import { Divider } from '#/ui/kit/Divider'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { BoundaryQuestion } from './BoundaryQuestion'
import { ChoicePills, Pill, PillRows } from './ChoiceGrid'
import { byes, legByes, mayBeBoundary, type Delivery, type RunSource } from './deliveries'
import { noBallSections, penaltySections, runSection, wideSections, type Section } from './extras'
import { RunSources } from './RunSources'

/** All that the scorer can record with one press, or the wides or no-balls alone: these go up to nine runs. */
function sectionsOf(session: MatchSession, type: string | undefined, source: RunSource): Section[] {
  if (type === WIDE) return wideSections(session, 9)
  if (type === NO_BALL) return noBallSections(session, source, 9)
  // Any type other than the two above ends up here as well, like none at all.
  return [
    runSection(),
    { title: 'Byes', choices: byes() },
    { title: 'Leg Byes', choices: legByes() },
    ...wideSections(session, 8),
    ...noBallSections(session, source, 8),
    ...penaltySections(),
  ]
}
/**
 * The sections whose choices depend on the run source, so the radios stand inside them. Typed as
 * `string[]` so that `includes` takes any section title.
 */
const noBallTitles: string[] = [NO_BALL, NO_BALL_AS_GOOD_BALL]

/** One delivery to choose among many. The choice goes to whoever opened the screen. */
export default ofMatch(function ExtrasScreen() {
  const session = useMatchSession()
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  const { type, callBack } = useRoute<RouteProp<RootRoutes, 'Extras'>>().params
  // Shared by the whole screen: where the radios stand in two sections, a change in one shows in
  // both.
  const [source, setSource] = useState<RunSource>(OFF_THE_BAT)
  const [inQuestion, setInQuestion] = useState<Delivery>()
  const [isLeaving, setIsLeaving] = useState(false)
  // Stands after the hooks, as React needs the same hooks in each render. It also takes the pills
  // and the question away, so a second press can't report another delivery.
  if (isLeaving) return <LoaderComponent />

  const leaveWith = (delivery: Delivery) => {
    setIsLeaving(true)
    // Goes back before the callback runs. The other way round, a screen opened by the callback
    // could be the one that is left.
    goBack()
    callBack(delivery)
  }
  const choose = (delivery: Delivery) => {
    // Runs from a good ball skip the question, since the delivery already tells: the choice "6"
    // comes with `isSix` true. Other ball types are asked about if `mayBeBoundary` says so.
    if (delivery.ballType !== 'Good Ball' && mayBeBoundary(session, delivery)) setInQuestion(delivery)
    else leaveWith(delivery)
  }
  const runSources = <RunSources source={source} onChange={setSource} />
  return (
    <ScrollView
      style={{ backgroundColor: newDesignColors.backgroundColor }}
      contentContainerStyle={{ padding: 10, gap: 10 }}
    >
      {type === NO_BALL && runSources}
      {sectionsOf(session, type, source).map((section) => (
        <SectionCard key={section.title} section={section} isWhole={!!type} onChoose={choose}>
          {!type && noBallTitles.includes(section.title) && runSources}
        </SectionCard>
      ))}
      <CancelButton title={t('CANCEL')} onPress={goBack} pressableStyle={{ alignSelf: 'flex-end', minHeight: 48 }} />
      <BoundaryQuestion delivery={inQuestion} onAnswer={leaveWith} />
    </ScrollView>
  )
})

interface SectionCardProps {
  section: Section
  /** Shows all choices, not the first ones and "More". */
  isWhole: boolean
  onChoose: (delivery: Delivery) => void
  /** Stands above the choices. */
  children: ReactNode
}

/**
 * At a fifth of the width each, four pills and the "More" pill fill one row.
 */
const SHOWN_AT_FIRST = 4

function SectionCard({ section: { title, choices }, isWhole, onChoose, children }: SectionCardProps) {
  const { t } = useTranslation()
  // The further choices come after the toggle, so "Less" appears just where "More" was pressed. A
  // whole section has no toggle and ignores this state.
  const [isExpanded, setIsExpanded] = useState(false)
  // `as const` keeps the width as the literal "20%"; as a plain string it wouldn't fit the type
  // that the pills ask for.
  const pills = { width: '20%', onChoose } as const
  return (
    <Box bg={newDesignColors.white} rounded={10} p={10} style={{ gap: 10 }}>
      <Text variant="semiBoldText13Black">{title}</Text>
      <Divider />
      {children}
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
