/*
 * Lists the albums of a league or of one team as cards in rows of two, and a press on a card opens
 * that album. The flat answer is cut into pairs, each pair becomes one row of the list, and each
 * album in it one card. Refreshing reloads the same answer, which also feeds the placeholder for
 * an empty list.
 */
import { StyleSheet } from 'react-native'

import type { Id } from '#/api/ids'
import { type AlbumItem, getAlbumsThunk } from '#/api/leagues'
import { useAnswer } from '#/core/answers/useAnswer'
import { decodeEntities } from '#/core/decodeEntities'
import { getNameLetters, getProfileImageUrl } from '#/core/format'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { TabList } from '#/ui/controls/tabs/TabList'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Image } from '#/ui/kit/Image'
import { Text } from '#/ui/kit/Text'
import { gradient } from '#/ui/theme/gradient'
import { newDesignColors } from '#/ui/theme/palettes'

import { inPairs } from './inPairs'

/**
 * Translation keys by the kind of page. Its keys also define which values the page property
 * accepts, so a new kind of page starts here.
 */
const emptyTexts = {
  league: 'LEAGUE_ALBUMS_EMPTY_NORMAL',
  series: 'SERIES_ALBUMS_EMPTY',
  team: 'TEAM_ALBUMS_EMPTY',
} as const

interface AlbumsScreenProps {
  /**
   * Picks only the text for an empty list. What is asked for depends on clubId and teamId alone.
   */
  page: keyof typeof emptyTexts
  clubId: Id
  /** Shows the albums of one team; else those of the league. */
  teamId?: Id
}

/** Albums, two beside each other. */
export function AlbumsScreen({ page, clubId, teamId }: AlbumsScreenProps) {
  const { t } = useTranslation()
  const answer = useAnswer(getAlbumsThunk, { clubId, teamId })
  // Three albums a, b, c become the rows [a, b] and [c], and a missing answer becomes no rows. A
  // pair is never empty, so its first album can lend its id as the key of the row.
  return (
    <TabList
      data={inPairs(answer.data)}
      keyOf={([{ albumId }]) => albumId}
      renderRow={(pair) => (
        <HStack style={styles.pair}>
          {pair.map((album) => (
            <AlbumCard key={album.albumId} album={album} clubId={clubId} />
          ))}
        </HStack>
      )}
      empty={<NothingThere answer={answer} text={t(emptyTexts[page])} hideImage />}
      onRefresh={answer.reload}
    />
  )
}

function AlbumCard({ album, clubId }: { album: AlbumItem; clubId: Id }) {
  const { albumId, albumDate, noOfPhotos = 0, coverPhoto } = album
  // Decoded once here, because the same name serves as accessibility label, as source of the
  // initials, as visible text and as parameter of the opened screen.
  const name = decodeEntities(album.name)
  // Later children are painted over earlier ones. The gradient, from clear to half black at the
  // bottom, has to follow the picture to darken it, and precede the photo count and the texts so
  // that these stay bright.
  return (
    <Pressable
      accessibilityLabel={name}
      onPress={() => openScreen('Each album', { albumId, albumName: name, clubId })}
      style={styles.card}
    >
      {coverPhoto?.imagePath ? (
        <Image source={getProfileImageUrl(coverPhoto.imagePath)} style={StyleSheet.absoluteFill} />
      ) : (
        <Box style={styles.initials}>
          <Text variant="semiBoldText20Black">{getNameLetters(name)}</Text>
        </Box>
      )}
      <Box style={[StyleSheet.absoluteFill, gradient('#00000000', '#00000080', 'bottom')]} />
      <HStack style={styles.photos}>
        <Icon name="image" size={12} />
        <Text variant="mediumText10Primary">{noOfPhotos}</Text>
      </HStack>
      <Box style={styles.texts}>
        <Text variant="mediumText12White" numberOfLines={2}>
          {name}
        </Text>
        <Text variant="mediumText10White">{albumDate}</Text>
      </Box>
    </Pressable>
  )
}

/**
 * Two cards take 97% of the row, and the remaining 3% must hold the gap of 10. On a screen 360
 * wide the padding leaves 334, so two cards of about 162 and the gap just fit.
 */
const styles = StyleSheet.create({
  pair: { gap: 10, paddingHorizontal: 13, paddingBottom: 10 },
  card: {
    // The last one may stand alone.
    width: '48.500%',
    height: 140,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: newDesignColors.primaryColor50Opacity,
  },
  initials: {
    width: 65,
    height: 65,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 33,
    backgroundColor: newDesignColors.selectedPollColor,
  },
  photos: {
    position: 'absolute',
    top: 8,
    right: 8,
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 10,
    backgroundColor: newDesignColors.white,
  },
  texts: { position: 'absolute', right: 10, bottom: 8, left: 10 },
})
