/*
 * Edits formatted text in an embedded page. The form's value goes in as part of the page's HTML,
 * and what the page sends as a message goes to `store` as the new value.
 */
import { Platform } from 'react-native'

import { IsolatedPage } from '#/platform/IsolatedPage'

import { Box } from '../../kit/Box'
import { frame } from '../../theme/frame'
import type { FormFieldProps } from '../fieldTypes'
import { editorPage } from '../parts/editorPage'
import { FormLabel } from '../parts/FormLabel'
import { TitledField } from '../parts/TitledField'
import { useFormValue } from '../useFormValue'

/** Formatted text. */
export function TextEditorField({
  identifier,
  title,
  description,
  label = '',
  required,
  editorRef,
}: FormFieldProps<'textEditor'>) {
  // Messages are stored as they come, so the page may send nothing but its text. Through
  // `editorRef` the caller gets hold of the page itself.
  const { value = '', store } = useFormValue<string>(identifier)
  return (
    <TitledField {...{ identifier, title, description, required }}>
      <Box style={[frame, { overflow: 'hidden' }]}>
        <FormLabel title={label} required={required} style={{ paddingHorizontal: 15, paddingTop: 12 }} />
        {/* Touches in it are no touches beside the fields, by which a form on iOS may close the keyboard. */}
        <Box h={200} onStartShouldSetResponder={() => Platform.OS === 'ios'}>
          <IsolatedPage ref={editorRef} html={() => editorPage(value, label)} title={label} onMessage={store} />
        </Box>
      </Box>
    </TitledField>
  )
}
