/*
 * Lists the balls of one innings under three pickers for order, innings and category. The feed
 * offers the innings to choose from, the chosen one goes through commentaryRows with the other two
 * choices, and the resulting rows become balls or cards of overs. Until the match is complete, a
 * block with the current players and rates stands above the list. The choices are state of this
 * screen, so a new feed leaves them alone.
 */
import { useMemo, useRef, useState } from 'react'
import { StyleSheet } from 'react-native'

import { getMatchHeadersInfoThunk, getMatchInfoThunk } from '#/api/matches'
import { type FeedInningsKey, getBallByBallThunk } from '#/api/scorecards'
import { useAnswer } from '#/core/answers/useAnswer'
import { decodeEntities } from '#/core/decodeEntities'
import { ALL } from '#/core/strings'
import { useTranslation } from '#/i18n'
import { Categories, getTeamsWithOversData } from '#/scoring/engine/arithmetic'
import { ActionSheetComponent, type ActionSheetHandle } from '#/ui/controls/dialogs/ActionSheetComponent'
import { EmptyDataComponent } from '#/ui/controls/placeholders/EmptyDataComponent'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { TabList } from '#/ui/controls/tabs/TabList'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import type { IconName } from '#/ui/icons/icons'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { frame } from '#/ui/theme/frame'

import type { MatchTabProps } from '../matchTabs'
import { BallByBallCommentary, EndOfOverComponent } from './Commentary'
import { commentaryRows } from './commentaryRows'
import { LiveBlock } from './LiveBlock'

/** A match ball by ball, one innings at a time. While it is played, it keeps up with it. */
export function ScoreCardLiveScreen(page: MatchTabProps) {
  const { t } = useTranslation()
  const { clubId, matchId, info, isMatchComplete } = page
  // All three questions below share these settings, so score, information and balls are followed
  // at the same pace. Once the match is complete there is no interval any more.
  const follow = { every: isMatchComplete ? undefined : 30_000, finalSince: page.finalSince }
  // The result isn't read here, as the headers reach this screen through the page's props.
  useAnswer(getMatchHeadersInfoThunk, { clubId, matchId }, follow)
  // A bad line may have brought the score without it.
  useAnswer(getMatchInfoThunk, info ? undefined : { clubId, matchId }, follow)
  const answer = useAnswer(getBallByBallThunk, { clubId, matchId }, follow)
  const feed = answer.data
  const seriesType = info?.seriesType

  const [isNewestFirst, setIsNewestFirst] = useState(true)
  const [category, setCategory] = useState(ALL)
  // It stays empty until a feed offers an innings, and is then set during rendering. The check for
  // an empty key there keeps that from repeating endlessly.
  const [chosenKey, setChosenKey] = useState<FeedInningsKey>()
  // The last of these is the default, so someone who opens the match in its second innings starts
  // there.
  const choices = getTeamsWithOversData(feed, seriesType)
  const options = choices.map((choice) => ({
    title: decodeEntities(choice.title),
    action: () => setChosenKey(choice.key),
  }))
  // While the only ball of the chosen innings is undone, the one before it stands there.
  const { key: inningsKey, title } = choices.find(({ key }) => key === chosenKey) ?? choices.at(-1) ?? {}
  // Chosen once; after that only the user changes it.
  if (!chosenKey && inningsKey) setChosenKey(inningsKey)

  // This may be undefined, which commentaryRows turns into an empty list.
  const innings = inningsKey && feed?.[inningsKey]
  // The rows are built again when the innings, category or order changes, not when a sheet opens
  // or another prop arrives. The options object is new on each render, so its two values are the
  // dependencies instead.
  const rows = useMemo(() => commentaryRows(innings, { category, isNewestFirst }), [innings, category, isNewestFirst])
  // This return has to stay below all hooks, since React needs the same hooks in the same order on
  // each render.
  if (!feed) return <NothingThere answer={answer} text={t('NO_UPDATES_YET')} hideImage />
  return (
    <>
      <HStack style={styles.pickers}>
        <Picker label={t(isNewestFirst ? 'NEW' : 'OLD')} icon="swap" onPress={() => setIsNewestFirst(!isNewestFirst)} />
        <Picker label={title ?? 'Innings Name'} isWide options={options} />
        <Picker
          label={category}
          options={Categories.map(({ label, value }) => ({ title: label, action: () => setCategory(value) }))}
        />
      </HStack>
      {!isMatchComplete && <LiveBlock {...page} feed={feed} inningsKey={inningsKey} />}
      <TabList
        data={rows}
        isFeed={isNewestFirst}
        keyOf={({ key }) => key}
        renderRow={({ over, entry, batsmanName, isLast }) =>
          entry ? (
            <BallByBallCommentary {...{ entry, batsmanName, isLast, seriesType }} />
          ) : (
            <EndOfOverComponent over={over} teamName={innings?.teamName} seriesType={seriesType} />
          )
        }
        empty={<EmptyDataComponent title={t('SCORECARD_COMMENTARY_EMPTY_DEFAULT')} hideImage />}
      />
    </>
  )
}

/**
 * A picker takes either onPress or options. If both are given, onPress wins and the sheet isn't
 * opened by the press.
 */
interface PickerProps {
  label: string
  icon?: IconName
  isWide?: boolean
  onPress?: () => void
  options?: { title: string; action: () => void }[]
}

/** A press changes the choice, or offers several. */
function Picker({ label, icon = 'chevronDown', isWide = false, onPress, options }: PickerProps) {
  // Without options no sheet is mounted and the ref stays null, hence the optional call.
  const sheet = useRef<ActionSheetHandle>(null)
  return (
    <Box style={isWide && { flex: 1 }}>
      <Pressable accessibilityRole="button" onPress={onPress ?? (() => sheet.current?.open())} style={styles.picker}>
        <HtmlEntitiesText text={label} variant="mediumTextBlack" isTruncated style={styles.label} />
        <Icon name={icon} size={14} />
      </Pressable>
      {options && <ActionSheetComponent ref={sheet} actionSheetItems={options} />}
    </Box>
  )
}

const styles = StyleSheet.create({
  pickers: { gap: 8, paddingHorizontal: 13, paddingBottom: 10 },
  picker: { ...frame, flexDirection: 'row', alignItems: 'center', gap: 6, padding: 9, borderRadius: 8 },
  label: { flexGrow: 1, flexShrink: 1, textAlign: 'center' },
})
