/*
 * Uploads picked files and keeps their stored paths in the form. A press on the picker opens the
 * sheet, the sheet hands its files to `upload`, and the paths that come back are added to the
 * value. Until then the picker is locked and shows a loader. Stored files are listed below, where
 * they can be opened and, unless the field is read-only, removed.
 */
import { useRef, type ReactNode } from 'react'
import type { ViewStyle } from 'react-native'

import { getFileExtension, getFilenameFromUri, getFileUrl, getProfileImageUrl } from '#/core/format'
import { useTranslation } from '#/i18n'
import type { PickedFile } from '#/platform/files'

import { ShowToast } from '../../controls/dialogs/ShowToast'
import { LoaderComponent } from '../../controls/placeholders/LoaderComponent'
import { Box, HStack, Pressable } from '../../kit/Box'
import { Icon, IconButton } from '../../kit/Icon'
import { Image } from '../../kit/Image'
import { Text } from '../../kit/Text'
import { handleOpenFile } from '../../media/documents'
import { EditIcon } from '../../media/EditIcon'
import { FileIcon, fileIconObj } from '../../media/FileIcon'
import { GalleryActionSheet, type GalleryActionSheetHandle } from '../../media/GalleryActionSheet'
import { uploadFile, uploadTeamLogo } from '../../media/upload'
import { newDesignColors } from '../../theme/palettes'
import type { FormFieldProps } from '../fieldTypes'
import { ErrorMessage } from '../parts/ErrorMessage'
import { useSubmitHold } from '../submitHold'
import { useFormValue } from '../useFormValue'

/** Stores each picked file at once. The value is the list of their paths. */
export function UploadField({
  identifier,
  uploadType,
  leagueOfTeam,
  disableDocUpload = false,
  readonly,
}: FormFieldProps<'upload'>) {
  const { value: paths = [], store } = useFormValue<string[]>(identifier)
  // `waitFor` gets the promise of the whole upload, and `isUploading` locks the picker meanwhile.
  const { isWaiting: isUploading, waitFor } = useSubmitHold(identifier)
  const sheet = useRef<GalleryActionSheetHandle>(null)
  const isProfile = uploadType === 'profile'

  const upload = async (files: PickedFile[]) => {
    // The uploads run side by side and the results keep the order of the picks. Each has to
    // resolve, with a `path` or a `failure`: a single rejection would lose the paths of the
    // others.
    const results = await Promise.all(
      files.map((file) => (leagueOfTeam ? uploadTeamLogo(file, leagueOfTeam) : uploadFile(file))),
    )
    // Failures become empty lists and drop out: a path, a failure and a path leave two paths.
    const stored = results.flatMap((result) => ('path' in result ? result.path : []))
    const failed = results.find((result) => 'failure' in result)
    // Works on the list as it is now, since files may have been removed during the upload. A
    // profile picture replaces the old one, and the check on the length keeps that one if nothing
    // was stored.
    if (stored.length) store((current) => (isProfile ? stored : [...(current ?? []), ...stored]))
    // However many files failed, one message is shown, that of the first. A new profile picture
    // gets no message, as it can be seen.
    if (failed) ShowToast({ title: failed.failure, variant: 'Error' })
    else if (!isProfile) ShowToast({ title: 'File Uploaded Successfully' })
  }

  // Both take the same props, so the rest of the field needn't know which one is drawn.
  const Picker = isProfile ? ProfilePicture : UploadCard
  // Files are keyed and removed by position as well as path, so of two equal paths just the
  // pressed one goes. New files are added at the end, which leaves the earlier positions valid.
  return (
    <Box>
      <Picker
        path={paths[0]}
        takesDocuments={!disableDocUpload}
        isLocked={isUploading || readonly}
        onPress={() => sheet.current?.openModal()}
      >
        {isUploading && <LoaderComponent text="Uploading" />}
      </Picker>
      <ErrorMessage identifier={identifier} />
      {paths.map((path, position) => (
        <StoredFile
          key={`${position} ${path}`}
          path={path}
          onRemove={readonly ? undefined : () => store((current) => current.filter((_, index) => index !== position))}
        />
      ))}
      <GalleryActionSheet
        ref={sheet}
        enableDocUpload={!isProfile && !disableDocUpload}
        getData={(files) => waitFor(upload(files))}
      />
    </Box>
  )
}

