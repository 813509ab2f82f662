import { useRef, useState, type ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'

import { ORVELLO } from '#/core/strings'
import { useTranslation } from '#/i18n'

import { Logo } from '../controls/cards/Logo'
import { Box, HStack } from '../kit/Box'
import { IconButton } from '../kit/Icon'
import { Text } from '../kit/Text'
import { ViewShotComponent, type ViewShotHandle } from '../media/ViewShotComponent'
import { frame } from '../theme/frame'
import { newDesignColors } from '../theme/palettes'

interface ChartCardProps {
  title: string
  /** Draws what the filter icon opens. Without it there is no such icon. */
  filter?: (close: () => void) => ReactNode
  /** Without it the card isn't shared. */
  share?: {
    /** Stand in small letters under the title of the picture. */
    lines: string[]
    message: string
  }
  children: ReactNode
}

/** The frame of a chart: its title with the icons beside it, and a box around the chart. */
export function ChartCard({ title, filter, share, children }: ChartCardProps) {
  const { t } = useTranslation()
  const [isFiltering, setIsFiltering] = useState(false)
  const [isSharing, setIsSharing] = useState(false)
  return (
    <Box style={{ gap: 8 }}>
      <HStack px={8} style={{ alignItems: 'center', gap: 18 }}>
        <Text variant="boldText14Black" style={{ flex: 1 }}>
          {title}
        </Text>
        {filter && (
          <IconButton name="filter" label={`${t('FILTER')} ${title}`} size={20} onPress={() => setIsFiltering(true)} />
        )}
        {share && (
          <IconButton name="share" label={`${t('SHARE')} ${title}`} size={20} onPress={() => setIsSharing(true)} />
        )}
      </HStack>
      <Box style={styles.box}>{children}</Box>
      {isFiltering && filter?.(() => setIsFiltering(false))}
      {share && isSharing && (
        <SharedCard title={title} {...share} onDone={() => setIsSharing(false)}>
          {children}
        </SharedCard>
      )}
    </Box>
  )
}

interface SharedCardProps {
  title: string
  lines: string[]
  message: string
  onDone: () => void
  children: ReactNode
}

/** The card as it is shared. Nobody sees it on the screen: it stands there just until its picture is taken. */
function SharedCard({ title, lines, message, onDone, children }: SharedCardProps) {
  const { width } = useWindowDimensions()
  const shot = useRef<ViewShotHandle>(null)
  const hasBegun = useRef(false)
  const begin = () => {
    if (hasBegun.current) return
    hasBegun.current = true
    void shot.current?.captureHandler().then(onDone)
  }
  return (
    <View aria-hidden pointerEvents="none" onLayout={begin} style={[styles.hidden, { width }]}>
      <ViewShotComponent ref={shot} title="Share Image" message={message}>
        <Box p={12} style={styles.strip}>
          <Text variant="boldText14Black">{title}</Text>
        </Box>
        <Box py={8} style={{ alignItems: 'center', gap: 4 }}>
          {lines.map((line) => (
            <Text key={line} variant="mediumText11DotColor" style={{ textAlign: 'center' }}>
              {line}
            </Text>
          ))}
        </Box>
        {children}
        <HStack p={12} style={[styles.strip, styles.footer]}>
          <Text variant="mediumText12Black">Live Scoring in</Text>
          <Logo size={34} />
          <Text variant="boldText14Black">{ORVELLO}</Text>
        </HStack>
      </ViewShotComponent>
    </View>
  )
}

const styles = StyleSheet.create({
  box: { ...frame, overflow: 'hidden' },
  hidden: { position: 'absolute', top: 0, left: 0, zIndex: -1, opacity: 0 },
  strip: { backgroundColor: newDesignColors.backgroundColor },
  footer: { alignItems: 'center', justifyContent: 'center', gap: 8 },
})
