/*
 * Shows the photos of a match in two columns, asks for them again every 30 seconds, and lets a
 * manager add, select and delete them. A tap opens the carousel as long as nothing is selected,
 * and otherwise changes the selection. Each way of deleting first fills idsToDelete, which opens
 * the dialog, and only its confirmation sends the request. Saving and deleting both run through
 * useBusy, and the list gives way to a loader meanwhile.
 */
import { useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'

import { type GalleryImage, getGalleryImagesThunk } from '#/api/gallery'
import { newest } from '#/core/answers/held'
import { useAnswer } from '#/core/answers/useAnswer'
import { getSkipLogin } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import { CancelButton } from '#/ui/controls/buttons/CancelButton'
import { CustomButton } from '#/ui/controls/buttons/CustomButton'
import { DeleteButton } from '#/ui/controls/buttons/DeleteButton'
import { DeleteModal } from '#/ui/controls/dialogs/DeleteModal'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { TabList } from '#/ui/controls/tabs/TabList'
import { Box, HStack } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { useBusy } from '#/ui/kit/useBusy'
import { CarouselModal, type CarouselModalHandle } from '#/ui/media/CarouselModal'
import { newDesignColors } from '#/ui/theme/palettes'

import type { MatchTabProps } from '../matchTabs'
import { PageFoot } from '../PageFoot'
import { deletePhotos, savePhoto } from './galleryRequests'
import { NewPhoto, type NewPhotoHandle } from './NewPhoto'
import { PhotoTile } from './PhotoTile'

const none: GalleryImage[] = []

/** The gallery tab of a match. Who looks after the match adds and deletes its photos. */
export function GalleryScreen({ clubId, matchId, headers }: MatchTabProps) {
  const { t } = useTranslation()
  const gallery = useAnswer(getGalleryImagesThunk, { clubId, matchId }, { every: 30_000 })
  const images = gallery.data ?? none
  const isManager = headers?.canDeleteScoreCard === 1
  const isGuest = useSelector(getSkipLogin)

  // May still hold ids of photos that are gone. Everything below reads the selection derived from
  // it, never this state itself.
  const [chosen, setChosen] = useState<number[]>([])
  // Somebody else may have deleted some of them.
  const selection = chosen.filter((id) => images.some((image) => image.id === id))
  // Doubles as the state of the dialog, which is open as long as there are ids in here.
  const [idsToDelete, setIdsToDelete] = useState<number[]>([])
  // A position in the images, not an id. The carousel gets positions as its ids as well, so the
  // two must stay in the same order.
  const [shownFirst, setShownFirst] = useState(0)
  const carousel = useRef<CarouselModalHandle>(null)
  const newPhoto = useRef<NewPhotoHandle>(null)
  const { isBusy, run } = useBusy()

  // Starts from the selection, so ids of vanished photos are dropped on the way: with 3 and 5
  // chosen and 3 gone, a tap on 7 stores 5 and 7.
  const toggle = (id: number) =>
    setChosen(selection.includes(id) ? selection.filter((other) => other !== id) : [...selection, id])
  const show = (index: number) => {
    setShownFirst(index)
    carousel.current?.openModal()
  }
  const closeDialog = () => setIdsToDelete([])
  // Closing the dialog empties the state only for the next render; this function still has the ids
  // of the render it was made in, so the request gets them all. If the request reports failure,
  // the selection is kept for another try. The gallery is loaded anew in both cases.
  const deleteAll = async () => {
    closeDialog()
    if (await deletePhotos({ clubId, matchId }, idsToDelete)) setChosen([])
    await newest(getGalleryImagesThunk, { clubId, matchId })
  }

  // False for guests and for those who don't manage the match, and React renders nothing for
  // false. The same button serves the empty gallery and the foot of a filled one.
  const addButton = isManager && !isGuest && (
    <CustomButton
      title={t('ADD_IMAGE')}
      textVariant="mediumText12White"
      prefix={<Icon name="add" size={16} color={newDesignColors.white} />}
      onPress={() => newPhoto.current?.pick()}
    />
  )
  // A long press by a manager starts a selection with just this photo. Nobody else can start one,
  // so for them a tap always opens the carousel. Without onDelete the tile has nothing to call for
  // deleting.
  const tile = (image: GalleryImage, index: number) => (
    <PhotoTile
      image={image}
      isSelected={selection.includes(image.id)}
      onPress={() => (selection.length ? toggle(image.id) : show(index))}
      onLongPress={() => isManager && setChosen([image.id])}
      onDelete={isManager ? () => setIdsToDelete([image.id]) : undefined}
    />
  )
  // The list gets every other image only to have one entry per row; the tiles are looked up in the
  // full array by row number. Five images make three rows, and the last one asks for positions 4
  // and 5, of which 5 is missing and leaves an empty half. The dialogs and the carousel stand
  // outside of the busy branch, so they stay mounted while a request runs.
  return (
    <>
      {isBusy ? (
        <Box h={200}>
          <LoaderComponent />
        </Box>
      ) : (
        <TabList
          data={images.filter((_, index) => index % 2 === 0)}
          keyOf={({ id }) => id}
          renderRow={(_, row) => (
            <HStack style={styles.row}>
              {[2 * row, 2 * row + 1].map((index) => (
                <Box key={index} style={{ flex: 1 }}>
                  {images[index] && tile(images[index], index)}
                </Box>
              ))}
            </HStack>
          )}
          footer={<Box h={80} />}
          empty={
            <Box pb={20} style={{ gap: 10 }}>
              <NothingThere
                answer={gallery}
                text={t(isManager ? 'SCORECARD_GALLERY_EMPTY_CAN_ADD' : 'SCORECARD_GALLERY_EMPTY')}
                hideImage
              />
              {!gallery.isLoading && addButton}
            </Box>
          }
        />
      )}
      {!isBusy && images.length > 0 && (
        <PageFoot>
          {selection.length ? (
            <HStack style={styles.foot}>
              <CancelButton title={t('CANCEL')} onPress={() => setChosen([])} />
              <DeleteButton title={`Delete (${selection.length})`} onPress={() => setIdsToDelete(selection)} />
            </HStack>
          ) : (
            addButton && <Box style={styles.floating}>{addButton}</Box>
          )}
        </PageFoot>
      )}
      <NewPhoto
        ref={newPhoto}
        onSave={async (photo) => {
          // The outcome is carried out of the callback in this variable, as NewPhoto is to be told
          // whether the photo was saved. It stays false unless savePhoto says otherwise, and the
          // selection is cleared only on success.
          let isSaved = false
          await run(async () => {
            isSaved = await savePhoto({ clubId, matchId }, photo)
            if (isSaved) setChosen([])
          })
          return isSaved
        }}
      />
      <DeleteModal
        showModal={idsToDelete.length > 0}
        headerTitle="Delete"
        description={`Are you sure you want to delete this ${idsToDelete.length > 1 ? 'images' : 'image'}?`}
        onClose={closeDialog}
        onClickCancel={closeDialog}
        onClickOk={() => void run(deleteAll)}
      />
      <CarouselModal
        ref={carousel}
        data={images.map(({ path }, id) => ({ id, imagePath: path }))}
        defaultIndex={shownFirst}
      />
    </>
  )
}

/**
 * The floating button is taken out of the layout and lies over the list, whose footer of 80 lets
 * the last row be scrolled clear of it.
 */
const styles = StyleSheet.create({
  row: { gap: 10, paddingHorizontal: 13, paddingTop: 10 },
  foot: { gap: 10, padding: 13, backgroundColor: newDesignColors.white },
  floating: { position: 'absolute', bottom: 20, right: 20 },
})
