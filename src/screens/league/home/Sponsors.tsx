/*
 * Shows sponsors as framed cells with picture and title, which wrap after every second one. Title
 * and link default to empty strings, and a link that isn't a web address disables the press.
 */
import { StyleSheet } from 'react-native'

import type { SponsorItem } from '#/api/leagues'
import { getProfileImageUrl, isWebAddress } from '#/core/format'
import { openWebPage } from '#/screens/shared/openWebPage'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { HStack, Pressable } from '#/ui/kit/Box'
import { Image } from '#/ui/kit/Image'
import { frame } from '#/ui/theme/frame'

/** Two beside each other. A press opens the sponsor's page, if it is one of the web. */
export const Sponsors = ({ sponsors }: { sponsors: SponsorItem[] }) => (
  <HStack style={{ flexWrap: 'wrap', gap: 10 }}>
    {sponsors.map(({ title = '', imagePath, link = '' }, index) => (
      <Pressable
        key={index}
        disabled={!isWebAddress(link)}
        onPress={() => openWebPage(link, title)}
        style={styles.cell}
      >
        <Image source={getProfileImageUrl(imagePath)} style={styles.picture} contentFit="contain" />
        <HtmlEntitiesText text={title} variant="mediumText12Black" isTruncated />
      </Pressable>
    ))}
  </HStack>
)

/**
 * Two cells take 96%, which leaves 4% for the gap of 10: in a width of 300 that is 144 + 144 + 10
 * = 298. A single sponsor keeps its half.
 */
const styles = StyleSheet.create({
  cell: { width: '48%', alignItems: 'center', gap: 8, padding: 10, ...frame },
  picture: { width: '100%', maxWidth: 153, height: 90 },
})
