/*
 * Searches for leagues and people and suggests people while nothing is being searched. Typing
 * alone asks for nothing: submitting the field or choosing a tab copies text into searched, and a
 * query exists only while the two are equal. Query and tab go to useAnswer, and its answer is
 * turned into sections whose rows are finished elements, so one list can show leagues and people.
 * Loading an answer and running an action share one loader.
 */
import { useState, type ReactElement } from 'react'
import { SectionList, StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'

import { getConnectionSuggestionsThunk, getSearchResultsThunk, type FoundPerson } from '#/api/people'
import { useAnswer } from '#/core/answers/useAnswer'
import { getSkipLogin, getUserLoginDetails } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import { cardStyle } from '#/screens/shared/cardStyle'
import { followPerson } from '#/screens/shared/relate'
import { LeagueCard } from '#/screens/shared/LeagueCard'
import { openLeague } from '#/screens/shared/openLeague'
import { userProfileNavigationHandler } from '#/screens/shared/openUserProfile'
import { PersonRow } from '#/screens/shared/PersonRow'
import { CustomButton } from '#/ui/controls/buttons/CustomButton'
import { InfoModal } from '#/ui/controls/dialogs/InfoModal'
import { refresh } from '#/ui/controls/dialogs/told'
import { SearchComponent } from '#/ui/controls/inputs/SearchComponent'
import { BgLoader } from '#/ui/controls/placeholders/BgLoader'
import { EmptyDataComponent } from '#/ui/controls/placeholders/EmptyDataComponent'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { HorizontalScrollingTabs } from '#/ui/controls/tabs/HorizontalScrollingTabs'
import { Box } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { useBusy } from '#/ui/kit/useBusy'
import { newDesignColors } from '#/ui/theme/palettes'

import { followOffer } from './followOffer'

/**
 * The alert at the bottom spells out the same number, so the two have to change together.
 */
const shortestSearch = 3

/** What each tab lets the service search. */
const criteria = { All: undefined, Leagues: 'league', People: 'people' } as const
type Tab = keyof typeof criteria
/**
 * The ids are the keys of criteria, which is what lets chooseTab treat the name it gets as a Tab.
 */
const tabs = Object.keys(criteria).map((name) => ({ id: name, value: name }))

interface Section {
  title: string
  /**
   * Rows carry their own element, so renderItem need not know whether it shows a league or a
   * person.
   */
  data: { key: string; element: ReactElement }[]
  /** Stands below the title while there are no rows. */
  empty?: ReactElement
}

/** Finds leagues and people. */
export default function SearchScreen() {
  const { t } = useTranslation()
  const isGuest = useSelector(getSkipLogin)
  const login = useSelector(getUserLoginDetails)
  const { isBusy, run } = useBusy()
  const [text, setText] = useState('')
  const [tab, setTab] = useState<Tab>('All')
  /** What has been searched for. Once another text stands in the field, its results have gone. */
  const [searched, setSearched] = useState<string>()
  const [isTooShort, setIsTooShort] = useState(false)

  const isSearch = text.length >= shortestSearch
  // After a search for 'lion', typing an 's' makes text differ from searched and search becomes
  // undefined. Deleting the 's' makes them equal again and the query returns without a new submit.
  const search = isSearch && searched === text ? { searchText: text, searchCriteria: criteria[tab] } : undefined
  const results = useAnswer(getSearchResultsThunk, search)
  // Without a login there are no arguments, and so no suggestions.
  const suggestions = useAnswer(getConnectionSuggestionsThunk, login && {})

  const start = () => {
    // There are three cases: a text that is too short brings up the alert, a new text becomes the
    // query, and an unchanged one is loaded again unless its answer is still on the way.
    if (!isSearch) setIsTooShort(true)
    else if (!search) setSearched(text)
    else if (!results.isLoading) void run(() => refresh(results.reload))
  }
  const chooseTab = (name: string) => {
    // Choosing a tab also submits what stands in the field, so a text typed but not yet sent is
    // searched under the new tab.
    if (isSearch) setSearched(text)
    else setIsTooShort(true)
    // The tab changes even when the text is too short; the alert does not hold it back.
    setTab(name as Tab)
  }

  // Builds the row for suggestions and search results alike. The button does the opposite of the
  // present state: FOLLOW follows, and FOLLOWING unfollows.
  const personRow = (person: FoundPerson) => {
    const { userId, profilePicPath } = person
    // Guests get no offer, and therefore no button beside anyone.
    const offer = isGuest ? undefined : followOffer(person, login?.userId)
    const element = (
      <Box style={cardStyle}>
        <PersonRow
          person={person}
          picture={profilePicPath?.trim()}
          onPress={() => void userProfileNavigationHandler({ id: userId })}
        >
          {offer && (
            <CustomButton
              title={t(offer)}
              textVariant="mediumText12White"
              onPress={() => run(() => followPerson(userId, offer === 'FOLLOW' ? 'FOLLOW' : 'UNFOLLOW'))}
              textStyle={offer === 'FOLLOWING' && { color: newDesignColors.primaryColor }}
              pressableStyle={[styles.button, offer === 'FOLLOWING' && styles.outlined]}
            />
          )}
        </PersonRow>
      </Box>
    )
    // The prefix keeps a person and a league with the same number apart, as both can be in one
    // list.
    return { key: `person ${userId}`, element }
  }
  const sections: Section[] = []
  // Suggestions give way as soon as the text reaches three characters, even before it is
  // submitted.
  if (tab === 'All' && !isSearch && suggestions.data?.length)
    sections.push({ title: 'Suggestions', data: suggestions.data.map(personRow) })
  // Waiting for an answer keeps the 'nothing found' texts away while nothing has been searched.
  if (results.answeredAt) {
    // An answer without data counts as two empty lists, so the sections still appear with their
    // empty texts.
    const { leaguesList = [], usersList = [] } = results.data ?? {}
    // The tab All passes this check and the one for people, and so shows both sections. LeagueCard
    // reads the logo under another name than the search result has, hence the copied field.
    if (tab !== 'People')
      sections.push({
        title: 'Leagues',
        data: leaguesList.map((league) => ({
          key: `league ${league.clubId}`,
          element: <LeagueCard league={{ ...league, logo_file_path: league.logoFilePath }} onPress={openLeague} />,
        })),
        empty: <EmptyDataComponent title={t('SEARCH_NO_LEAGUES_FOUND')} />,
      })
    if (tab !== 'Leagues')
      sections.push({
        title: 'Peoples',
        data: usersList.map(personRow),
        empty: <EmptyDataComponent title={t('SEARCH_NO_PEOPLE_FOUND')} />,
      })
  }

  // The failure notice is the list's empty component, so it has its place when there are no
  // sections at all. The footer covers the other case, a section without rows.
  return (
    <>
      <SectionList
        sections={sections}
        keyExtractor={({ key }) => key}
        renderItem={({ item }) => item.element}
        renderSectionHeader={({ section }) => (
          <Text variant="semiBoldText15Black" style={styles.title}>
            {section.title}
          </Text>
        )}
        renderSectionFooter={({ section }) => (section.data.length ? null : (section.empty ?? null))}
        ListHeaderComponent={
          <Box style={styles.top}>
            <SearchComponent
              searchQuery={text}
              setSearchQuery={setText}
              onSubmit={start}
              placeholder={t('SEARCH')}
              showCloseIcon
            />
            <HorizontalScrollingTabs data={tabs} onPressTab={chooseTab} />
          </Box>
        }
        ListEmptyComponent={results.failure && <NothingThere answer={results} text="" hideImage />}
        stickySectionHeadersEnabled={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingVertical: 13 }}
      />
      {(isBusy || results.isLoading || suggestions.isLoading) && <BgLoader />}
      <InfoModal
        showModal={isTooShort}
        headerTitle="Alert!"
        description="Please enter minimum 3 characters of search string"
        rightButtonTitle="OK"
        onClose={() => setIsTooShort(false)}
        onClickOk={() => setIsTooShort(false)}
      />
    </>
  )
}

const styles = StyleSheet.create({
  top: { gap: 13, paddingHorizontal: 13 },
  title: { marginHorizontal: 13, marginVertical: 10 },
  button: { minWidth: 84, paddingVertical: 7 },
  outlined: { backgroundColor: newDesignColors.white },
})
