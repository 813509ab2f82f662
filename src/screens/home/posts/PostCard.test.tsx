/*
 * Checks that a press on something inactive within a card isn't taken by the card itself. Each
 * case renders a whole card, presses a text in it and expects that no screen was opened.
 */
import { screen, userEvent } from '@testing-library/react-native'

import type { FeedPost } from '#/api/posts'
import { openScreen } from '#/navigation/navigate'
import { renderInApp } from '#/ui/testing'

import { PostCard } from './PostCard'

// Navigation is recorded here and not carried out.
jest.mock('#/navigation/navigate', () => ({ openScreen: jest.fn() }))

const post = { postId: 1, pollId: 0, postUserId: 8, hashTags: ['#nets'], imageUrl: '/nets.png' } as FeedPost
const option = { id: 61, pollId: 51, pollOption: 'Ann' }
/**
 * A pollId above 0 makes the card itself open on a press, and status 1 closes the option, so a
 * press that slipped through would reach a live handler.
 */
const poll = { ...post, pollId: 51, pollsData: { status: 1, pollOptions: [option] } } as FeedPost

// On phones a card takes the presses of the disabled buttons in it.
test.each([
  ['a hashtag among its own posts', post, '#nets'],
  ['an option of a poll that has the vote', poll, 'Ann'],
])('a press on %s does nothing', async (_, shown, text) => {
  renderInApp(<PostCard post={shown} areTagsLinks={false} />)
  await userEvent.press(screen.getByText(text))
  expect(openScreen).not.toHaveBeenCalled()
})
