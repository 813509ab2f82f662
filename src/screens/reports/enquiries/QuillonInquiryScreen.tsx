/*
 * Shows the enquiry form and sends what was entered. The inputs are described by fields; the phone
 * number and the products need more than the standard inputs, so they are drawn by MobileField and
 * ProductsField, which read and store their values by field name. After sending, the thanks appear
 * either in a dialog of the screen that opened this one or as a toast, and this screen closes.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'
import { array, object, string } from 'yup'

import { type QuillonEnquiry, quillonThunk } from '#/api/enquiries'
import { toggled } from '#/core/toggled'
import { type Translate, useTranslation } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import { useClose } from '#/screens/shared/useClose'
import { useSave } from '#/screens/shared/useSave'
import { CheckBox } from '#/ui/controls/inputs/CheckBox'
import { FloatingInput } from '#/ui/controls/inputs/FloatingInput'
import { emailKeys } from '#/ui/controls/inputs/TextInput'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { FormComponent } from '#/ui/form/FormComponent'
import type { FormConfigEntry } from '#/ui/form/formConfig'
import { ErrorMessage } from '#/ui/form/parts/ErrorMessage'
import { FieldBox } from '#/ui/form/parts/FieldCard'
import { FormLabel } from '#/ui/form/parts/FormLabel'
import { useFormValue } from '#/ui/form/useFormValue'
import { Box } from '#/ui/kit/Box'

import { useSimOffer } from './SimOffer'

/**
 * deliveryTimeline starts as one of the radio ids in fields, so a timeline is already chosen when
 * the form opens.
 */
const initialValues: QuillonEnquiry = {
  name: '',
  email: '',
  phoneNumber: '',
  products: [],
  deliveryTimeline: 'in_a_week',
  quantity: '',
  otherRequirements: '',
}

/**
 * products starts as an empty list and fails min(1) until a box is ticked. otherRequirements has
 * no rule, so it may stay empty.
 */
const rules = object({
  name: string().required('First Name is required'),
  email: string().required('Email is required'),
  phoneNumber: string().required('Phone Number is required'),
  products: array(string()).min(1, 'Product is required'),
  deliveryTimeline: string().required('Timeline is required'),
  quantity: string().required('Quantity is required'),
})

/**
 * Translation keys, in the order of the check boxes. They aren't what gets sent: ProductsField
 * stores the translated texts.
 */
const products = [
  'ONLY_JERSEYS',
  'JERSEY_TROUSERS',
  'ONLY_TROUSERS',
  'CRICKET_BATS',
  'CRICKET_BALLS',
  'CAPS_HATS',
  'OTHER',
] as const

/**
 * The entries need t for their labels, so they are built while rendering. For the two 'empty'
 * entries the component given as render brings its own label, input and error message.
 */
const fields = (t: Translate): FormConfigEntry<QuillonEnquiry>[] => [
  { type: 'textInput', identifier: 'name', label: t('FULL_NAME') },
  { type: 'textInput', identifier: 'email', label: t('EMAIL'), fieldProps: emailKeys },
  { type: 'empty', identifier: 'phoneNumber', render: <MobileField /> },
  { type: 'empty', identifier: 'products', render: <ProductsField /> },
  { type: 'textInput', identifier: 'quantity', label: t('QUANTITY'), required: false },
  {
    type: 'radio',
    identifier: 'deliveryTimeline',
    label: t('HOW_SOON_DO_YOU_NEED_THEM'),
    options: [
      { id: 'in_a_week', value: t('IN_A_WEEK') },
      { id: 'in_a_month', value: t('IN_A_MONTH') },
      { id: 'later', value: t('LATER') },
    ],
  },
  { type: 'textarea', identifier: 'otherRequirements', label: t('ANY_OTHER_REQUIREMENTS'), required: false },
]

/** Asks the programme for an offer. */
export default function QuillonInquiryScreen() {
  const { t } = useTranslation()
  // setShowModal comes from the opener and changes that screen's state, so its dialog can still
  // show after this screen has closed.
  const { params } = useRoute<RouteProp<RootRoutes, 'QuillonInquiryScreen'>>()
  const { isSaving, save } = useSave(t('ENQUIRY_NOW'))
  const close = useClose()
  const send = (enquiry: QuillonEnquiry) =>
    save(
      () => quillonThunk(enquiry),
      (_, hasWaited) => {
        if (hasWaited) params?.setShowModal?.(true)
        else ShowToast({ title: t('YOUR_ENQUIRY_SUBMITTED') })
        close()
      },
    )
  return (
    <>
      <FormComponent
        formConfig={fields(t)}
        initialValues={initialValues}
        validationSchema={rules}
        onSubmit={send}
        scrollViewContainerStyle={{ paddingTop: 13 }}
      />
      {isSaving && <LoaderComponent isFullScreen />}
    </>
  )
}

/** Takes what phone numbers are written with. */
function MobileField() {
  const { t } = useTranslation()
  const { value, store, touch } = useFormValue<string>('phoneNumber')
  // A number picked in the dialog goes straight to store and keeps its punctuation, while typed
  // text loses what the pattern below doesn't allow: '20-79' typed becomes '2079'.
  const { offer, dialog } = useSimOffer(store)
  return (
    <Box style={{ gap: 5 }}>
      <FloatingInput
        required
        label={t('MOBILE')}
        value={value}
        keyboardType="phone-pad"
        onChange={(text) => store(text.replace(/[^\d+() ]/g, ''))}
        onClick={() => void offer()}
        onBlur={touch}
      />
      <ErrorMessage identifier="phoneNumber" />
      {dialog}
    </Box>
  )
}

function ProductsField() {
  const { t } = useTranslation()
  // The value is the list of translated names, so a box is ticked when its own label is in it. An
  // unset value counts as nothing chosen.
  const { value: chosen = [], store } = useFormValue<string[]>('products')
  return (
    <Box>
      <FieldBox>
        <FormLabel required title={t('WHAT_ARE_YOU_LOOKING_FOR')} />
        {products
          .map((key) => t(key))
          .map((product) => (
            <CheckBox
              key={product}
              label={product}
              checked={chosen.includes(product)}
              onPress={() => store(toggled(chosen, product))}
            />
          ))}
      </FieldBox>
      <ErrorMessage identifier="products" />
    </Box>
  )
}
