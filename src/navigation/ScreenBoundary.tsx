import { Logger } from '@pelto/logging/Logger'
import { ErrorScreen } from '@qv/mobile-ui/errorScreen/ErrorScreen'
import { Component, type ReactNode } from 'react'

type Props = {
  children: ReactNode
  /** Instead of drawing the same screen once more */
  refresh?: () => void
}

/** Shows the error page where a screen breaks while it is drawn; else the whole app would go blank. */
export class ScreenBoundary extends Component<Props, { broken: boolean }> {
  override state = { broken: false }

  static getDerivedStateFromError = () => ({ broken: true })

  override componentDidCatch(error: unknown) {
    Logger.error('A screen could not be drawn', 'ScreenBoundary', error)
  }

  override render() {
    const { children, refresh = () => this.setState({ broken: false }) } = this.props
    return this.state.broken ? <ErrorScreen refresh={refresh} /> : children
  }
}

/** For a navigator's `screenLayout`: one broken screen leaves the others alone. */
export const boundedScreen = ({ children }: { children: ReactNode }) => (
  <ScreenBoundary>{children}</ScreenBoundary>
)
