import { createContext, useContext, useState } from 'react'

/** The fields whose values are still on their way. They may be folded away meanwhile. */
export function useWaitingFields() {
  const [fields, setFields] = useState<string[]>([])
  const waitFor = (field: string, value: Promise<unknown>) => {
    setFields((all) => [...all, field])
    void value.finally(() => setFields((all) => all.filter((other) => other !== field)))
  }
  return { fields, waitFor }
}

/** Keeps the form from being submitted without them. */
export const SubmitHold = createContext<ReturnType<typeof useWaitingFields> | undefined>(undefined)

/** Whether a field still waits for its value, and how it begins to. */
export function useSubmitHold(field: string) {
  const { fields, waitFor } = useContext(SubmitHold)!
  return { isWaiting: fields.includes(field), waitFor: (value: Promise<unknown>) => waitFor(field, value) }
}
