import { useEffect, useState } from 'react'

import { dispatch } from '#/core/state/storeRef'

import { getAllCountriesThunk, replyTo } from '../account/accountThunks'
import type { Country } from '../account/accountTypes'

/** All countries. There are none when they couldn't be loaded. */
export function useCountries() {
  const [countries, setCountries] = useState<Country[]>()
  useEffect(() => {
    void replyTo(dispatch(getAllCountriesThunk())).then((reply) => setCountries(reply?.data ?? []))
  }, [])
  return { countries: countries ?? [], isLoading: !countries }
}
