import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback, useEffect, useState, type ReactNode } from 'react'

import type { AnswerView } from '#/core/answers/useAnswer'
import { stickyFooterAdUnitId } from '#/core/settings'
import { dispatch } from '#/core/state/storeRef'
import type { HeaderNavigation } from '#/navigation/headers'
import { DetailsHeader } from '#/screens/shared/DetailsHeader'
import type { HeaderOwner } from '#/screens/shared/detailsHeaderController'
import { setSelectedLeague } from '#/screens/shared/leagueSlice'
import { ShareSheet } from '#/screens/shared/ShareSheet'
import { AdBanner } from '#/ui/ads/ads'
import { BgLoader } from '#/ui/controls/placeholders/BgLoader'
import { FailureNotice } from '#/ui/controls/placeholders/FailureNotice'
import { SwiperTabs, type SwiperTab } from '#/ui/controls/tabs/SwiperTabs'
import { Box } from '#/ui/kit/Box'

interface DetailsPageProps {
  owner: Exclude<HeaderOwner, { type: 'player' }>
  /** What the header shows. The tabs ask beside it, and stand without it. */
  answer: Pick<AnswerView<unknown>, 'failure' | 'reload'>
  title?: string
  /** Paths of the service. */
  logoFilePath?: string
  backGroundImagePath?: string
  mayEditPictures: boolean
  /** Stands under the title. */
  facts: ReactNode
  /** Where the page is on the web, for the share icon. */
  link: string
  /** The page opens on the second. */
  tabs: SwiperTab[]
  onChangeTab?: (index: number) => void
  /** Sheets and dialogs over the page. */
  children?: ReactNode
}

/** The page of a league, a series or a team: its header over its tabs. */
export function DetailsPage({
  owner,
  answer,
  mayEditPictures,
  facts,
  link,
  tabs,
  onChangeTab,
  children,
  ...header
}: DetailsPageProps) {
  const [isSaving, setIsSaving] = useState(false)
  const [isSharing, setIsSharing] = useState(false)
  const navigation = useNavigation<HeaderNavigation>()
  const { clubId } = owner
  useEffect(() => navigation.setOptions({ onPressShare: () => setIsSharing(true) }), [navigation])
  useFocusEffect(useCallback(() => void dispatch(setSelectedLeague({ clubId })), [clubId]))

  return (
    <>
      <Box style={{ flex: 1 }}>
        <SwiperTabs
          tabs={tabs}
          initialTab={1}
          selectedTabIndex={onChangeTab}
          onRefreshCallback={answer.reload}
          Header={
            <DetailsHeader
              {...owner}
              {...header}
              renderEditFlag={mayEditPictures}
              getLoading={setIsSaving}
              render={
                <>
                  {facts}
                  {answer.failure && <FailureNotice reply={answer.failure} hideImage onTryAgain={answer.reload} />}
                </>
              }
            />
          }
        />
      </Box>
      <AdBanner adUnitId={stickyFooterAdUnitId.id} />
      {isSaving && <BgLoader />}
      {children}
      <ShareSheet isOpen={isSharing} onClose={() => setIsSharing(false)} link={link} />
    </>
  )
}
