/*
 * Turns the nested description of a form into views. `FormEntries` stacks the entries and tells
 * sections, which have a `renderType`, from parts: single fields, rows and lists. Sections draw
 * their content through `FormEntries` again, and rows and list elements also lead back into these
 * components, so one set of rules covers each level of nesting.
 */
import { Dropdown } from '../controls/inputs/Dropdown'
import { Box, HStack } from '../kit/Box'
import { Steady } from '../kit/Steady'
import { Text } from '../kit/Text'
import { frame } from '../theme/frame'
import { newDesignColors } from '../theme/palettes'
import type { TextVariant } from '../theme/variants'
import type { FormConfigEntry, FormFieldArrayElement, FormItem, FormLayoutEntry } from './formConfig'
import { FormField } from './FormField'
import { FormFieldArray } from './FormFieldArray'

/** The first value inside names an entry, so that it keeps its state while others come and go before it. */
function keyOf(entry?: FormConfigEntry): string | undefined {
  // Reached for an empty row or section, which has no first entry; the callers then use the
  // position as key.
  if (!entry) return undefined
  if (Array.isArray(entry)) return keyOf(entry[0])
  // A section that starts with a row whose first field is "from" gets the key "from". Neighbours
  // must therefore not begin with the same identifier, and putting another field first makes React
  // mount the whole entry anew.
  return 'renderType' in entry ? keyOf(entry.innerConfig?.[0]) : entry.identifier
}

/** Entries of a form, one below the other. */
export const FormEntries = ({ entries = [] }: { entries?: FormConfigEntry[] }) => (
  <Box style={{ gap: 10 }}>
    {entries.map((entry, index) => {
      // A row is an array and has no `renderType`, so it goes to `FormPart` as well.
      return (
        <Steady key={keyOf(entry) ?? index}>
          {'renderType' in entry ? <FormSection section={entry} /> : <FormPart item={entry} />}
        </Steady>
      )
    })}
  </Box>
)

function FormSection({ section }: { section: FormLayoutEntry }) {
  // Only an element so far: a dropdown with its own `render` shows that instead, and these entries
  // are never mounted.
  const content = <FormEntries entries={section.innerConfig} />
  switch (section.renderType) {
    case 'dropdown':
      return (
        <Dropdown
          title={section.renderTypeTitle ?? ''}
          defaultOpen={section.defalutDropdownOpen}
          render={section.render ?? <Box p={10}>{content}</Box>}
        />
      )
    case 'section':
      return (
        <Box style={[frame, { padding: 12, gap: 10 }]}>
          <Titles title={section.renderTypeTitle} titleVariant="cardText" description={section.renderTypeDescription} />
          {content}
        </Box>
      )
    case 'innerSection':
      return (
        <Box bg={newDesignColors.white} style={{ gap: 10 }}>
          <Titles
            title={section.innerSectionTitle}
            titleVariant="mediumText10Black"
            description={section.innerSectionDescription}
          />
          {content}
        </Box>
      )
  }
}

interface TitlesProps {
  title?: string
  titleVariant: TextVariant
  description?: string
}

/**
 * Null rather than an empty box, since the parent's gap would still leave space around that box.
 */
const Titles = ({ title, titleVariant, description }: TitlesProps) =>
  title || description ? (
    <Box style={{ gap: 3 }}>
      {!!title && <Text variant={titleVariant}>{title}</Text>}
      {!!description && <Text variant="mediumText9DotColor">{description}</Text>}
    </Box>
  ) : null

/** Two fields stand below each other where they would break words. */
const widthOfWord = 120

/** A field, the fields of a list, or a row of such parts. */
function FormPart({ item }: { item: FormItem }) {
  if (Array.isArray(item)) {
    // Two parts need 120 + 10 + 120 = 250 across; with less room the second wraps below the first.
    // Rows of any other length set no minimum width.
    return (
      <HStack style={{ flexWrap: 'wrap', alignItems: 'flex-start', gap: 10 }}>
        {item.map((part, index) => (
          <Box key={keyOf(part) ?? index} style={{ flex: 1, minWidth: item.length === 2 ? widthOfWord : undefined }}>
            <FormPart item={part} />
          </Box>
        ))}
      </HStack>
    )
  }
  // The table of field components has no "fieldArray", so lists must be sorted out before
  // `FormField`.
  if (item.type !== 'fieldArray') return <FormField entry={item} />
  return <FormFieldArray entry={item} renderElement={drawElement} />
}

/**
 * Handed to `FormFieldArray` as a prop, which spares that module an import back into this one.
 */
const drawElement = (element: FormFieldArrayElement) =>
  'innerConfig' in element ? <FormEntries entries={element.innerConfig} /> : <FormPart item={element} />
