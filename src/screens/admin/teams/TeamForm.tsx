/*
 * Shows the fields of a team and saves them, adapting the fields to the chosen series and
 * division. The form reports its values here; they decide which groups and divisions are loaded,
 * and these in turn decide which fields and rules apply. A change of series or division clears the
 * choices that depended on it. On saving, the same groups go into the payload, so that a team gets
 * a group even where none could be chosen.
 */
import { useState } from 'react'
import { mixed, object, string } from 'yup'

import { isSameId } from '#/api/ids'
import { saveTeam } from '#/api/teams'
import { isDone } from '#/core/rest/judge'
import { useTranslation } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import type { SelectOption } from '#/ui/controls/dialogs/SelectModalComponent'
import { BgLoader } from '#/ui/controls/placeholders/BgLoader'
import { FormComponent, type FormHandle } from '#/ui/form/FormComponent'
import type { FormConfigEntry } from '#/ui/form/formConfig'

import { useClose } from '#/screens/shared/useClose'
import { useSave } from '#/screens/shared/useSave'
import { teamPayload, type TeamValues } from './teamValues'
import { useSeriesParts, type SeriesParts } from './useSeriesParts'

const rules = object({
  teamName: string().required('Team Name is required'),
  teamCode: string().required('Team Code is required'),
})
/**
 * Ids may be numbers or texts, hence `mixed`. An empty text, which stands for no choice, fails the
 * test.
 */
const rulesWithGroup = rules.shape({
  groupId: mixed().test('isChosen', 'Group is required', Boolean),
})

interface TeamFormProps {
  params: RootRoutes['CreateOrUpdateTeamScreen']
  initialValues: TeamValues
  seriesOptions: SelectOption[]
  /** Holds until those of another series have come. */
  knownSeries: SeriesParts['seriesList']
}

/** Starts from the values that it is first given. */
export function TeamForm({ params, seriesOptions, knownSeries = [], ...given }: TeamFormProps) {
  const { t } = useTranslation()
  const { clubId, teamId, screenTitle, showAllSeries = false } = params
  // Held in state so that a new object from the parent, made at each of its renderings, doesn't
  // reach the form as a new start.
  const [initialValues] = useState(given.initialValues)
  // A copy of what the form holds, needed because the fields and requests below depend on it
  // outside the form.
  const [values, setValues] = useState(initialValues)
  // Stays undefined until the form hands over its handle, hence the optional calls below.
  const [form, setForm] = useState<FormHandle<TeamValues>>()
  const { isSaving, save } = useSave(t('TEAM'))
  const close = useClose()

  // The default applies only while the list is undefined, so the division field needn't vanish
  // during loading.
  const { isLoading, groups, seriesList = knownSeries } = useSeriesParts(clubId, values.series, values.division)
  // Compared as texts, since one list may give 7 and another '7'.
  const divisions = seriesList.find(({ id }) => String(id) === String(values.series))?.divisionsList ?? []
  // A single group isn't asked for: teamPayload takes it by itself. The rule for groups follows
  // the same condition, or a field that isn't shown could block saving.
  const hasGroups = groups.length > 1

  /** The app tells it in its own words. */
  async function send(filled: TeamValues) {
    const team = { seriesId: filled.series, divisionId: filled.division, data: teamPayload(filled, clubId, groups) }
    const reply = await saveTeam(clubId, teamId, team)
    // A failure goes back untouched, so that its own message is kept.
    if (!isDone(reply)) return reply
    return { ...reply, message: { text: t(teamId ? 'TEAM_UPDATED_SUCCESSFULLY' : 'TEAM_CREATED_SUCCESSFULLY') } }
  }

  const division: FormConfigEntry<TeamValues> = {
    type: 'selectModal',
    identifier: 'division',
    label: t('DIVISION'),
    required: false,
    options: divisions.map(({ id, name }) => ({ id, value: name })),
    // A division has its own groups, so a group chosen before would no longer be among the
    // options. Choosing the same division again keeps it.
    onChange: (id) => {
      if (id !== values.division) void form?.setFieldValue('groupId', '')
    },
  }
  // If the form holds '12' and the list has 12 for the same group, the option takes over '12', so
  // that the field can find its value among the options.
  const group: FormConfigEntry<TeamValues> = {
    type: 'selectModal',
    identifier: 'groupId',
    label: t('GROUP'),
    // The team's own comes from another list, which may write ids otherwise.
    options: groups.map(({ groupId, groupName }) => ({
      id: isSameId(groupId, values.groupId) ? values.groupId : groupId,
      value: groupName,
    })),
  }
  return (
    <>
      <FormComponent
        formConfig={[
          { type: 'upload', identifier: 'teamLogo', uploadType: 'profile', leagueOfTeam: clubId, required: false },
          {
            type: 'selectModal',
            identifier: 'series',
            label: t('SERIES_NAME'),
            required: false,
            readonly: !showAllSeries,
            options: seriesOptions,
            // Divisions and groups belong to one series.
            onChange: (id) => {
              // Choosing the same series again must not wipe the division and group.
              if (id === values.series) return
              void form?.setFieldValue('division', '')
              void form?.setFieldValue('groupId', '')
            },
          },
          ...(divisions.length ? [division] : []),
          { type: 'textInput', identifier: 'teamName', label: t('TEAM_NAME') },
          { type: 'textInput', identifier: 'teamCode', label: t('TEAM_CODE') },
          { type: 'textarea', identifier: 'description', label: t('DESCRIPTION'), required: false },
          ...(hasGroups ? [group] : []),
        ]}
        initialValues={initialValues}
        validationSchema={hasGroups ? rulesWithGroup : rules}
        onValuesChange={setValues}
        getFormRef={setForm}
        onSubmit={(filled) => save(() => send(filled), close)}
        submitButtonTitle={screenTitle}
        scrollViewContainerStyle={{ paddingTop: 13 }}
      />
      {(isSaving || isLoading) && <BgLoader />}
    </>
  )
}
