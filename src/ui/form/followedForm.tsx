import { FormikProvider, type FormikContextType } from 'formik'
import { createContext, useContext, useLayoutEffect, useState, useSyncExternalStore, type ReactNode } from 'react'

type Form = FormikContextType<object>

class Followed {
  private readonly followers = new Set<() => void>()
  constructor(public form: Form) {}

  follow = (changed: () => void) => {
    this.followers.add(changed)
    return () => void this.followers.delete(changed)
  }
  tell() {
    this.followers.forEach((changed) => changed())
  }
}

const FollowedForm = createContext<Followed | undefined>(undefined)

/** Lets each field follow its own part of a form, so that a letter draws one field anew and not all of them. */
export function FollowForm({ form, children }: { form: Form; children: ReactNode }) {
  const [followed] = useState(() => new Followed(form))
  // Fields that appear now read what is there now.
  Object.assign(followed, { form })
  useLayoutEffect(() => followed.tell())
  return (
    <FollowedForm value={followed}>
      <FormikProvider value={form}>{children}</FormikProvider>
    </FollowedForm>
  )
}

/** What a field shows of its form. */
export function useFormPart<Part>(read: (form: Form) => Part) {
  const followed = useContext(FollowedForm)!
  return useSyncExternalStore(followed.follow, () => read(followed.form))
}
