/*
 * Creates a poll or edits one. The screen turns away users who skipped the login, then the editor
 * loads the poll if there is an id, and only then is the form mounted, with values that are
 * complete from the start. On submit the form's values are stripped of blank options and sent;
 * after success an edited poll is loaded again and the screen closes. Whether it is an edit is
 * decided by the id of the loaded poll.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'
import { useState } from 'react'
import { useSelector } from 'react-redux'
import { object, string } from 'yup'

import { getPollThunk, pollValues, type PollPayload, type PollsData } from '#/api/polls'
import { createEditPollThunk, getHomePageFeedThunk } from '#/api/posts'
import { ask } from '#/core/answers/held'
import { useAnswer } from '#/core/answers/useAnswer'
import { isDone } from '#/core/rest/judge'
import { getSkipLogin } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import { useClose } from '#/screens/shared/useClose'
import { useSave } from '#/screens/shared/useSave'
import { useStart } from '#/screens/shared/useStart'
import { BgLoader } from '#/ui/controls/placeholders/BgLoader'
import { FailureNotice } from '#/ui/controls/placeholders/FailureNotice'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { SkipLoginComponent } from '#/ui/controls/placeholders/SkipLoginComponent'
import { FormComponent } from '#/ui/form/FormComponent'

import { loadPoll } from '../votes'
import { PostProfileInfo } from './PostProfileInfo'

type Params = RootRoutes['ManagePollScreen']

/** Asks others something, or changes one of the user's own polls. */
export default function ManagePollScreen() {
  const { params } = useRoute<RouteProp<RootRoutes, 'ManagePollScreen'>>()
  // The editor isn't mounted for someone who skipped the login, so nothing is requested for him.
  return useSelector(getSkipLogin) ? <SkipLoginComponent /> : <PollEditor {...params} />
}

/**
 * Keeps loading apart from editing, so that the form can take its initial values once and needn't
 * handle a poll that arrives late.
 */
function PollEditor(params: Params) {
  const { pollId } = params
  // `loaded` is missing while the start is under way. For a new poll it is there, but its `start`
  // is undefined, which is why the two are checked separately.
  const loaded = useStart(async () => (pollId ? ask(getPollThunk, { pollId }) : undefined))
  if (!loaded) return <LoaderComponent />
  const poll = isDone(loaded.start) ? loaded.start.data?.pollsData : undefined
  // An empty form would take the poll's options away.
  if (pollId && !poll) return <FailureNotice reply={loaded.start} onTryAgain={loaded.loadAgain} />
  return <PollForm {...params} edited={poll} />
}

/**
 * Two blank options make the form open with two option fields. Those left blank are dropped on
 * sending.
 */
const noPoll: PollPayload = { title: '', pollDesc: '', imageUrls: [], options: ['', ''] }

const rules = object({ title: string().required('Title is required') })

function PollForm({ mode, edited }: Params & { edited?: PollsData }) {
  const { t } = useTranslation()
  // Fixed at mounting, so later renders hand the form the same object.
  const [initialValues] = useState(() => (edited ? pollValues(edited) : noPoll))
  // A copy of what the form holds, needed because the form's own layout depends on it: one text
  // field is configured for each option. With ['', ''] there are options.0 and options.1, labelled
  // Option 1 and Option 2; adding one changes the values, and the next render configures a third.
  const [{ options }, setValues] = useState(initialValues)
  const { isSaving, save } = useSave(t('POLL'))
  const close = useClose()
  // Undefined for a new poll. The request, the feed and the finish all go by it.
  const pollId = edited?.id

  // A new one shows there, and only who knows what was there before can tell it from another one.
  useAnswer(getHomePageFeedThunk, pollId ? undefined : {})

  // Blank options are left out and the rest move up: ['Yes', '', 'No'] is sent as ['Yes', 'No'].
  // The form's own values aren't changed by this.
  function send(values: PollPayload) {
    const written = { ...values, options: values.options.filter(Boolean) }
    return createEditPollThunk({ data: { ...written, pollId }, pollId })
  }
  // Only an edited poll has an id to load by. The loading isn't awaited, so the screen closes
  // without delay.
  function finish() {
    if (pollId) void loadPoll({ pollId })
    close()
  }

  return (
    <>
      <FormComponent<PollPayload>
        formConfig={[
          {
            renderType: 'section',
            innerConfig: [
              { type: 'empty', identifier: 'author', render: <PostProfileInfo /> },
              { type: 'textInput', identifier: 'title', label: t('TITLE') },
              { type: 'textarea', identifier: 'pollDesc', label: t('DESCRIPTION'), required: false },
              {
                type: 'fieldArray',
                identifier: 'options',
                fields: options.map((_, index) => ({
                  type: 'textInput',
                  identifier: `options.${index}`,
                  label: `Option ${index + 1}`,
                  required: false,
                })),
                formArrayProps: { showAddButton: true, addButtonTitle: 'Add Option', objectToBeAdded: '' },
              },
              { type: 'upload', identifier: 'imageUrls', disableDocUpload: true, required: false },
            ],
          },
        ]}
        initialValues={initialValues}
        validationSchema={rules}
        onValuesChange={setValues}
        onSubmit={(values) => save(() => send(values), finish)}
        submitButtonTitle={t(mode === 'Add' ? 'CREATE_POLL' : 'EDIT_POLL')}
        scrollViewContainerStyle={{ paddingTop: 13 }}
      />
      {isSaving && <BgLoader />}
    </>
  )
}
