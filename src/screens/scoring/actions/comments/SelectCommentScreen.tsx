import { useRoute, type RouteProp } from '@react-navigation/native'
import { FlatList, type ViewStyle } from 'react-native'

import { useMatchSession } from '#/core/state/gl'
import type { RootRoutes } from '#/navigation/routes'
import { setPredefinedComments, setSelectedComment } from '#/scoring/engine'
import { useClose } from '#/screens/shared/useClose'
import { ofMatch } from '#/screens/shared/ofMatch'
import { Pressable } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'

/** Comments on a shot in one direction. The chosen one stands in the comment screen afterwards. */
export default ofMatch(function SelectCommentScreen() {
  const session = useMatchSession()
  const close = useClose()
  const { title } = useRoute<RouteProp<RootRoutes, 'Select Comment'>>().params
  const choose = (comment: string) => {
    session.dispatch(setSelectedComment(comment))
    close()
  }
  return (
    <FlatList
      data={setPredefinedComments({ title })}
      keyExtractor={({ id }) => String(id)}
      contentContainerStyle={{ padding: 13, gap: 10 }}
      renderItem={({ item: { desc } }) => (
        <Pressable onPress={() => choose(desc)} style={card}>
          <Text variant="mediumTextBlack">{desc}</Text>
        </Pressable>
      )}
    />
  )
})

const card: ViewStyle = {
  minHeight: 53,
  justifyContent: 'center',
  padding: 15,
  ...frame,
}
