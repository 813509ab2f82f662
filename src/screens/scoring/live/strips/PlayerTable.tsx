import { memo } from 'react'

import { useGlSelector } from '#/core/state/gl'
import { getLiveMatchDetails } from '#/core/state/selectors'
import type { PlayerId } from '#/scoring/engine'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { HStack, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { useIsSmallPhone } from '../useIsSmallPhone'

/** Figures of batters or bowlers in columns. The name comes first. */
const columnWidths = [0.65, 0.6, 0.55, 0.55, 1.25]
const nameWidth = 3
export const useRowHeight = () => (useIsSmallPhone() ? 24 : 30)

/** Titles and columns don't change with a ball. */
export const TableHeader = memo(function TableHeader({ title, columns }: { title: string; columns: string[] }) {
  return (
    <HStack px={12} py={3} bg={newDesignColors.selectedPollColor} style={{ alignItems: 'center' }}>
      <Text variant="semiBoldText11Primary" style={{ flex: nameWidth }}>
        {title}
      </Text>
      {columns.map((column, i) => (
        <Text key={column} variant="semiBoldText11Primary" style={{ flex: columnWidths[i], textAlign: 'right' }}>
          {column}
        </Text>
      ))}
    </HStack>
  )
})

const editIcon = <Icon name="edit" size={14} color={newDesignColors.dotColor} />

interface FiguresRowProps {
  player: { id: PlayerId | null; name: string }
  figures: (string | number)[]
  /** A press on the name or the icon beside it. */
  onEdit: () => void
  /** Room before the name; the figures stay below their titles. */
  indent?: number
  bg?: string
}

export function FiguresRow({ player: { id, name }, figures, onEdit, indent = 0, bg }: FiguresRowProps) {
  const { playersLatestJerseyNumbers: jerseyNumbers } = useGlSelector(getLiveMatchDetails)
  const jersey = jerseyNumbers?.[String(id)]
  const isSmallPhone = useIsSmallPhone()
  const rowHeight = useRowHeight()
  return (
    <HStack px={12} h={rowHeight} bg={bg} style={{ alignItems: 'center' }}>
      <Pressable
        accessibilityLabel={`Edit ${name}`}
        onPress={onEdit}
        style={{ flex: nameWidth, flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', gap: 6 }}
      >
        <HtmlEntitiesText
          text={`${jersey ? `(${jersey}) ` : ''}${name.trim()}`}
          variant="mediumText12Black"
          isTruncated
          style={{ flexShrink: 1, marginLeft: indent }}
        />
        {editIcon}
      </Pressable>
      {figures.map((figure, i) => (
        <Text
          key={i}
          variant={isSmallPhone ? 'semiBoldText11Black' : 'mediumText12Black'}
          style={{ flex: columnWidths[i], textAlign: 'right' }}
        >
          {figure}
        </Text>
      ))}
    </HStack>
  )
}

/** A player with his shirt number, as dialogs name him. */
export function useNameWithJersey() {
  const { playersLatestJerseyNumbers: jerseyNumbers } = useGlSelector(getLiveMatchDetails)
  return ({ id, name }: FiguresRowProps['player']) => `${name} (${jerseyNumbers?.[String(id)] || '0'})`
}
