import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'

import type { RootState } from '#/app/store'
import { stickyFooterAdUnitId } from '#/core/settings'
import { getIsConnected } from '#/core/state/selectors'
import { dispatch } from '#/core/state/storeRef'
import { useTranslation } from '#/i18n'
import { LocalStorageController } from '#/scoring/engine/LocalStorageController'
import { setShowLocalStorageInfo } from '#/scoring/engine/localStorageSlice'
import type { SavedBallsRecord } from '#/scoring/engine/stateTypes'
import { AdBanner } from '#/ui/ads/ads'
import { CustomButton } from '#/ui/controls/buttons/CustomButton'
import { InfoModal, ModalMessage } from '#/ui/controls/dialogs/InfoModal'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { EmptyDataComponent } from '#/ui/controls/placeholders/EmptyDataComponent'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Accordion } from '#/ui/kit/Accordion'
import { Box, HStack } from '#/ui/kit/Box'
import { Divider } from '#/ui/kit/Divider'
import { Icon, IconButton } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

const controller = new LocalStorageController()

/** The matches that were scored on this device: to upload, to hand on as text, or to throw away. */
export default function LocalStorageScreen() {
  const { t } = useTranslation()
  const isConnected = useSelector(getIsConnected)
  /** Missing while the screen is busy. */
  const [matches, setMatches] = useState<Record<string, SavedBallsRecord>>()
  const [keyToDelete, setKeyToDelete] = useState<string>()

  useEffect(() => void controller.getLocalStorage().then(setMatches), [isConnected])

  if (!matches) return <LoaderComponent />

  const upload = async (match: SavedBallsRecord) => {
    setMatches(undefined)
    await controller.uploadData(match)
    setMatches(await controller.getLocalStorage())
  }

  const deleteMatch = () => {
    const { [keyToDelete!]: deleted, ...others } = matches
    controller.deleteMatch(deleted!)
    setMatches(others)
    setKeyToDelete(undefined)
  }

  const entries = Object.entries(matches)
  return (
    <Box bg={newDesignColors.white} style={styles.screen}>
      {entries.length ? (
        <ScrollView contentContainerStyle={styles.list}>
          <Text variant="semiBoldText13Black" style={styles.heading}>
            {t('MATCHES_DATA')}
          </Text>
          {entries.map(([key, match]) => (
            <StoredMatch key={key} match={match} onUpload={() => upload(match)} onDelete={() => setKeyToDelete(key)} />
          ))}
        </ScrollView>
      ) : (
        <EmptyDataComponent title={t('YOU_DO_NOT_HAVE_ANY_MATCHES_SCORED_OFFLINE')} hideImage />
      )}
      <AdBanner adUnitId={stickyFooterAdUnitId.id} style={{ backgroundColor: newDesignColors.white }} />
      <StorageInfo />
      <ModalComponent
        showModal={keyToDelete !== undefined}
        headerTitle={t('DELETE_LOCAL_DATA')}
        rightButtonTitle={t('OK')}
        onClickOk={deleteMatch}
        onClickCancel={() => setKeyToDelete(undefined)}
        onClose={() => setKeyToDelete(undefined)}
      >
        <ModalMessage text={t('ARE_YOU_SURE_TO_DELETE_THE_BALL')} />
      </ModalComponent>
    </Box>
  )
}

interface StoredMatchProps {
  match: SavedBallsRecord
  onUpload: () => void
  onDelete: () => void
}

const StoredMatch = ({ match, onUpload, onDelete }: StoredMatchProps) => (
  <Accordion
    style={styles.match}
    header={
      <>
        <Text variant="semiBoldText10Primary" style={styles.date}>
          {match.matchDate}
        </Text>
        <HtmlEntitiesText
          text={`${match.teamOneName} VS ${match.teamTwoName}`}
          variant="semiBoldText12Black"
          isTruncated
          style={styles.teams}
        />
        <IconButton name="trash" label="Delete" size={18} onPress={onDelete} />
      </>
    }
  >
    <Divider />
    <MatchActions match={match} onUpload={onUpload} />
  </Accordion>
)

function MatchActions({ match, onUpload }: Omit<StoredMatchProps, 'onDelete'>) {
  const { t } = useTranslation()
  // Asked while the scorer looks at the match, the service has mostly answered when he uploads it.
  useEffect(() => void controller.getMatchDetails(match), [match])
  return (
    <HStack style={styles.actions}>
      <CustomButton
        title={t('UPLOAD')}
        pressableStyle={styles.action}
        suffixStyle={styles.actionLabel}
        suffix={<Icon name="arrowUp" size={13} color={newDesignColors.white} />}
        onPress={onUpload}
      />
      <CustomButton
        title={t('SHARE')}
        pressableStyle={styles.action}
        suffixStyle={styles.actionLabel}
        suffix={<Icon name="share" size={13} color={newDesignColors.white} />}
        onPress={() => void controller.shareData({ matchData: match })}
      />
    </HStack>
  )
}

/** Opened from the screen's header. */
function StorageInfo() {
  const { t } = useTranslation()
  const isShown = useSelector((state: RootState) => state.localStorage.showLocalStorageInfo)
  const close = () => void dispatch(setShowLocalStorageInfo(false))
  return (
    <InfoModal
      showModal={isShown}
      headerTitle={t('LOCAL_STORAGE_INFO')}
      description={t('LOCAL_STORAGE_INFO_MODAL_TEXT')}
      rightButtonTitle={t('OK')}
      onClickOk={close}
      onClose={close}
    />
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  list: { paddingBottom: 20 },
  heading: { padding: 15, backgroundColor: newDesignColors.backgroundColor },
  match: {
    marginHorizontal: 15,
    marginTop: 12,
    borderWidth: 1,
    borderColor: newDesignColors.borderColor,
    borderRadius: 10,
  },
  date: {
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 20,
    backgroundColor: newDesignColors.selectedPollColor,
  },
  teams: { flex: 1 },
  actions: { justifyContent: 'center', gap: 12, padding: 15 },
  action: { paddingHorizontal: 22 },
  actionLabel: { gap: 6 },
})
