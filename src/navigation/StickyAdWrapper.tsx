import { StyleSheet, View } from 'react-native'

import { stickyFooterAdUnitId } from '#/core/settings'
import { AdBanner } from '#/ui/ads/ads'
import { newDesignColors } from '#/ui/theme/palettes'

/** The banner that lies on the top edge of the tab bar. */
export const StickyAdWrapper = () => (
  <View pointerEvents="box-none" style={styles.strip}>
    <AdBanner adUnitId={stickyFooterAdUnitId.id} style={{ height: 50 }} />
  </View>
)

const styles = StyleSheet.create({
  strip: { position: 'absolute', bottom: 66, left: 0, right: 0, backgroundColor: newDesignColors.backgroundColor },
})
