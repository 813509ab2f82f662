import type { FixtureDetails } from '#/scoring/engine'
import { Avatar } from '#/ui/controls/cards/Avatar'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'

/** Who plays whom. */
export const FixtureTeams = ({ fixture }: { fixture: Partial<FixtureDetails> }) => (
  <HStack style={{ alignItems: 'center', gap: 8 }}>
    <Team name={fixture.teamOneName} logo={fixture.t1_logo_file_path} />
    <Text variant="semiBoldText12Grey1">Vs</Text>
    <Team name={fixture.teamTwoName} logo={fixture.t2_logo_file_path} />
  </HStack>
)

const Team = ({ name, logo }: { name?: string; logo?: string }) => (
  <Box style={{ flex: 1, alignItems: 'center', gap: 6 }}>
    <Avatar size={40} title={name} logoFilePath={logo} />
    <HtmlEntitiesText text={name} variant="semiBoldText12Black" isTruncated />
  </Box>
)
