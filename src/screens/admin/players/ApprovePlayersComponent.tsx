/*
 * Draws a card for each applicant and one action sheet that all cards share. Pressing a card's
 * menu stores its applicant in asked and opens the sheet; a choice there hands the stored playerId
 * and the decision to the caller. Nothing is sent from here, and the list changes when the caller
 * passes another one.
 */
import { useRef, useState } from 'react'
import { StyleSheet } from 'react-native'

import type { Decision } from '#/api/players'
import { decodeEntities } from '#/core/decodeEntities'
import { getProfileImageUrl } from '#/core/format'
import { APPROVE, REJECT } from '#/core/strings'
import { Avatar } from '#/ui/controls/cards/Avatar'
import { LabeledValueWithBorder, type LabeledValue } from '#/ui/controls/cards/LabeledValueWithBorder'
import { ActionSheetComponent, type ActionSheetHandle } from '#/ui/controls/dialogs/ActionSheetComponent'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Accordion } from '#/ui/kit/Accordion'
import { Box, HStack } from '#/ui/kit/Box'
import { Divider } from '#/ui/kit/Divider'
import { IconButton } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'

/** Somebody who waits for a decision. */
export interface Applicant {
  playerId: number
  /**
   * May hold HTML entities: the sheet's title and the button's label decode it themselves, while
   * HtmlEntitiesText is given it as it is.
   */
  name: string
  picture?: string
  /** What is known of him, two facts side by side. */
  facts: LabeledValue[][]
}

interface ApprovePlayersComponentProps {
  applicants: Applicant[]
  approveRejectCallBack: (playerId: number, decision: Decision) => void
}

/** Everybody who waits. His facts unfold under his name, and the menu beside it decides. */
export function ApprovePlayersComponent({ applicants, approveRejectCallBack }: ApprovePlayersComponentProps) {
  const sheet = useRef<ActionSheetHandle>(null)
  // Undefined until a menu is first pressed. It isn't cleared after a decision, so it names the
  // last applicant asked about.
  const [asked, setAsked] = useState<Applicant>()
  // Calling this decides nothing yet: it returns the handler for a sheet item, made anew at each
  // render around the current asked. Before any menu has been pressed, the handler does nothing.
  const decide = (decision: Decision) => () => asked && approveRejectCallBack(asked.playerId, decision)
  return (
    <Box p={13} style={{ gap: 10 }}>
      {applicants.map((applicant, index) => (
        <Accordion
          // Two users may claim the same player.
          key={index}
          style={styles.card}
          header={
            <>
              <Avatar size={37} logoFilePath={getProfileImageUrl(applicant.picture)} />
              <Box style={{ flex: 1, gap: 3 }}>
                <HtmlEntitiesText text={applicant.name} variant="semiBoldText13Black" isTruncated />
                <Text variant="mediumText11DotColor">{`QX Player ID: ${applicant.playerId}`}</Text>
              </Box>
            </>
          }
          button={
            <IconButton
              name="more"
              label={`Decide on ${decodeEntities(applicant.name)}`}
              size={20}
              onPress={() => {
                // The sheet takes its title and its handlers from this state. Opened without
                // setting it, the sheet would decide on whoever was asked about before.
                setAsked(applicant)
                sheet.current?.open()
              }}
            />
          }
        >
          <Divider />
          <Box p={15} style={{ gap: 14 }}>
            {applicant.facts.map((pair, row) => (
              <HStack key={row} style={{ gap: 12 }}>
                {pair.map((fact) => (
                  <LabeledValueWithBorder key={fact.label} {...fact} />
                ))}
              </HStack>
            ))}
          </Box>
        </Accordion>
      ))}
      <ActionSheetComponent
        ref={sheet}
        title={decodeEntities(asked?.name)}
        actionSheetItems={[
          { title: APPROVE, action: decide('approve') },
          { title: REJECT, action: decide('reject') },
        ]}
      />
    </Box>
  )
}

/**
 * The frame is spread last, so its keys win over those set before it.
 */
const styles = StyleSheet.create({ card: { overflow: 'hidden', ...frame } })
