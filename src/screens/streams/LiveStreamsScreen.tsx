import { StyleSheet } from 'react-native'

import { getAllLiveStreamingMatchesThunk } from '#/api/streams'
import { useAnswer } from '#/core/answers/useAnswer'
import { useTranslation } from '#/i18n'
import { LiveStreamCard } from '#/screens/shared/LiveStreamCard'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { TabList } from '#/ui/controls/tabs/TabList'
import { Box } from '#/ui/kit/Box'
import { newDesignColors } from '#/ui/theme/palettes'

/** All matches that are or were shown as video. */
export default function LiveStreamsScreen() {
  const { t } = useTranslation()
  const answer = useAnswer(getAllLiveStreamingMatchesThunk, {})
  return (
    <Box style={styles.page}>
      <TabList
        data={answer.data}
        keyOf={({ clubId, matchId }) => `${clubId} ${matchId}`}
        renderRow={(stream) => (
          <Box style={styles.row}>
            <LiveStreamCard stream={stream} />
          </Box>
        )}
        header={<Box h={20} />}
        empty={<NothingThere answer={answer} text={t('NO_DATA_FOUND')} />}
        footer={<Box h={20} />}
        onEndReached={answer.loadMore}
        onRefresh={answer.reload}
      />
    </Box>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: newDesignColors.white },
  row: { marginHorizontal: 13, marginBottom: 10 },
})
