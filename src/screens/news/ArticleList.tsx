/*
 * Lays out an answer of articles as a list of cards with adverts between them, a fixed banner
 * below and one share sheet for all the cards. The caller supplies what differs between news and
 * blogs: the card type, what a press does and how an article's link is found. Paging and header
 * props go straight through to the list.
 */
import { useState, type ReactElement } from 'react'

import type { ArticleItem, NewsItem } from '#/api/news'
import type { AnswerView } from '#/core/answers/useAnswer'
import { decodeWindows1252 } from '#/core/format'
import { stickyFooterAdUnitId, type AdUnit } from '#/core/settings'
import { useTranslation } from '#/i18n'
import { NewsCard } from '#/screens/shared/NewsCard'
import { ShareSheet } from '#/screens/shared/ShareSheet'
import { AdAfterRow, AdBanner } from '#/ui/ads/ads'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { TabList } from '#/ui/controls/tabs/TabList'
import { Box } from '#/ui/kit/Box'
import { newDesignColors } from '#/ui/theme/palettes'

interface ArticleListProps<Item> {
  type: 'news' | 'blog'
  answer: AnswerView<Item[]>
  onPress: (item: Item) => void
  /** Where an article is on the web. */
  linkOf: (item: Item) => string
  /** For a list that comes in pages. */
  onEndReached?: () => unknown
  /**
   * Reloads the answer alone unless it is given. A screen whose header has an answer of its own
   * passes one that reloads both.
   */
  onRefresh?: () => unknown
  /** Scrolls away above the first card. */
  header?: ReactElement
  /** Stand between the cards, in turn. */
  adUnits?: AdUnit[]
}

/** News or blog articles as cards, each of which can be read and shared. */
export function ArticleList<Item extends NewsItem | ArticleItem>({
  type,
  answer,
  onPress,
  linkOf,
  adUnits = [],
  onRefresh = answer.reload,
  ...list
}: ArticleListProps<Item>) {
  const { t } = useTranslation()
  // The article being shared, which also says whether the sheet is open. Closing sets it back to
  // undefined, and the link is then an empty string.
  const [shared, setShared] = useState<Item>()
  // The item's fields are spread first, so the type and the two handlers win over fields of the
  // same name. Rows are keyed by position, so a card shouldn't keep state that belongs to its
  // article.
  return (
    <>
      <Box style={{ flex: 1 }} bg={newDesignColors.backgroundColor}>
        <TabList
          {...list}
          data={answer.data}
          keyOf={(_, index) => index}
          renderRow={(item, index) => (
            <Box mx={13} mt={10}>
              <NewsCard {...item} type={type} onPress={() => onPress(item)} onPressShare={() => setShared(item)} />
              <AdAfterRow index={index} every={5} adUnits={adUnits} />
            </Box>
          )}
          empty={<NothingThere answer={answer} text={t('NO_DATA_FOUND')} hideImage />}
          footer={<Box h={10} />}
          onRefresh={onRefresh}
        />
      </Box>
      <AdBanner adUnitId={stickyFooterAdUnitId.id} />
      <ShareSheet
        isOpen={Boolean(shared)}
        onClose={() => setShared(undefined)}
        title={decodeWindows1252(shared?.title)}
        link={shared ? linkOf(shared) : ''}
      />
    </>
  )
}
