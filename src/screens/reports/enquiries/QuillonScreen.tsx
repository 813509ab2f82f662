/*
 * Shows a promotional picture that can be scrolled, with a button below it that opens the enquiry
 * form. The form gets this screen's setShowModal as a route parameter, so it can open the
 * thank-you dialog here before it closes itself.
 */
import { useState } from 'react'
import { ScrollView, useWindowDimensions } from 'react-native'

import { QUILLON_PROMOTION_URL } from '#/core/settings'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { CustomButton } from '#/ui/controls/buttons/CustomButton'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { Box } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Image } from '#/ui/kit/Image'
import { Text } from '#/ui/kit/Text'

/** Promotes the programme that supplies kit and equipment. */
export default function QuillonScreen() {
  const { t } = useTranslation()
  // The picture is at least as high as the window. Until it has loaded, proportion is 0 and the
  // window's height holds the place; afterwards a 1000 by 3000 picture in a window 400 wide and
  // 800 high gets 3 * 400 = 1200.
  const { width, height } = useWindowDimensions()
  /** How high the picture is for its width. */
  const [proportion, setProportion] = useState(0)
  // Set to true by the enquiry form; closing the dialog here sets it back.
  const [showModal, setShowModal] = useState(false)
  return (
    <>
      <ScrollView tabIndex={0} showsVerticalScrollIndicator={false} contentContainerStyle={{ paddingBottom: 30 }}>
        <Image
          accessibilityLabel="Quillon"
          source={QUILLON_PROMOTION_URL}
          contentFit="contain"
          onLoad={({ source }) => setProportion(source.height / source.width)}
          style={{ width: '100%', height: Math.max(height, proportion * width) }}
        />
      </ScrollView>
      <Box p={13}>
        <CustomButton
          title={t('ENQUIRY_NOW')}
          pressableStyle={{ alignSelf: 'stretch' }}
          onPress={() => openScreen('QuillonInquiryScreen', { setShowModal })}
        />
      </Box>
      <ModalComponent showModal={showModal} disableFooter onClose={() => setShowModal(false)}>
        <Box py={20} style={{ alignItems: 'center', gap: 12 }}>
          <Icon name="shieldCheck" />
          <Text variant="semiBoldText15Black" style={{ textAlign: 'center' }}>
            {t('YOUR_ENQUIRY_SUBMITTED')}
          </Text>
          <Text variant="mediumText12Black" style={{ textAlign: 'center', lineHeight: 18 }}>
            {t('ORDER_PLACED_SUCCESSFULLY')}
          </Text>
        </Box>
      </ModalComponent>
    </>
  )
}
