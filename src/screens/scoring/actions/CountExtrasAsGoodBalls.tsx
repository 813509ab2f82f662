/*
 * Lets the scorer set whether wides, no-balls, both or neither count as good balls, with one tab
 * for each answer. Changing the tab writes the rule to the match straight away through the
 * session. Under a tab that counts extras stands a field for the last overs in which they're
 * ignored; a tap on it asks the parent to open the matching dialog. The numbers shown are read
 * from the match state, so they follow what the dialog saves there.
 */
import type { ViewStyle } from 'react-native'

import { useGlSelector, useMatchSession } from '#/core/state/gl'
import { getActionsData } from '#/core/state/selectors'
import { CountExtraBallsType, type ExtrasAsGoodBalls } from '#/scoring/engine'
import { Tabs } from '#/ui/controls/tabs/Tabs'
import { HStack, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import type { DialogName } from './dialogs/ActionDialog'
import { countAsGoodBalls, lastOversOf, type ExtraKind } from './extrasRule'

interface Props {
  openDialog: (name: DialogName) => void
}

/** Which extras fill the over, and for how many last overs of an innings they don't. */
export function CountExtrasAsGoodBalls({ openDialog }: Props) {
  const session = useMatchSession()
  // A match without a rule yet is treated as "No". The rest of the actions data stays in
  // "options", from which the number of last overs is read by name.
  const { ignoreExtrasGoodBallType = 'No', ...options } = useGlSelector(getActionsData)
  const { No, Wide, NoBall, Both } = CountExtraBallsType
  // The kind decides both which option is read and which dialog opens. Under "Both" it's called
  // twice, so wides and no-balls keep separate numbers.
  const lastOvers = (kind: ExtraKind) => (
    <LastOvers
      kind={kind}
      overs={options[lastOversOf[kind].option]}
      onPress={() => openDialog(kind === Wide ? 'lastOversOfWides' : 'lastOversOfNoBalls')}
    />
  )
  return (
    <Tabs
      tabsContainerStyle={{ marginTop: 6, marginLeft: -5, gap: 0 }}
      defaultTab={ignoreExtrasGoodBallType}
      onChangeTab={(key) => countAsGoodBalls(session, key as ExtrasAsGoodBalls)}
      data={[
        { key: No, title: 'No' },
        { key: Wide, title: 'Yes,', subtitle: 'Wides', children: lastOvers(Wide) },
        { key: NoBall, title: 'Yes,', subtitle: 'No-balls', children: lastOvers(NoBall) },
        {
          key: Both,
          title: 'Yes,',
          subtitle: 'Both',
          children: (
            <>
              {lastOvers(Wide)}
              {lastOvers(NoBall)}
            </>
          ),
        },
      ]}
    />
  )
}

/**
 * Without a number the field stays empty but can still be tapped, which is how a first number gets
 * set.
 */
const LastOvers = ({ kind, overs, onPress }: { kind: ExtraKind; overs?: number; onPress: () => void }) => (
  <HStack mt={8} style={{ alignItems: 'center', gap: 8 }}>
    <Text variant="mediumTextDotColor" style={{ flexShrink: 1 }}>{`Ignore ${kind} As Good Balls for last`}</Text>
    <Pressable aria-label={`Last overs, ${kind}`} onPress={onPress} style={box}>
      <Text variant="mediumTextBlack">{overs}</Text>
      <Icon name="chevronDown" size={16} />
    </Pressable>
    <Text variant="mediumTextDotColor">Overs</Text>
  </HStack>
)

const box: ViewStyle = {
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'space-between',
  minWidth: 64,
  minHeight: 44,
  paddingHorizontal: 10,
  borderWidth: 1,
  borderRadius: 10,
  borderColor: newDesignColors.borderColor,
}
