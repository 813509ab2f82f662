import { useNavigation } from '@react-navigation/native'
import { useEffect, useState, type ReactNode } from 'react'

import type { AnswerView } from '#/core/answers/useAnswer'
import { stickyFooterAdUnitId } from '#/core/settings'
import { useTranslation } from '#/i18n'
import { DetailsHeader } from '#/screens/shared/DetailsHeader'
import type { HeaderOwner } from '#/screens/shared/detailsHeaderController'
import { ShareSheet } from '#/screens/shared/ShareSheet'
import { AdBanner } from '#/ui/ads/ads'
import { BgLoader } from '#/ui/controls/placeholders/BgLoader'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { SwiperTabs, type SwiperTab } from '#/ui/controls/tabs/SwiperTabs'
import { Box } from '#/ui/kit/Box'

interface DetailsPageProps<Details> {
  owner: HeaderOwner
  answer: AnswerView<Details>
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
export function DetailsPage<Details>({
  owner,
  answer,
  mayEditPictures,
  facts,
  link,
  tabs,
  onChangeTab,
  children,
  ...header
}: DetailsPageProps<Details>) {
  const [isSaving, setIsSaving] = useState(false)
  const [isSharing, setIsSharing] = useState(false)
  const navigation = useNavigation()
  const { t } = useTranslation()
  useEffect(() => navigation.setOptions({ onPressShare: () => setIsSharing(true) } as object), [navigation])

  // Its tabs ask beside it, so nothing waits for the header.
  if (!answer.data && !answer.isLoading) return <NothingThere answer={answer} text={t('NO_DATA_FOUND')} />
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
              render={facts}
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
