import { Component, type ReactNode } from 'react'

import { answers } from '#/core/answers/client'
import { SOMETHING_WRONG } from '#/core/strings'
import { reportCrash } from '#/platform/crashReports'
import { FailureNotice } from '#/ui/controls/placeholders/FailureNotice'

/** A screen that can't be drawn leaves the app and its other screens standing, a running match among them. */
export class ScreenGuard extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  state = { hasFailed: false }

  static getDerivedStateFromError = () => ({ hasFailed: true })

  componentDidCatch(error: unknown) {
    reportCrash(error)
  }

  /** What the service has answered may be what couldn't be drawn. */
  tryAgain = () => {
    void answers.resetQueries()
    this.setState({ hasFailed: false })
  }

  render() {
    if (!this.state.hasFailed) return this.props.children
    return <FailureNotice text={SOMETHING_WRONG} onTryAgain={this.tryAgain} />
  }
}
