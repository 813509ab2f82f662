import { useFormik, type FormikProps, type FormikValues } from 'formik'
import { useEffect, useEffectEvent, useLayoutEffect, useRef, type ReactNode } from 'react'
import { ScrollView, type StyleProp, type ViewStyle } from 'react-native'
import type { Schema } from 'yup'

import { useTranslation } from '#/i18n'

import { SubmitButton } from '../controls/buttons/SubmitButton'
import { ShowToast } from '../controls/dialogs/ShowToast'
import { AboveKeyboard } from '../kit/AboveKeyboard'
import { Box, HStack } from '../kit/Box'
import { getFormattedErrorString } from './errors'
import { FollowForm } from './followedForm'
import type { FormConfigEntry } from './formConfig'
import { FormReadonly } from './FormField'
import { FormEntries } from './FormLayout'
import { SubmitHold, useWaitingFields } from './submitHold'

/** What a caller may do with a form from outside. It always shows the present state. */
export type FormHandle<Values> = Pick<
  FormikProps<Values>,
  'values' | 'errors' | 'setFieldValue' | 'validateField' | 'validateForm' | 'submitForm'
>

export interface FormComponentProps<Values extends FormikValues> {
  formConfig: FormConfigEntry<Values>[]
  /** The form starts again from these whenever their content changes. */
  initialValues?: Values
  /** Says what is wrong with the values. Nothing else does. */
  validationSchema?: Schema
  /** Told the values when the form is first shown, and after every change. */
  onValuesChange?: (values: Values) => void
  /** Called with values that have passed the schema. */
  onSubmit?: (values: Values) => void
  submitButtonTitle?: string
  getFormRef?: (form: FormHandle<Values>) => void
  /** The caller's guard against a second submit: the form closes it at a press and opens it if there are errors. */
  isButtonDisabled?: boolean
  setIsButtonDisabled?: (isDisabled: boolean) => void
  /** Shows the values without letting anyone change or submit them. */
  readonly?: boolean
  hideSubmitButton?: boolean
  scrollViewContainerStyle?: StyleProp<ViewStyle>
  renderFooter?: ReactNode
  /** A submit that fails also lists the first errors in a toast. */
  showErrorsInToast?: boolean
}

/** A form that is described as data. */
export function FormComponent<Values extends FormikValues>({
  formConfig,
  initialValues = {} as Values,
  validationSchema,
  onValuesChange,
  onSubmit,
  submitButtonTitle,
  getFormRef,
  isButtonDisabled = false,
  setIsButtonDisabled,
  readonly = false,
  hideSubmitButton = false,
  scrollViewContainerStyle,
  renderFooter,
  showErrorsInToast = false,
}: FormComponentProps<Values>) {
  const { t } = useTranslation()
  const form = useFormik<Values>({
    initialValues,
    validationSchema,
    enableReinitialize: true,
    // Left out, they would take back what fields do as they appear.
    initialTouched: {},
    initialErrors: {},
    validateOnChange: false,
    validateOnBlur: false,
    onSubmit: (values) => onSubmit?.(values),
  })
  const { values, validateForm } = form
  const waiting = useWaitingFields()

  const handle = useRef({ ...form })
  useLayoutEffect(() => void Object.assign(handle.current, form))
  useEffect(() => {
    if (getFormRef) void validateForm().then(() => getFormRef(handle.current))
  }, [getFormRef, validateForm])

  // Fields may change several values at once: what counts is what has come of it.
  useEffect(() => void validateForm(values), [values, validationSchema, validateForm])
  const reportValues = useEffectEvent(() => onValuesChange?.(values))
  useEffect(() => reportValues(), [values])

  async function submit() {
    if (isButtonDisabled) return
    setIsButtonDisabled?.(true)
    const errors = await validateForm()
    if (Object.keys(errors).length) {
      setIsButtonDisabled?.(false)
      if (showErrorsInToast) ShowToast({ title: getFormattedErrorString(errors, validationSchema), variant: 'Error' })
    }
    form.handleSubmit()
  }

  return (
    <Box style={{ flex: 1 }}>
      <Box style={{ height: '90%', flexShrink: 1 }}>
        <AboveKeyboard>
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={[content, scrollViewContainerStyle]}>
            <FollowForm form={form as never}>
              <FormReadonly value={readonly}>
                <SubmitHold value={waiting}>
                  <FormEntries entries={formConfig as FormConfigEntry[]} />
                </SubmitHold>
              </FormReadonly>
            </FollowForm>
          </ScrollView>
        </AboveKeyboard>
      </Box>
      {!hideSubmitButton && (
        <HStack aria-hidden={readonly} px={13} pt={10} style={{ opacity: readonly ? 0 : 1 }}>
          <SubmitButton
            title={submitButtonTitle ?? t('SUBMIT')}
            disabled={readonly || waiting.fields.length > 0}
            pressableStyle={{ flex: 1, height: 40 }}
            onPress={submit}
          />
        </HStack>
      )}
      {renderFooter}
    </Box>
  )
}

const content: ViewStyle = { flexGrow: 1, marginHorizontal: 13, marginBottom: 60 }
