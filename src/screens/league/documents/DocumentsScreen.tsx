/*
 * Lists the documents of a league as cards with an icon, name, description, date and size. A press
 * hands the file's address and a file name built from the document's name to the opener. The card
 * styles are those of the other league lists.
 */
import type { Id } from '#/api/ids'
import { getDocumentsThunk, type LeagueDocument } from '#/api/leagues'
import { useAnswer } from '#/core/answers/useAnswer'
import { formatDate } from '#/core/dates'
import { convertFileSize, getFileExtension, getFileUrl } from '#/core/format'
import { useTranslation } from '#/i18n'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { TabList } from '#/ui/controls/tabs/TabList'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { handleOpenFile } from '#/ui/media/documents'
import { DocumentIcon } from '#/ui/media/FileIcon'

import { rowStyles } from '../ListRow'

/** The documents of a league. */
export function DocumentsScreen({ clubId }: { clubId: Id }) {
  const { t } = useTranslation()
  const answer = useAnswer(getDocumentsThunk, { clubId })
  // The index keeps keys unique when two documents share an address.
  return (
    <TabList
      data={answer.data}
      keyOf={({ url }, index) => `${index} ${url}`}
      renderRow={(document) => <DocumentRow document={document} />}
      empty={<NothingThere answer={answer} text={t('LEAGUE_DOCUMENTS_EMPTY_NORMAL')} hideImage />}
      onRefresh={answer.reload}
    />
  )
}

function DocumentRow({ document: { name, description, url, date, size } }: { document: LeagueDocument }) {
  const extension = getFileExtension(url)
  // The extension comes from the address, so "Rules" stored as a pdf becomes "Rules.pdf". Without
  // an extension the name is used alone.
  const fileName = extension ? `${name}.${extension}` : name
  const open = () => handleOpenFile({ fileUrl: getFileUrl(url), fileName })
  // The double negation turns an empty description into false, as React Native doesn't accept a
  // bare string outside a Text. Size is compared with undefined, so that a size of 0 is still
  // shown.
  return (
    <Pressable onPress={() => void open()} style={rowStyles.row}>
      <DocumentIcon extension={extension} />
      <Box style={rowStyles.texts}>
        <HtmlEntitiesText text={name} variant="semiBoldText13Black" />
        {!!description && <HtmlEntitiesText text={description} variant="regularText12DotColor" />}
        <HStack style={{ justifyContent: 'space-between' }}>
          <Text variant="mediumText11DotColor">Date: {date && formatDate({ dateString: date })}</Text>
          <Text variant="mediumText11DotColor">{size !== undefined && convertFileSize(size)}</Text>
        </HStack>
      </Box>
    </Pressable>
  )
}
