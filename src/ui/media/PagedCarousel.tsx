import { useState, type ReactNode } from 'react'
import {
  Animated,
  FlatList,
  Platform,
  useWindowDimensions,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ViewStyle,
} from 'react-native'

import { Box, HStack } from '../kit/Box'
import { colors, newDesignColors } from '../theme/palettes'

/** Where a page is: 0 is shown, -1 the one before it, 1 the next. */
export type PagePlace = Animated.AnimatedInterpolation<number>

/** Lets the system move pages as they are swiped, without a detour through the app's own thread. */
const PagedList = Animated.createAnimatedComponent(FlatList) as unknown as typeof FlatList

interface PagedCarouselProps<Item> {
  data: Item[]
  renderItem: (page: { item: Item; index: number }) => ReactNode
  /** Size of a page; as wide as the window unless said otherwise. */
  width?: number
  height?: number
  /** The page that is shown first. */
  defaultIndex?: number
  /** Keeps the page that is shown, while its content takes the swipes. */
  isLocked?: boolean
  /** Smaller dots, for pictures. */
  hasSmallDots?: boolean
  /** How a page looks on its way; without it pages just slide. */
  animatePage?: (place: PagePlace) => Animated.WithAnimatedObject<ViewStyle>
}

/** Content that is swiped sideways page by page, with a dot for each page when there are several. */
export function PagedCarousel<Item>(props: PagedCarouselProps<Item>) {
  const window = useWindowDimensions()
  const { width = window.width } = props
  // Pages of another width, as when a phone is unfolded, would stand between two places.
  return <Pages key={width} {...props} width={width} />
}

function Pages<Item>({
  data,
  renderItem,
  width,
  height,
  defaultIndex = 0,
  isLocked = false,
  hasSmallDots = false,
  animatePage,
}: PagedCarouselProps<Item> & { width: number }) {
  const [shown, setShown] = useState(defaultIndex)
  const [offset] = useState(() => new Animated.Value(defaultIndex * width))
  const placeOf = (index: number) =>
    offset.interpolate({ inputRange: [(index - 1) * width, (index + 1) * width], outputRange: [1, -1] })
  return (
    <Box w={width}>
      <PagedList
        horizontal
        pagingEnabled
        scrollEnabled={data.length > 1 && !isLocked}
        showsHorizontalScrollIndicator={false}
        data={data}
        extraData={shown}
        keyExtractor={(_, index) => String(index)}
        getItemLayout={(_, index) => ({ length: width, offset: index * width, index })}
        initialScrollIndex={defaultIndex}
        scrollEventThrottle={16}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], {
          useNativeDriver: Platform.OS !== 'web',
          listener: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
            setShown(Math.round(nativeEvent.contentOffset.x / width)),
        })}
        renderItem={({ item, index }) => (
          // An animated page may lie over the shown one, whose buttons must stay in reach.
          <Animated.View
            pointerEvents={index === shown ? 'auto' : 'none'}
            style={[{ width, height }, animatePage?.(placeOf(index))]}
          >
            {renderItem({ item, index })}
          </Animated.View>
        )}
      />
      {data.length > 1 && <Dots count={data.length} shown={shown} isSmall={hasSmallDots} />}
    </Box>
  )
}

const Dots = ({ count, shown, isSmall }: { count: number; shown: number; isSmall: boolean }) => {
  // The brand's navy can't be told from the black page that shows pictures large.
  const [size, marked] = isSmall ? [6, colors.primaryColor1] : [8, newDesignColors.primaryColor]
  return (
    <HStack
      accessible
      accessibilityRole="image"
      accessibilityLabel={`Page ${shown + 1} of ${count}`}
      style={[dots, isSmall ? { gap: 4, paddingTop: 13 } : { gap: 8, paddingTop: 8 }]}
    >
      {Array.from({ length: count }, (_, index) => (
        <Box
          key={index}
          w={size}
          h={size}
          rounded={size / 2}
          bg={index === shown ? marked : newDesignColors.borderColor}
        />
      ))}
    </HStack>
  )
}

const dots: ViewStyle = { flexWrap: 'wrap', justifyContent: 'center' }
