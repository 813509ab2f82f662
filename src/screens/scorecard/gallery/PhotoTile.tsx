/*
 * Draws one gallery photo as a tile with its title and description, which can be pressed,
 * long-pressed and marked as selected. The tile keeps no state: selection and reactions come from
 * the owner. The trash button appears if `onDelete` is given, and it sits beside the pressable
 * area instead of inside it, so that deleting doesn't also count as a press on the tile.
 */
import { StyleSheet } from 'react-native'

import type { GalleryImage } from '#/api/gallery'
import { getFileExtension, getProfileImageUrl } from '#/core/format'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, Pressable } from '#/ui/kit/Box'
import { IconButton } from '#/ui/kit/Icon'
import { Image } from '#/ui/kit/Image'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'

interface PhotoTileProps {
  image: GalleryImage
  isSelected: boolean
  onPress: () => void
  onLongPress: () => void
  /** For those who look after the gallery. */
  onDelete?: () => void
}

export function PhotoTile({ image, isSelected, onPress, onLongPress, onDelete }: PhotoTileProps) {
  const { title, description, path } = image
  const extension = getFileExtension(path)
  return (
    <Box style={[styles.tile, isSelected && { borderColor: newDesignColors.primaryColor }]}>
      <Pressable
        aria-label={title || 'Photo'}
        isOn={isSelected}
        onPress={onPress}
        onLongPress={onLongPress}
        style={{ flex: 1 }}
      >
        <Image source={getProfileImageUrl(path)} contentFit="cover" style={{ height: 100 }} />
        <Box style={[styles.texts, onDelete && styles.besideIcon]}>
          {!!title && (
            <HtmlEntitiesText
              text={extension ? `${title}.${extension}` : title}
              variant="semiBoldText11Black"
              isTruncated
            />
          )}
          {!!description && <HtmlEntitiesText text={description} variant="regularText10DotColor" numberOfLines={2} />}
        </Box>
      </Pressable>
      {onDelete && <IconButton name="trash" label="Delete" size={18} onPress={onDelete} style={styles.delete} />}
    </Box>
  )
}

/**
 * The border is 2 wide whether selected or not, so selecting changes its colour without moving the
 * content. The trash icon is placed by hand: 109 from the top puts it just under the image of
 * height 100. At 8 from the right with a size of 18 it takes 26, and the padding of 32 keeps the
 * texts clear of it.
 */
const styles = StyleSheet.create({
  tile: { ...frame, flex: 1, borderWidth: 2, overflow: 'hidden' },
  texts: { gap: 3, minHeight: 36, padding: 8 },
  besideIcon: { paddingRight: 32 },
  delete: { position: 'absolute', right: 8, top: 109 },
})
