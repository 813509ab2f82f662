import { getAllCountriesThunk } from '#/api/accounts'
import { useAnswer } from '#/core/answers/useAnswer'

/** All countries. There are none as long as they can't be loaded. */
export function useCountries() {
  const { data: countries = [], isLoading } = useAnswer(getAllCountriesThunk, {})
  return { countries, isLoading }
}
