import { isDone, type Reply } from '#/core/rest/judge'
import { useTranslation } from '#/i18n'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'

/** Stands in place of a form whose record didn't come: an empty one would be saved over it. */
export function NoForm({ reply }: { reply?: Reply }) {
  const { t } = useTranslation()
  const failure = isDone(reply) ? undefined : (reply ?? {})
  return <NothingThere answer={{ isLoading: false, failure }} text={t('NO_DATA_FOUND')} />
}
