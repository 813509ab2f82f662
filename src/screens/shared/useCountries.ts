import { useEffect, useState } from 'react'

import { dispatch } from '#/core/state/storeRef'

import { type Country, getAllCountriesThunk, replyTo } from '#/api/accounts'

/** All countries. There are none when they couldn't be loaded. */
export function useCountries() {
  const [countries, setCountries] = useState<Country[]>()
  useEffect(() => {
    void replyTo(dispatch(getAllCountriesThunk())).then((reply) => setCountries(reply?.data ?? []))
  }, [])
  return { countries: countries ?? [], isLoading: !countries }
}
