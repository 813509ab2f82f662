/*
 * Writes a new post or edits one of the user's, optionally about a match. Users who skipped the
 * login are turned away; for the others the edited post and the match are loaded before the form
 * is mounted. Text and pictures are held by the form, while the audience is state beside it, and
 * both are joined when the post is sent. After an edit the rows already held are patched, so lists
 * show the new words without a fetch. The screen then closes or leads to the home tab.
 */
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native'
import { useRef, useState } from 'react'
import { Keyboard, Platform } from 'react-native'
import { useSelector } from 'react-redux'
import { object, string } from 'yup'

import {
  createPostThunk,
  editPostThunk,
  getHomePageFeedThunk,
  getPostByIdThunk,
  matchOfPost,
  type FeedPost,
} from '#/api/posts'
import { getScoreCardSummaryThunk } from '#/api/scorecards'
import { ask } from '#/core/answers/held'
import { rowChanged } from '#/core/answers/rowChanges'
import { useAnswer } from '#/core/answers/useAnswer'
import { isDone } from '#/core/rest/judge'
import { getSkipLogin, getUserLoginDetails } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import { openTab } from '#/navigation/navigate'
import type { RootRoutes } from '#/navigation/routes'
import type { IsolatedPageHandle } from '#/platform/IsolatedPage'
import { useClose } from '#/screens/shared/useClose'
import { useSave } from '#/screens/shared/useSave'
import { useStart } from '#/screens/shared/useStart'
import { BgLoader } from '#/ui/controls/placeholders/BgLoader'
import { FailureNotice } from '#/ui/controls/placeholders/FailureNotice'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { SkipLoginComponent } from '#/ui/controls/placeholders/SkipLoginComponent'
import { readHtml } from '#/ui/controls/texts/htmlBlocks'
import { FormComponent } from '#/ui/form/FormComponent'
import { Box } from '#/ui/kit/Box'

import { SharedMatch } from '../SharedMatch'
import { defaultAudience } from './audiences'
import { PostProfileInfo } from './PostProfileInfo'
import { convertToPayload, postValues, type PostValues } from './postValues'

type Params = RootRoutes['ManagePostScreen']

/** Writes a post, or changes one of the user's own. */
export default function ManagePostScreen() {
  const { params } = useRoute<RouteProp<RootRoutes, 'ManagePostScreen'>>()
  // As the editor isn't mounted for someone who skipped the login, neither the post nor the match
  // is asked for.
  return useSelector(getSkipLogin) ? <SkipLoginComponent /> : <PostEditor {...params} />
}

function PostEditor(params: Params) {
  const { mode, postId } = params
  // The id counts only in edit mode. In any other mode it is ignored, nothing is loaded and the
  // form starts as a new post.
  const edited = mode === 'Edit' ? postId : undefined
  const loaded = useStart(async () => (edited ? ask(getPostByIdThunk, { postId: edited }) : undefined))
  // Asked for here so that the form doesn't appear before the match it shows. Only its loading is
  // waited for: if it fails, the post can still be written.
  const match = useAnswer(getScoreCardSummaryThunk, matchOfPost(params))
  if (!loaded || match.isLoading) return <LoaderComponent />
  const post = isDone(loaded.start) ? loaded.start.data : undefined
  // An empty form would be saved over the post, and show to everybody what was for friends.
  if (edited && !post) return <FailureNotice reply={loaded.start} onTryAgain={loaded.loadAgain} />
  return <PostForm {...params} edited={post} />
}

/**
 * Judged by the blocks that can be read from the HTML rather than by its length, since markup
 * alone isn't content. A missing value is taken as empty text and refused.
 */
const rules = object({
  // The editor's empty text is an empty paragraph.
  content: string().test('isWritten', 'Content is required', (html = '') => readHtml(html).length > 0),
})

function PostForm({ mode, post = '', clubId, matchId, edited }: Params & { edited?: FeedPost }) {
  const { t } = useTranslation()
  const { fName = '', lName = '' } = useSelector(getUserLoginDetails) ?? {}
  // Set once at mounting. A new post may start with text handed over by the screen that opened
  // this one.
  const [initialValues] = useState<PostValues>(() => (edited ? postValues(edited) : { content: post, imageUrl: [] }))
  // An edited post keeps its own audience, and one without any counts as public. The user's
  // default applies to new posts only, so editing never changes who may see a post by itself.
  const [audience, setAudience] = useState(() => (edited ? edited.shareWith || 'public' : defaultAudience()))
  // Both ids are needed, one alone counts as no match. Undefined can be spread below, where it
  // adds nothing.
  const match = clubId && matchId ? { clubId, matchId } : undefined
  const { isSaving, save } = useSave(t('POST'))
  const close = useClose()
  const { isFocused } = useNavigation()
  const editor = useRef<IsolatedPageHandle>(null)

  // A new one shows there, and only who knows what was there before can tell it from another one.
  useAnswer(getHomePageFeedThunk, edited ? undefined : {})

  // The reply is given back whatever it is, since `save` needs it to tell success from failure.
  async function send(values: PostValues) {
    // The audience isn't a field of the form, so it has to be added here.
    const payload = { ...convertToPayload(values), shareWith: audience }
    const { content, hashTags, imageUrl, shareWith } = payload
    // The match goes along only when the post is created; an edit doesn't send it.
    if (!edited) return createPostThunk({ data: { ...payload, ...match } })
    const { postId } = edited
    // Just the fields that can be edited here. The held rows keep everything else they know of the
    // post.
    const changes = { content, hashTags, imageUrl, shareWith }
    const reply = await editPostThunk({ postId, data: { ...payload, postId } })
    // Only after success, otherwise lists would show words that were never saved.
    if (isDone(reply)) rowChanged<FeedPost>({ postId }, (held) => ({ ...held, ...changes }))
    return reply
  }
  // The focus is asked for after saving, not before: if the user has moved on to another screen
  // meanwhile, he isn't pulled over to the home tab.
  function finish() {
    // A post about a match was begun on its scorecard, and leads to where it can be read.
    if (post && isFocused()) openTab('Home')
    else close()
  }
  /** Touches beside the fields close the keyboard on iOS, where the editor's has no key for it. */
  function leaveEditor() {
    // Two steps, because the text editor is reached through its own handle and has to be blurred
    // through it. The handle is empty until the editor is mounted.
    Keyboard.dismiss()
    editor.current?.blur()
  }

  // React Native asks the innermost view first, so this one gets just the touches that no field or
  // button has claimed. On other platforms it declines them.
  return (
    <Box style={{ flex: 1 }} onStartShouldSetResponder={() => Platform.OS === 'ios'} onResponderRelease={leaveEditor}>
      <FormComponent<PostValues>
        formConfig={[
          {
            renderType: 'section',
            innerConfig: [
              {
                type: 'empty',
                identifier: 'author',
                render: <PostProfileInfo audience={{ value: audience, onChoose: setAudience }} />,
              },
              {
                type: 'textEditor',
                identifier: 'content',
                label: `What's on your mind, ${fName} ${lName}?`,
                editorRef: editor,
              },
              { type: 'empty', identifier: 'match', render: <SharedMatch {...match} /> },
              { type: 'upload', identifier: 'imageUrl', disableDocUpload: true, required: false },
            ],
          },
        ]}
        initialValues={initialValues}
        validationSchema={rules}
        onSubmit={(values) => save(() => send(values), finish)}
        submitButtonTitle={t(mode === 'Add' ? 'CREATE_POST' : 'EDIT_POST')}
        scrollViewContainerStyle={{ paddingTop: 13 }}
      />
      {isSaving && <BgLoader />}
    </Box>
  )
}
