import { Component, type ReactNode } from 'react'

import { SOMETHING_WRONG } from '#/core/strings'
import { reportCrash } from '#/platform/crashReports'
import { Box, Pressable } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'

/** Says that something went wrong; a press tries again. */
export const TryAgain = ({ onPress }: { onPress: () => void }) => (
  <Box style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
    <Pressable p={20} onPress={onPress}>
      <Text variant="semiBoldText13Primary">{SOMETHING_WRONG}</Text>
    </Pressable>
  </Box>
)

/** A screen that can't be drawn leaves the app and its other screens standing, a running match among them. */
export class ScreenGuard extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  state = { hasFailed: false }

  static getDerivedStateFromError = () => ({ hasFailed: true })

  componentDidCatch(error: unknown) {
    reportCrash(error)
  }

  render() {
    return this.state.hasFailed ? <TryAgain onPress={() => this.setState({ hasFailed: false })} /> : this.props.children
  }
}
