/*
 * Checks how nested error objects become the numbered lines of a toast, and which message belongs
 * to a path.
 */
import { yupToFormErrors } from 'formik'
import { object, string } from 'yup'

import { getFormattedErrorString, messageAt } from './errors'

// No schema is given, so the errors keep their own order. In the last case the list takes a single
// line, with the first message found in it.
test.each([
  [{}, ''],
  [{ a: 'A', b: 'B', c: 'C' }, '1. A\n2. B\n3. C'],
  [{ a: 'A', b: 'B', c: 'C', d: 'D' }, '1. A\n2. B\n3. C\nso on...'],
  [{ rows: [undefined, { from: 'From is required', to: 'To is required' }], b: 'B' }, '1. From is required\n2. B'],
])('the toast shows %j as lines', (errors, text) => expect(getFormattedErrorString(errors)).toBe(text))

test('the toast begins at the top of the form', async () => {
  const schema = object({
    asses: string().required('A'),
    asses1: string().required('B'),
    asses2: string().required('C'),
  })
  // `abortEarly: false` collects all failures, and the rejection becomes Formik's error object.
  const errors = await schema.validate({}, { abortEarly: false }).catch(yupToFormErrors)
  expect(getFormattedErrorString(errors as object, schema)).toBe('1. A\n2. B\n3. C')
})

test('the message of a list does not appear at its items', () => {
  const errors = { divisions: 'Add a division', rows: [{ from: 'From is required' }] }
  expect(messageAt(errors, 'divisions')).toBe('Add a division')
  // The walk stops at the string; indexing into it would give the letter "A" as a message.
  expect(messageAt(errors, 'divisions.0')).toBeUndefined()
  expect(messageAt(errors, 'rows.0.from')).toBe('From is required')
  expect(messageAt(errors, 'rows.1.from')).toBeUndefined()
})
