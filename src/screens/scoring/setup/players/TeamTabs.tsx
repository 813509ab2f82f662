/*
 * Switches between the pages of two teams with a row of tabs. Pressing a tab makes its team the
 * chosen one and notes it as seen; just the seen teams have their page rendered. A seen page that
 * isn't chosen is hidden by its style and stays mounted, so what was typed into a search, for one,
 * is still there on coming back.
 */
import { useState, type ReactNode } from 'react'

import { underlined } from '#/ui/controls/tabs/Tabs'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { newDesignColors } from '#/ui/theme/palettes'

import { teamNumbers, type TeamNumber } from '../matchCreationDetails'

interface TeamTabsProps {
  teamNames: Record<TeamNumber, string>
  renderPage: (team: TeamNumber) => ReactNode
}

/** A page for each team. A page is built when it is first shown, and keeps what it holds from then on. */
export function TeamTabs({ teamNames, renderPage }: TeamTabsProps) {
  const [chosen, setChosen] = useState<TeamNumber>(1)
  // Starts with team 1, as that tab is open first and its page would be missing otherwise.
  const [seen, setSeen] = useState<TeamNumber[]>([1])
  const choose = (team: TeamNumber) => {
    setChosen(team)
    // A team may get in more than once. That changes nothing, since the list is only asked whether
    // it includes a team.
    setSeen([...seen, team])
  }
  return (
    <Box style={{ flex: 1 }}>
      <HStack accessibilityRole="tablist" bg={newDesignColors.white}>
        {teamNumbers.map((team) => (
          <Pressable
            key={team}
            accessibilityRole="tab"
            aria-selected={team === chosen}
            onPress={() => choose(team)}
            style={[{ flex: 1, alignItems: 'center', padding: 14 }, underlined(team === chosen)]}
          >
            <HtmlEntitiesText text={teamNames[team]} variant="mediumTextBlack" isTruncated />
          </Pressable>
        ))}
      </HStack>
      {teamNumbers.map(
        (team) =>
          seen.includes(team) && (
            <Box key={team} style={team === chosen ? { flex: 1 } : { display: 'none' }}>
              {renderPage(team)}
            </Box>
          ),
      )}
    </Box>
  )
}
