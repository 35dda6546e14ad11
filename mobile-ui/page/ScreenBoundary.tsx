import { cmsClient } from '@qv/services/cms/cmsClient'
import { Logger } from '@qv/services/logging/Logger'
import { Component, type ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { PageShield } from '../base/PressShield'
import { ErrorScreen } from '../errorScreen/ErrorScreen'
import { BackArrow } from '../header/HeaderButtons'
import { PeltoHeader } from '../header/PeltoHeader'
import { useAnyNavigation } from '../navigation'
import { SafeArea } from '../safeArea/SafeArea'
import { colors } from '../tokens/colors'

type Props = {
  children: ReactNode
  /** Instead of drawing the same screen once more */
  refresh?: () => void
  /** Takes away what broke, in place of the error page */
  remove?: () => void
  /** A page that has a way back keeps it when it breaks. */
  withWayBack?: boolean
}

/** Shows the error page where a screen breaks while it is drawn; else the whole app would go blank. */
export class ScreenBoundary extends Component<Props, { broken: boolean }> {
  override state = { broken: false }

  static getDerivedStateFromError = () => ({ broken: true })

  override componentDidCatch(error: unknown) {
    Logger.error('A screen could not be drawn', 'ScreenBoundary', error)
    this.props.remove?.()
  }

  /** The content may be what the screen broke on, so it is asked for again. */
  drawAgain = async () => {
    await cmsClient.clearStore().catch(() => {})
    this.setState({ broken: false })
  }

  override render() {
    const { children, refresh = this.drawAgain, remove, withWayBack } = this.props
    if (!this.state.broken) return children
    if (remove) return null
    if (!withWayBack) return <ErrorScreen refresh={refresh} />
    return (
      <SafeArea edges={['top']} style={styles.page}>
        <PeltoHeader left={<WayBack />} />
        <ErrorScreen refresh={refresh} />
      </SafeArea>
    )
  }
}

/** The first page of a tab may have nothing behind it. */
const WayBack = () => useAnyNavigation()?.canGoBack() && <BackArrow />

/**
 * For a navigator's `screenLayout`: one broken screen leaves the others alone, and what comes into
 * view takes no press at first.
 */
export const boundedScreen = ({ children }: { children: ReactNode }) => (
  <>
    <ScreenBoundary withWayBack>{children}</ScreenBoundary>
    <PageShield />
  </>
)

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } })
