/*
 * Lists the ways to get out as cards and turns the chosen one into a delivery. A press on a card
 * saves at once or opens its form, depending on what that dismissal asks. At most one card is
 * open, and its answers are held here while the form only reports changes. Saving logs the method,
 * builds the record from the answers and the match, and then either hands it to a screen that
 * captures the ball's way or writes it and goes back to scoring.
 */
import { useNavigation } from '@react-navigation/native'
import { useRef, useState } from 'react'
import { ScrollView } from 'react-native'

import type { OutType } from '#/core/cricketTables'
import { useGlSelector, useMatchSession } from '#/core/state/gl'
import { backToScoring, openScreen } from '#/navigation/navigate'
import { ACTION_LOGS, addActionsBeforeBallSave } from '#/scoring/engine'
import { ofMatch } from '#/screens/shared/ofMatch'
import { CheckBox } from '#/ui/controls/inputs/CheckBox'
import { AboveKeyboard } from '#/ui/kit/AboveKeyboard'
import { Box } from '#/ui/kit/Box'
import { newDesignColors } from '#/ui/theme/palettes'

import { DismissalForm } from './DismissalForm'
import { dismissalEntry, dismissalOptions, dismissals, likelyDetails, noDetails } from './dismissals'
import { captureScreen, finishDelivery } from './enterDelivery'

/** Records how a batter got out. */
export default ofMatch(function WicketsScreen() {
  const session = useMatchSession()
  const { isFocused } = useNavigation()
  const match = useGlSelector(({ continueScoring }) => continueScoring)
  const [openKind, setOpenKind] = useState<OutType>()
  const [details, setDetails] = useState(noDetails)
  const list = useRef<ScrollView>(null)

  const save = (outMethod: OutType) => {
    // The screen still takes presses while it slides out, and would enter a second wicket.
    if (!isFocused()) return
    addActionsBeforeBallSave(session, ACTION_LOGS.SAVE_WICKET(outMethod))
    const delivery = dismissalEntry(outMethod, details, session.continueScoring)
    // With a screen to open, the record travels as `data` and is not written here. For `b`, or for
    // `ct` in a match that captures no way of the ball, there is none and the delivery is written
    // now.
    const screen = dismissals[outMethod].isCaptured && captureScreen(session)
    if (screen) openScreen(screen, { ...session.ids, data: delivery })
    else finishDelivery(session, delivery)
  }

  const press = (outMethod: OutType) => {
    // Answers left in another open card don't reach this record, because `dismissalEntry` reads
    // only what the method asks for.
    if (!dismissals[outMethod].asks) return save(outMethod)
    const isClosing = outMethod === openKind
    setOpenKind(isClosing ? undefined : outMethod)
    // Answers carry over from card to card, with the likely ones laid on top: going from `ro` to
    // `ct` makes the bowler `fielder1` again but keeps `substituteName`. Closing a card forgets
    // them all.
    setDetails(isClosing ? noDetails : { ...details, ...likelyDetails(outMethod, match) })
  }

  return (
    <AboveKeyboard style={{ backgroundColor: newDesignColors.backgroundColor }}>
      <ScrollView ref={list} keyboardShouldPersistTaps="handled" contentContainerStyle={{ padding: 10, gap: 6 }}>
        {dismissalOptions.map(({ outMethod, label }) => {
          const isOpen = outMethod === openKind
          return (
            <Box
              key={outMethod}
              bg={newDesignColors.white}
              rounded={10}
              px={12}
              // An open card grows, and its buttons would be below the edge.
              onLayout={({ nativeEvent }) => isOpen && list.current?.scrollTo({ y: nativeEvent.layout.y - 10 })}
            >
              <CheckBox
                label={label}
                checked={isOpen}
                onPress={() => press(outMethod)}
                labelVariant="mediumText14Black"
                style={{ minHeight: 48 }}
              />
              {isOpen && (
                <DismissalForm
                  outMethod={outMethod}
                  details={details}
                  onChange={(change) => setDetails({ ...details, ...change })}
                  onSave={() => save(outMethod)}
                  onCancel={() => backToScoring(session)}
                />
              )}
            </Box>
          )
        })}
      </ScrollView>
    </AboveKeyboard>
  )
})
