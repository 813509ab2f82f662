import { send } from '#/core/rest/send'

/** Anybody may enquire about what the partners offer: these requests carry no version and no token. */

export interface QuillonEnquiry {
  name: string
  email: string
  phoneNumber: string
  /** As the form names them, in the language of the user. */
  products: string[]
  deliveryTimeline: string
  quantity: string
  otherRequirements: string
}

export interface FluxenContactRequest {
  name: string
  email: string
  /** With "+" and the dialling code. */
  mobile: string
  purpose: string
  message: string
}

export const quillonThunk = (enquiry: QuillonEnquiry) => send('/contact/quillon', enquiry)

export const submitFluxenContactFormThunk = (request: FluxenContactRequest) => send('/contact/fluxen', request)
