/*
 * Builds the home tab of a league from separate answers: its details, news, articles and sponsors,
 * plus the numbers of the current series. The details name that series, and its id is looked up in
 * the list handed in by the parent. Sections without content are left out, while the series and
 * the text about the league have fallbacks. The parent refreshes the tab through the ref, which
 * reloads all but the details.
 */
import { useImperativeHandle, type ReactNode, type Ref } from 'react'

import type { Id } from '#/api/ids'
import { getleaguesDetailsThunk, getSponsorThunk } from '#/api/leagues'
import { getArticlesThunk, getNewsThunk } from '#/api/news'
import { getNumbersThunk, type SeriesListItem } from '#/api/series'
import { ask } from '#/core/answers/held'
import { useAnswer } from '#/core/answers/useAnswer'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { NewsCard } from '#/screens/shared/NewsCard'
import { LiveScoringSectionHeaderComponent } from '#/ui/controls/headers/LiveScoringSectionHeaderComponent'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { HtmlText } from '#/ui/controls/texts/HtmlText'
import { Box, Pressable } from '#/ui/kit/Box'
import { Divider } from '#/ui/kit/Divider'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'

import { SeriesDetails } from '../SeriesDetails'
import { Sponsors } from './Sponsors'

export interface HomeScreenHandle {
  /**
   * The result has no meaning of its own; the promise tells when the refresh is over.
   */
  onRefresh: () => Promise<unknown>
}

interface HomeScreenProps {
  ref: Ref<HomeScreenHandle>
  clubId: Id
  seriesList: SeriesListItem[]
}

/** The first tab of a league: what it is, and what is new. */
export function HomeScreen({ ref, clubId, seriesList }: HomeScreenProps) {
  const { t } = useTranslation()
  const { data: details } = useAnswer(getleaguesDetailsThunk, { clubId })
  const news = useAnswer(getNewsThunk, { clubId }, { onFocus: true })
  const articles = useAnswer(getArticlesThunk, { clubId }, { onFocus: true })
  const sponsors = useAnswer(getSponsorThunk, { clubId }, { onFocus: true })
  const { currentSeries, aboutClub } = details ?? {}
  // The details give only a name, so the series is found by exact comparison. While no name
  // matches, the id is undefined: the name can't be pressed, and the totals below show dashes.
  const seriesId = seriesList.find(({ seriesName }) => seriesName === currentSeries)?.seriesID
  // Has no dependency list, so the handle is renewed with each render. With an empty list it would
  // keep the seriesId of the first render, which is undefined until the details have arrived.
  useImperativeHandle(ref, () => ({
    // The numbers belong to SeriesDetails, which has no handle of its own, so they are asked for
    // here with the same thunk and parameters. Without a series that entry is just a falsy value,
    // which Promise.all accepts beside the promises.
    onRefresh: () =>
      Promise.all([
        ...[news, articles, sponsors].map(({ reload }) => reload()),
        seriesId && ask(getNumbersThunk, { clubId, seriesId }),
      ]),
  }))

  // Takes the first item of each list. An empty or missing list gives undefined, and the section
  // is then not rendered.
  const [latest] = news.data ?? []
  const [article] = articles.data ?? []
  // The double negation before the sponsors' length matters: a bare 0 would be rendered as text
  // outside a Text component. Only the first two sponsors appear here, which makes one row; the
  // header leads to the Sponsors screen.
  return (
    <Box pt={10} pb={20} style={{ gap: 10 }}>
      <Box mx={13} p={14} style={[frame, { gap: 8 }]}>
        <Text variant="mediumText12Orange">{t('CURRENT_SERIES')}</Text>
        <Pressable
          disabled={!seriesId}
          onPress={() => seriesId && openScreen('LeagueSeriesTabs', { clubId, seriesId })}
        >
          <HtmlEntitiesText text={currentSeries || '-'} variant="semiBoldText13Black" />
        </Pressable>
        <Divider />
        <Text variant="mediumText12Orange">{t('ABOUT')}</Text>
        <HtmlText text={aboutClub || 'No content available'} variant="regularText12Black" showPictures />
      </Box>

      <SeriesDetails title={t('SERIES_IN_DETAILS')} clubId={clubId} seriesId={seriesId} showViewMore />
      {!!sponsors.data?.length && (
        <Section title={t('SPONSORS')} onPressMore={() => openScreen('Sponsors', { clubId })}>
          <Sponsors sponsors={sponsors.data.slice(0, 2)} />
        </Section>
      )}
      {latest && (
        <Section title={t('NEWS')} onPressMore={() => openScreen('NewsScreen', { clubId })}>
          <NewsCard {...latest} type="news" onPress={() => openScreen('NewsDetailsScreen', { item: latest })} />
        </Section>
      )}
      {article && (
        <Section title={t('BLOGS')} onPressMore={() => openScreen('BlogsScreen', { clubId })}>
          <NewsCard {...article} onPress={() => openScreen('BlogDetailsScreen', { clubId, item: article })} />
        </Section>
      )}
    </Box>
  )
}

/**
 * A header that can be pressed, above content with the same side margin as the card at the top.
 */
const Section = ({ title, onPressMore, children }: { title: string; onPressMore: () => void; children: ReactNode }) => (
  <Box>
    <LiveScoringSectionHeaderComponent title={title} showrightArrow onPress={onPressMore} />
    <Box mx={13}>{children}</Box>
  </Box>
)
