/*
 * Shows a list of pictures and videos in a dialog, one page at a time. A parent opens it through
 * the ref; from then on the open state lives here, and the dialog's button or its close request
 * ends it. The carousel reports where each page is on its way, and fadeThrough turns that place
 * into opacity, shift and scale. What a page holds is chosen item by item.
 */
import { useImperativeHandle, useState, type Ref } from 'react'
import { useWindowDimensions, type ViewStyle } from 'react-native'

import { getProfileImageUrl } from '#/core/format'
import { useTranslation } from '#/i18n'

import { ModalComponent } from '../controls/dialogs/ModalComponent'
import { EmptyDataComponent } from '../controls/placeholders/EmptyDataComponent'
import { Box } from '../kit/Box'
import { Image } from '../kit/Image'
import { newDesignColors } from '../theme/palettes'
import { PagedCarousel, type PagePlace } from './PagedCarousel'
import { VideoPage } from './VideoPage'

export interface CarouselItem {
  id: string | number
  /** A path of the service. */
  imagePath?: string
  /** The id of a YouTube video, shown when there is no picture. */
  videoUrl?: string
}

export interface CarouselModalHandle {
  openModal: () => void
}

interface CarouselModalProps {
  ref: Ref<CarouselModalHandle>
  data: CarouselItem[]
  /** The page that every opening starts with. */
  defaultIndex?: number
}

/** Shows pictures and videos large. */
export function CarouselModal({ ref, data, defaultIndex = 0 }: CarouselModalProps) {
  const { t } = useTranslation()
  const [isOpen, setIsOpen] = useState(false)
  // The setter stays the same between renders, so the handle can be made once, without
  // dependencies.
  useImperativeHandle(ref, () => ({ openModal: () => setIsOpen(true) }), [])
  const close = () => setIsOpen(false)
  const { width, height } = useWindowDimensions()
  // The carousel and fadeThrough must get the same width: a page at place 1 lies one page to the
  // right and is shifted back by exactly pageWidth, so pages stay stacked while they fade. In a
  // window 390 wide, that is 330.
  const pageWidth = width - 60
  return (
    <ModalComponent
      showModal={isOpen}
      onClose={close}
      onClickOk={close}
      rightButtonTitle={t('CLOSE')}
      disableCancelButton
      hideCloseIcon
      contentStyle={{ minHeight: 0.7 * height }}
    >
      <Box pt={8} style={{ alignItems: 'center' }}>
        <PagedCarousel
          data={data}
          renderItem={({ item }) => <Page {...item} />}
          width={pageWidth}
          height={0.58 * height}
          defaultIndex={defaultIndex}
          animatePage={fadeThrough(pageWidth)}
        />
      </Box>
    </ModalComponent>
  )
}

/** The page that leaves grows and fades. The next one waits above it, small and transparent. */
const fadeThrough = (pageWidth: number) => (place: PagePlace) => ({
  opacity: place.interpolate({ inputRange: [-0.75, 0, 1], outputRange: [0, 1, 0], extrapolate: 'clamp' }),
  transform: [
    { translateX: place.interpolate({ inputRange: [-1, 1], outputRange: [pageWidth, -pageWidth] }) },
    { scale: place.interpolate({ inputRange: [-1, 0, 1], outputRange: [1.25, 1, 0.25], extrapolate: 'clamp' }) },
  ],
})

/**
 * A picture wins over a video. The id becomes part of the embed address, so it may hold only
 * letters, digits, underscores and hyphens; a full address, with its colon and slashes, gets the
 * empty notice instead.
 */
function Page({ imagePath, videoUrl }: CarouselItem) {
  const { t } = useTranslation()
  return (
    <Box style={page}>
      {imagePath ? (
        <Image source={getProfileImageUrl(imagePath)} contentFit="contain" style={{ flex: 1 }} />
      ) : videoUrl && /^[\w-]+$/.test(videoUrl) ? (
        <Box h={180}>
          <VideoPage videoId={videoUrl} />
        </Box>
      ) : (
        <EmptyDataComponent title={t('GALLERY_NO_SINGLE_IMAGE')} />
      )}
    </Box>
  )
}

const page: ViewStyle = {
  flex: 1,
  justifyContent: 'center',
  overflow: 'hidden',
  borderWidth: 1,
  borderRadius: 10,
  borderColor: newDesignColors.borderColor,
}
