import { Fragment } from 'react'

import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack } from '#/ui/kit/Box'
import { Divider } from '#/ui/kit/Divider'
import { Text } from '#/ui/kit/Text'

export interface MatchDetailRow {
  title: string
  value?: string | number | null
}

/** What is known of a match: titles on the left, values on the right. */
export const RenderMatchDetails = ({ data }: { data: MatchDetailRow[] }) => (
  <Box p={10}>
    {data.map(({ title, value }, index) => (
      <Fragment key={title}>
        {index > 0 && <Divider />}
        <HStack py={8} style={{ gap: 10 }}>
          <Text variant="mediumText10DotColor" style={{ flex: 1 }}>
            {title}
          </Text>
          {/* A team may have 0 points. */}
          <HtmlEntitiesText
            text={value?.toString()}
            variant="semiBoldMediumText10Black"
            style={{ flex: 1, minWidth: 0 }}
          />
        </HStack>
      </Fragment>
    ))}
  </Box>
)

/** The same as a card of a report's form. */
export const detailsCard = (title: string, data: MatchDetailRow[]) =>
  ({ renderType: 'dropdown', renderTypeTitle: title, render: <RenderMatchDetails data={data} /> }) as const
