import { useMemo, type ReactNode } from 'react'

import { useTranslation } from '#/i18n'

import { Box } from '../kit/Box'
import { Text } from '../kit/Text'
import { filterByBadges, type BadgeItem } from './badges'
import { ScoreCardBadges } from './ScoreCardBadges'

interface BadgedPictureProps<Mark> {
  badges: BadgeItem[]
  chosen: BadgeItem[]
  onChoose: (badges: BadgeItem[]) => void
  marks: Mark[]
  /** The value of the badge that stands for a mark. */
  badgeOf: (mark: Mark) => BadgeItem['value'] | undefined
  /** Draws the marks that the badges let through. */
  children: (marks: Mark[]) => ReactNode
}

/** A picture with marks, and the badges that choose among them. */
export function BadgedPicture<Mark>({ badges, chosen, onChoose, marks, badgeOf, children }: BadgedPictureProps<Mark>) {
  const { t } = useTranslation()
  const shown = useMemo(() => filterByBadges(marks, badges, chosen, badgeOf), [marks, badges, chosen, badgeOf])
  return (
    <>
      <ScoreCardBadges data={badges} selectedBadges={chosen} setSelectedBadges={onChoose} />
      <Box pb={12} style={{ alignItems: 'center' }}>
        {children(shown)}
        {!shown.length && (
          <Text variant="mediumText12Black" pt={12}>
            {t('GRAPHS_ARE_EMPTY')}
          </Text>
        )}
      </Box>
    </>
  )
}
