/*
 * Shows the signed-in user's picture and name above a form. With an audience it adds a pill that
 * names the current one and opens the dialog to change it; the poll form passes none and so has no
 * pill. The value belongs to the parent, and the pill keeps only whether the dialog is open.
 */
import { useState } from 'react'
import type { ViewStyle } from 'react-native'
import { useSelector } from 'react-redux'

import type { Audience } from '#/api/posts'
import { getUserLoginDetails } from '#/core/state/selectors'
import { Avatar } from '#/ui/controls/cards/Avatar'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'

import { AudienceDialog } from './AudienceDialog'
import { audienceOf } from './audiences'

/** Who writes. */
export function PostProfileInfo({ audience }: { audience?: AudiencePillProps }) {
  // The login details may be missing, and the defaults keep the word "undefined" out of the name.
  const { fName = '', lName = '', profileImage } = useSelector(getUserLoginDetails) ?? {}
  const name = `${fName} ${lName}`
  return (
    <HStack style={{ alignItems: 'center', gap: 10 }}>
      <Avatar size={40} logoFilePath={profileImage} title={name} />
      <Box style={{ flex: 1, alignItems: 'flex-start', gap: 4 }}>
        <Text variant="semiBoldText12Black">{name}</Text>
        {audience && <AudiencePill {...audience} />}
      </Box>
    </HStack>
  )
}

interface AudiencePillProps {
  value: Audience
  onChoose: (audience: Audience) => void
}

/** Tells for whom he writes. */
function AudiencePill({ value, onChoose }: AudiencePillProps) {
  // The dialog is mounted only while this is true, so each opening starts from the current value
  // with the default box unticked.
  const [isChoosing, setIsChoosing] = useState(false)
  return (
    <>
      <Pressable onPress={() => setIsChoosing(true)} hitSlop={10} style={pill}>
        <Text variant="mediumText10Black">{audienceOf(value).value}</Text>
        <Icon name="chevronDown" size={12} color={newDesignColors.black} />
      </Pressable>
      {isChoosing && (
        <AudienceDialog
          audience={value}
          onClose={() => setIsChoosing(false)}
          onChoose={(audience) => {
            // The dialog leaves closing to its parent on Continue too, so without this line it
            // would stay open after the choice.
            setIsChoosing(false)
            onChoose(audience)
          }}
        />
      )}
    </>
  )
}

const pill: ViewStyle = {
  ...frame,
  flexDirection: 'row',
  alignItems: 'center',
  gap: 4,
  paddingHorizontal: 10,
  paddingVertical: 3,
}
