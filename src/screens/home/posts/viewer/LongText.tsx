/*
 * Draws one HTML text in two places: clipped in white on the page, and whole in black in a sheet
 * under its author. Pressing to read more sets `isOpen`, which is all that links the two.
 */
import { useState } from 'react'
import { ScrollView } from 'react-native'

import type { FeedPost } from '#/api/posts'
import { decodeEntities } from '#/core/decodeEntities'
import { Clipped } from '#/ui/controls/texts/Clipped'
import { HtmlText } from '#/ui/controls/texts/HtmlText'
import { Actionsheet } from '#/ui/kit/Actionsheet'
import { newDesignColors } from '#/ui/theme/palettes'
import type { TextVariant } from '#/ui/theme/variants'

import { authorOf } from '../author'
import { UserProfile } from './UserProfile'

/**
 * Also the unit of the clip: 5 * 20 = 100, so the cut falls between two lines.
 */
const lineHeight = 20

interface LongTextProps {
  post: FeedPost
  /** HTML. */
  text?: string
}

/** The first five lines of what an author writes. A sheet has all of it. */
export function LongText({ post, text }: LongTextProps) {
  const [isOpen, setIsOpen] = useState(false)
  // Stands after the hook, which has to run on every draw, with or without a text.
  if (!text) return null
  const draw = (variant: TextVariant, color: string) => (
    <HtmlText
      text={text}
      variant={variant}
      style={{ color, lineHeight }}
      linkStyle={{ color, textDecorationLine: 'none' }}
      gap={0}
    />
  )
  // Length is counted without tags and with references decoded, so `&amp;` is one letter; 226
  // letters are long, 225 aren't.
  return (
    <>
      <Clipped
        height={5 * lineHeight}
        isLong={decodeEntities(text.replace(/<[^<>]*>/g, '')).length > 225}
        linkVariant="semiBoldText11White"
        onReadMore={() => setIsOpen(true)}
      >
        {draw('mediumText11', newDesignColors.white)}
      </Clipped>
      <Actionsheet isOpen={isOpen} onClose={() => setIsOpen(false)} style={{ gap: 12 }}>
        <UserProfile author={authorOf(post)} />
        <ScrollView style={{ flexGrow: 0 }}>{draw('semiBoldText12Black', newDesignColors.black)}</ScrollView>
      </Actionsheet>
    </>
  )
}
