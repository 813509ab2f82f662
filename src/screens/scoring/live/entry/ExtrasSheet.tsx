/*
 * Shows the choices for one extra in a sheet and reports the delivery that is picked.
 * `ExtrasSheet` reads the session and holds the run source, and hands both to `Choices`, which
 * builds the sections from them. A pick closes the sheet and then goes to the owner. If the extra
 * has a worth, it is shown below the title and leads to the screen where it can be changed.
 */
import { useState } from 'react'
import { ScrollView } from 'react-native'

import { useMatchSession } from '#/core/state/gl'
import { OFF_THE_BAT } from '#/core/strings'
import { openScreen } from '#/navigation/navigate'
import type { MatchSession } from '#/scoring/engine'
import { Actionsheet } from '#/ui/kit/Actionsheet'
import { Box, Pressable } from '#/ui/kit/Box'
import { LinkText, Text } from '#/ui/kit/Text'

import { ChoiceGrid } from './ChoiceGrid'
import type { Delivery, RunSource } from './deliveries'
import type { Extra } from './extras'
import { RunSources } from './RunSources'

interface ExtrasSheetProps {
  extra: Extra
  isOpen: boolean
  onClose: () => void
  onChoose: (delivery: Delivery) => void
}

export function ExtrasSheet({ extra, isOpen, onClose, onChoose }: ExtrasSheetProps) {
  // The sheet stands above the screen, and doesn't know its match.
  const session = useMatchSession()
  // Kept here, where it outlives the closed sheet.
  const [source, setSource] = useState<RunSource>(OFF_THE_BAT)
  return (
    <Actionsheet isOpen={isOpen} onClose={onClose} style={{ height: 400, gap: 15 }}>
      <Choices {...{ session, extra, source, setSource, onClose, onChoose }} />
    </Actionsheet>
  )
}

interface ChoicesProps extends Omit<ExtrasSheetProps, 'isOpen'> {
  session: MatchSession
  source: RunSource
  setSource: (source: RunSource) => void
}

/** A component of its own, so that a closed sheet costs the keypad nothing. */
function Choices({ session, extra, source, setSource, onClose, onChoose }: ChoicesProps) {
  // `sections` is a function of the session and the run source, called in each render, so another
  // source changes the choices at once. `worth` may be missing, and then its line is left out.
  const { title, worth, hasRunSources, sections } = extra
  const changeWorth = () => {
    // The sheet has to go first, as it would otherwise stay above the screen opened next. The ids
    // tell that screen which match it is for.
    onClose()
    openScreen('Actions', { ...session.ids, openExtras: true })
  }
  return (
    <>
      <Box style={{ alignItems: 'center' }}>
        <Text variant="boldTextBlack">{title}</Text>
        {worth && <Worth label={worth.label} runs={worth.runs(session)} onPress={changeWorth} />}
      </Box>
      {hasRunSources && <RunSources source={source} onChange={setSource} />}
      <ScrollView contentContainerStyle={{ gap: 15 }}>
        {sections(session, source).map((section) => (
          <Box key={section.title} style={{ gap: 10 }}>
            {!!section.title && <Text variant="semiBoldText13Black">{section.title}</Text>}
            <ChoiceGrid
              choices={section.choices}
              onChoose={(delivery) => {
                // Closes before it reports, because the owner may answer the choice by opening the
                // boundary question.
                onClose()
                onChoose(delivery)
              }}
            />
          </Box>
        ))}
      </ScrollView>
    </>
  )
}

/** "(Wide = 1 run)", which leads to the setting. */
const Worth = ({ label, runs, onPress }: { label: string; runs: number; onPress: () => void }) => (
  <Pressable accessibilityRole="link" onPress={onPress} px={20} py={10}>
    <Text variant="mediumTextDotColor">
      {`(${label} = `}
      <LinkText>{`${runs} ${runs > 1 ? 'runs' : 'run'}`}</LinkText>)
    </Text>
  </Pressable>
)
