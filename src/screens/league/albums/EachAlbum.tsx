/*
 * Shows the entries of one album in a grid of three columns, with a carousel for the large view.
 * Both are fed from the same array in the same order, so the index of a pressed cell is also the
 * index of its carousel entry. The press stores that index in state and opens the carousel through
 * its ref.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'
import { useRef, useState } from 'react'
import { FlatList, StyleSheet } from 'react-native'

import { type AlbumPhoto, getAlbumByIdThunk } from '#/api/leagues'
import { useAnswer } from '#/core/answers/useAnswer'
import { getProfileImageUrl } from '#/core/format'
import { useTranslation } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { Box, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Image } from '#/ui/kit/Image'
import { CarouselModal, type CarouselModalHandle } from '#/ui/media/CarouselModal'
import { VideoPage } from '#/ui/media/VideoPage'
import { newDesignColors } from '#/ui/theme/palettes'

import { carouselItemOf, linkedVideo } from './photos'

/** The pictures and videos of an album. A press shows them large, beginning with the pressed one. */
export default function EachAlbum() {
  const { t } = useTranslation()
  const { albumId, clubId } = useRoute<RouteProp<RootRoutes, 'Each album'>>().params
  const answer = useAnswer(getAlbumByIdThunk, { albumId, clubId })
  // The answer is a list whose first element carries the photos. An empty list or one without
  // photos falls back to an empty array, which brings up the placeholder.
  const photos = answer.data?.[0]?.photos ?? []
  const carousel = useRef<CarouselModalHandle>(null)
  const [first, setFirst] = useState(0)
  // The index is kept in state, not in a ref, so that the carousel is rendered again with the new
  // defaultIndex.
  const enlarge = (index: number) => {
    setFirst(index)
    carousel.current?.openModal()
  }
  // Neither the grid nor the carousel may filter or sort on its own, or a press would show another
  // entry. The index in the key keeps it unique even if a photoId repeats. Without a description
  // the label is the position counted from 1.
  return (
    <>
      <FlatList
        data={photos}
        numColumns={3}
        keyExtractor={({ photoId }, index) => `${index} ${photoId}`}
        renderItem={({ item, index }) => (
          <Pressable
            accessibilityLabel={item.description || String(index + 1)}
            onPress={() => enlarge(index)}
            style={styles.cell}
          >
            <Thumbnail {...item} />
          </Pressable>
        )}
        ListEmptyComponent={<NothingThere answer={answer} text={t('GALLERY_EMPTY_MESSAGE')} />}
        contentContainerStyle={styles.page}
        style={{ backgroundColor: newDesignColors.backgroundColor }}
      />
      <CarouselModal ref={carousel} data={photos.map(carouselItemOf)} defaultIndex={first} />
    </>
  )
}

/** Presses on a video open it, they don't play it here. */
function Thumbnail({ imagePath, videoLink }: AlbumPhoto) {
  // A link makes the cell a video even if there is a picture too. A video that is named only in
  // the description still appears as its picture here.
  if (!videoLink) return <Image source={getProfileImageUrl(imagePath)} style={styles.picture} />
  // Undefined for a link without a v parameter, in which case a plain video icon takes the place
  // of the preview.
  const videoId = linkedVideo(videoLink)
  return (
    <Box style={[styles.picture, styles.video]}>
      {videoId ? (
        <VideoPage videoId={videoId} />
      ) : (
        <Box style={{ alignItems: 'center' }}>
          <Icon name="video" size={28} color={newDesignColors.white} />
        </Box>
      )}
    </Box>
  )
}

/**
 * Without pointerEvents 'none' the embedded video could take the touch, and the surrounding
 * Pressable would not enlarge it.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, padding: 10 },
  cell: { width: '33.33%', padding: 5 },
  picture: { height: 110, borderRadius: 10, overflow: 'hidden' },
  video: {
    justifyContent: 'center',
    backgroundColor: newDesignColors.black,
    pointerEvents: 'none',
  },
})
