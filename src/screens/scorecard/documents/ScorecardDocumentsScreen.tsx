/*
 * Lists the documents of a match as tiles in two columns and opens one when it is pressed. The
 * links come with the route, so nothing is loaded here, and each tile derives its address, name
 * and extension from its link alone. An empty list shows a message instead.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'
import { FlatList, StyleSheet } from 'react-native'

import { getFileExtension, getFilenameFromUri, getFileUrl } from '#/core/format'
import { useTranslation } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import { EmptyDataComponent } from '#/ui/controls/placeholders/EmptyDataComponent'
import { Box, Pressable } from '#/ui/kit/Box'
import { Image } from '#/ui/kit/Image'
import { handleOpenFile } from '#/ui/media/documents'
import { DocumentIcon } from '#/ui/media/FileIcon'
import { gradient } from '#/ui/theme/gradient'
import { newDesignColors } from '#/ui/theme/palettes'

/** The scoresheets, reports and photos of a match. */
export default function ScorecardDocumentsScreen() {
  const { t } = useTranslation()
  // The route has to bring an array, if only an empty one, as its length is read below. The index
  // in the key keeps two equal links apart, and the style of the column wrapper is set only when
  // there are rows to wrap.
  const { links } = useRoute<RouteProp<RootRoutes, 'ScorecardDocumentsScreen'>>().params
  return (
    <FlatList
      data={links}
      numColumns={2}
      keyExtractor={(link, index) => `${index} ${link}`}
      renderItem={({ item }) => <Document link={item} />}
      ListEmptyComponent={<EmptyDataComponent title={t('NO_DOCUMENTS_FOUND')} />}
      columnWrapperStyle={links.length ? styles.gaps : undefined}
      contentContainerStyle={[styles.gaps, styles.page]}
      style={{ backgroundColor: newDesignColors.backgroundColor }}
    />
  )
}

/** A picture shows itself, any other document the icon of its kind. */
function Document({ link }: { link: string }) {
  const fileUrl = getFileUrl(link)
  const fileName = getFilenameFromUri(link) ?? ''
  // Lower case lets "JPG" count as a picture like "jpg". A link without an extension gives an
  // empty text, which is in no list of pictures, so it gets the icon.
  const extension = getFileExtension(link)?.toLowerCase() ?? ''
  return (
    <Pressable
      accessibilityLabel={fileName}
      onPress={() => void handleOpenFile({ fileUrl, fileName })}
      style={styles.tile}
    >
      {['jpg', 'jpeg', 'png'].includes(extension) ? (
        <Image source={fileUrl} contentFit="contain" style={styles.picture} />
      ) : (
        <DocumentIcon extension={extension} />
      )}
      <Box style={[StyleSheet.absoluteFill, gradient('#00000000', '#00000080', 'bottom')]} />
    </Pressable>
  )
}

/**
 * The gaps are used twice, between the rows and between the two tiles of a row. As the page grows,
 * a short or empty list still fills the height of the screen.
 */
const styles = StyleSheet.create({
  gaps: { gap: 10 },
  page: { flexGrow: 1, padding: 13 },
  tile: {
    // Of the last row, too, when it has one tile.
    flex: 0.5,
    height: 140,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: newDesignColors.white,
  },
  picture: { width: '100%', height: '100%' },
})