interface PickerProps {
  /** The first file that is stored. */
  path?: string
  /**
   * Changes the wording of the card. What the sheet offers is set apart from it, by
   * `enableDocUpload`.
   */
  takesDocuments: boolean
  isLocked: boolean
  onPress: () => void
  /** Stands in place of its content. */
  children: ReactNode
}

/**
 * `children` is false when nothing is being uploaded, and then the usual content shows.
 */
function UploadCard({ takesDocuments, isLocked, onPress, children }: PickerProps) {
  const { t } = useTranslation()
  return (
    <Pressable disabled={isLocked} onPress={onPress} style={card}>
      {children || (
        <>
          <Icon name="circledUp" size={30} />
          <Text variant="semiBoldText12Black">{t(takesDocuments ? 'UPLOAD_IMAGE_OR_DOC' : 'UPLOAD_IMAGE')}</Text>
          <Text variant="mediumText10DotColor">
            {t(takesDocuments ? 'UPLOAD_IMAGE_OR_DOC_SIZE_LIMIT' : 'UPLOAD_IMAGE_SIZE_LIMIT')}
          </Text>
        </>
      )}
    </Pressable>
  )
}

/**
 * The loader takes the place of the picture but not of the edit icon, so the lock is checked in
 * the icon's press. A radius of 53, half of 106, makes the picture round.
 */
const ProfilePicture = ({ path, isLocked, onPress, children }: PickerProps) => (
  <Box h={106} style={{ alignSelf: 'center', minWidth: 106 }}>
    {children || <Image source={getProfileImageUrl(path)} style={{ width: 106, height: 106, borderRadius: 53 }} />}
    <EditIcon
      label="Change picture"
      onPress={() => !isLocked && onPress()}
      style={{ position: 'absolute', right: 0, bottom: 0 }}
    />
  </Box>
)

/** A press opens the file. */
function StoredFile({ path, onRemove }: { path: string; onRemove?: () => void }) {
  const fileUrl = getFileUrl(path)
  const fileName = getFilenameFromUri(path) ?? ''
  // An extension without an entry gives undefined, and the file is then shown as a picture from
  // its own path.
  const kind = fileIconObj[getFileExtension(path) ?? '']
  return (
    <HStack style={row}>
      <Pressable onPress={() => handleOpenFile({ fileUrl, fileName })} style={file}>
        <Box w={53} style={{ alignItems: 'center' }}>
          {kind ? (
            <FileIcon {...kind} />
          ) : (
            <Image source={getProfileImageUrl(path)} style={{ width: 53, height: 35, borderRadius: 4 }} />
          )}
        </Box>
        <Text variant="mediumText12Black" isTruncated style={{ flex: 1 }}>
          {fileName}
        </Text>
      </Pressable>
      {onRemove && <IconButton name="trash" label={`Remove ${fileName}`} size={20} onPress={onRemove} />}
    </HStack>
  )
}

const card: ViewStyle = {
  height: 120,
  alignItems: 'center',
  justifyContent: 'center',
  gap: 6,
  borderWidth: 1,
  borderStyle: 'dashed',
  borderRadius: 15,
  borderColor: newDesignColors.dotColor,
  backgroundColor: newDesignColors.white,
}
const row: ViewStyle = { alignItems: 'center', gap: 10, marginTop: 8, paddingRight: 12 }
/**
 * Takes the width that the delete button leaves, so that nearly the whole row opens the file.
 */
const file: ViewStyle = { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 }
