/*
 * Shows people in a virtualised list of equally high rows, and builds on it a searchable list of
 * the user's connections. `PeopleRows` keeps no state and draws the people it is given with the
 * caller's `renderPerson`. `Connections` holds the search text, asks for the connections and hands
 * down those that match. Row positions are calculated from `rowHeight` instead of being measured,
 * so a row or header of another height would put the scroll positions out.
 */
import { useState, type ReactElement } from 'react'
import { FlatList, StyleSheet } from 'react-native'

import { getConnectionsListThunk } from '#/api/people'
import { useAnswer } from '#/core/answers/useAnswer'
import { useTranslation } from '#/i18n'
import { SearchComponent } from '#/ui/controls/inputs/SearchComponent'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'

import { rowHeight } from './ChatConnectionCard'
import { searchConnections, type Person } from './connections'

interface PeopleRowsProps {
  people: Person[]
  renderPerson: (person: Person) => ReactElement
  /** Stands above them, as high as a row. */
  header?: ReactElement
  /**
   * Stands in for the rows when `people` is empty. `Connections` gives it only after a failure, so
   * a search that finds nobody leaves the space blank.
   */
  empty?: ReactElement
}

/** People below each other, however many. */
export const PeopleRows = ({ people, renderPerson, header, empty }: PeopleRowsProps) => (
  <FlatList
    data={people}
    keyExtractor={({ userId }) => String(userId)}
    renderItem={({ item }) => renderPerson(item)}
    getItemLayout={(_, index) => ({ index, length: rowHeight, offset: rowHeight * (index + (header ? 1 : 0)) })}
    ListHeaderComponent={header}
    ListEmptyComponent={empty}
    initialNumToRender={15}
    maxToRenderPerBatch={30}
    windowSize={10}
    removeClippedSubviews
    keyboardShouldPersistTaps="handled"
    contentContainerStyle={styles.list}
  />
)

interface ConnectionsProps extends Pick<PeopleRowsProps, 'renderPerson' | 'header'> {
  /**
   * Narrows down what the search has found; left out, everybody is offered.
   */
  isOffered?: (person: Person) => boolean
}

/** Whom the user knows, with a search field above them. */
export function Connections({ isOffered = () => true, ...rows }: ConnectionsProps) {
  const { t } = useTranslation()
  const answer = useAnswer(getConnectionsListThunk, {})
  const [searchQuery, setSearchQuery] = useState('')
  // Hooks must stay above this return, or their order would change once the answer is there.
  if (answer.isLoading) return <LoaderComponent />
  return (
    <>
      <SearchComponent
        searchQuery={searchQuery}
        setSearchQuery={setSearchQuery}
        placeholder={t('SEARCH')}
        showCloseIcon
        style={styles.search}
      />
      <PeopleRows
        {...rows}
        people={searchConnections(answer.data ?? [], searchQuery).filter(isOffered)}
        empty={answer.failure && <NothingThere answer={answer} text="" hideImage />}
      />
    </>
  )
}

const styles = StyleSheet.create({
  search: { margin: 13, marginBottom: 5 },
  // The last row can be scrolled clear of a floating button.
  list: { paddingBottom: 76 },
})
