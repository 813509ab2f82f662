import { Box } from '../kit/Box'
import { Drawing } from '../kit/Drawing'
import { Icon } from '../kit/Icon'
import { Text } from '../kit/Text'
import { newDesignColors } from '../theme/palettes'

interface FileKind {
  label: string
  color: string
}

const textDocument: FileKind = { label: 'DOC', color: newDesignColors.blue }
const spreadsheet: FileKind = { label: 'XLS', color: '#2E7D4F' }

/** The kinds of files that have an icon, by extension. */
export const fileIconObj: Partial<Record<string, FileKind>> = {
  pdf: { label: 'PDF', color: newDesignColors.deleteButtonColor },
  doc: textDocument,
  docx: textDocument,
  xlsx: spreadsheet,
  xls: spreadsheet,
  csv: { label: 'CSV', color: '#5B8C2A' },
  txt: { label: 'TXT', color: newDesignColors.grey },
  zip: { label: 'ZIP', color: '#8A6D1D' },
}

const sheet = 'M2 3a3 3 0 0 1 3-3h16l11 11v28a3 3 0 0 1-3 3H5a3 3 0 0 1-3-3z'
const fold = 'M21 0l11 11H23a2 2 0 0 1-2-2z'

/** A sheet of paper with a dog-ear, in the colour of its kind. */
export const FileIcon = ({ label, color }: FileKind) => (
  <Box style={{ alignItems: 'center' }}>
    <Drawing
      board={[34, 42]}
      width={34}
      height={42}
      paths={[
        { d: sheet, fill: color },
        { d: fold, fill: 'rgba(255, 255, 255, 0.45)' },
      ]}
    />
    <Text variant="boldText10White" style={{ position: 'absolute', bottom: 8 }}>
      {label}
    </Text>
  </Box>
)

/** The icon of a document's kind; of any other file, that of a picture. */
export function DocumentIcon({ extension = '' }: { extension?: string }) {
  const kind = fileIconObj[extension]
  return kind ? <FileIcon {...kind} /> : <Icon name="image" size={34} />
}
