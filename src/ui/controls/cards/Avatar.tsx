import { decodeEntities } from '#/core/decodeEntities'
import { getNameLetters, getProfileImageUrl } from '#/core/format'

import { Box } from '../../kit/Box'
import { Image } from '../../kit/Image'
import { Text } from '../../kit/Text'
import { newDesignColors } from '../../theme/palettes'

interface AvatarProps {
  size: number
  /** Its initials stand in for a missing picture. */
  title?: string
  /** A path of the service. What leads elsewhere shows as the default picture. */
  logoFilePath?: string | null
  fontSize?: number
}

export function Avatar({ size, title = '', logoFilePath, fontSize = 13 }: AvatarProps) {
  const circle = { width: size, height: size, borderRadius: size / 2 }
  if (logoFilePath) {
    const source = getProfileImageUrl(logoFilePath)
    return <Image source={source} style={[circle, { backgroundColor: newDesignColors.white }]} />
  }
  // The colour lets the ground shine through, which hides the letters on a dark card.
  return (
    <Box bg={newDesignColors.white} style={circle}>
      <Box
        bg={newDesignColors.primaryColor50Opacity}
        style={[circle, { alignItems: 'center', justifyContent: 'center' }]}
      >
        <Text variant="textSemiBold13HeaderBackGroundColor" style={{ fontSize }}>
          {getNameLetters(decodeEntities(title))}
        </Text>
      </Box>
    </Box>
  )
}
