/*
 * Lets the writer of a post choose who may see it, and keep that choice as the default for later
 * posts. The marked card and the tick are local until Continue is pressed; only then is the
 * default stored and the choice handed to the parent. The dialog doesn't close itself: it is shown
 * for as long as it is mounted, and the parent takes it away.
 */
import { useState } from 'react'
import { Animated, type ViewStyle } from 'react-native'

import type { Audience } from '#/api/posts'
import { useTranslation } from '#/i18n'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { CheckBox } from '#/ui/controls/inputs/CheckBox'
import { Box, Pressable } from '#/ui/kit/Box'
import { move } from '#/ui/kit/motion'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'

import { audienceOf, audiences, defaultAudience, keepDefaultAudience } from './audiences'

/**
 * `audience` is the one marked at first. `onChoose` gets the marked one, even if it is unchanged,
 * and `onClose` carries no choice.
 */
interface AudienceDialogProps {
  audience: Audience
  onChoose: (audience: Audience) => void
  onClose: () => void
}

export function AudienceDialog({ audience, onChoose, onClose }: AudienceDialogProps) {
  const { t } = useTranslation()
  // Read from the prop only on mounting. The parent mounts the dialog anew for each opening, so
  // the mark starts from the post's current audience and an abandoned one is forgotten.
  const [marked, setMarked] = useState(audience)
  const [isDefault, setIsDefault] = useState(false)
  // The default is written before the parent hears of the choice. Without the tick the choice
  // counts for this post alone and the stored default stays as it was.
  const choose = () => {
    if (isDefault) keepDefaultAudience(marked)
    onChoose(marked)
  }
  // The sentence on the default reads what is stored, not what is marked, so it doesn't change as
  // the user tries the cards.
  return (
    <ModalComponent
      showModal
      headerTitle={t('POST_AUDIENCE')}
      disableCancelButton
      rightButtonTitle={t('CONTINUE')}
      onClickOk={choose}
      onClose={onClose}
    >
      <Box py={10} style={{ gap: 10 }}>
        <Text variant="semiBoldText12Black">Who can see this post?</Text>
        <Text variant="mediumText11DotColor">Your post may appear in Feed, on your profile in search results.</Text>
        <Text variant="mediumText11DotColor">
          Your default audience is set to {audienceOf(defaultAudience()).value}. You can change the audience of this
          specific post.
        </Text>
        <Box p={12} style={[frame, { gap: 10 }]}>
          <Text variant="semiBoldText12Black">{t('CHOOSE_AUDIENCE')}</Text>
          {audiences.map(({ id, title, value }) => (
            <AudienceCard key={id} title={title} value={value} isMarked={id === marked} onPress={() => setMarked(id)} />
          ))}
          <CheckBox label={t('SET_AS_DEFAULT_AUDIENCE')} checked={isDefault} onPress={setIsDefault} />
        </Box>
      </Box>
    </ModalComponent>
  )
}

interface AudienceCardProps {
  title: string
  value: string
  isMarked: boolean
  onPress: () => void
}

/** Gives way a little under the finger. */
function AudienceCard({ title, value, isMarked, onPress }: AudienceCardProps) {
  // Kept in state with a lazy initialiser, so one animated value lasts through all renders of the
  // card. A new one on each render would lose the running movement. It goes to 0.95 while the card
  // is pressed and back to 1 on release.
  const [scale] = useState(() => new Animated.Value(1))
  return (
    <Animated.View style={{ transform: [{ scale }] }}>
      <Pressable
        accessibilityRole="radio"
        aria-checked={isMarked}
        onPressIn={() => move(scale, 0.95, 100).start()}
        onPressOut={() => move(scale, 1, 100).start()}
        onPress={onPress}
        style={card}
      >
        <Box style={{ flex: 1 }}>
          <Text variant="mediumText10DotColor">{title}</Text>
          <Text variant="semiBoldText12Black">{value}</Text>
        </Box>
        <Box style={ring}>{isMarked && <Box w={10} h={10} rounded={5} bg={newDesignColors.primaryColor} />}</Box>
      </Pressable>
    </Animated.View>
  )
}

const card: ViewStyle = {
  ...frame,
  flexDirection: 'row',
  alignItems: 'center',
  paddingHorizontal: 12,
  paddingVertical: 8,
}
/**
 * A width of 18 with a radius of 9 makes a circle. Inside its border of 1 there are 16 left, so
 * the dot of 10 has 3 free on each side.
 */
const ring: ViewStyle = {
  width: 18,
  height: 18,
  alignItems: 'center',
  justifyContent: 'center',
  borderWidth: 1,
  borderRadius: 9,
  borderColor: newDesignColors.primaryColor,
}
