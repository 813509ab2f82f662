import { useEffect, useState } from 'react'

import { type Country, getAllCountriesThunk } from '#/api/accounts'

/** All countries. There are none when they couldn't be loaded. */
export function useCountries() {
  const [countries, setCountries] = useState<Country[]>()
  useEffect(() => {
    void getAllCountriesThunk().then((reply) => setCountries(reply?.data ?? []))
  }, [])
  return { countries: countries ?? [], isLoading: !countries }
}
