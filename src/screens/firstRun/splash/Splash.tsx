import type { RootRoutes } from '@pelto/navigation/rootRoutes'
import { SplashPicture } from '@pelto/start/SplashPicture'
import { createOverlay, useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { preloadContent } from '@qv/services/content/loadContent'
import { setBranchUrl } from '@qv/services/globalVariables/globalStore'
import { Logger } from '@qv/services/logging/Logger'
import { CommonActions } from '@react-navigation/native'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { useEffect } from 'react'
import { decideFirstRoute, readMarket } from './decideFirstRoute'
import { loadStartFacts } from './startFacts'
import { UpdatePrompt } from './UpdatePrompt'
import { FETCH_ALL_PELTO_UPDATE } from './updateContent'
import { updateValidation, type VersionResult } from './updateValidation'

type Props = NativeStackScreenProps<RootRoutes, 'SplashScreen'>

/** What a link leads to waits behind them. */
const beforeLinks = ['Maintenance', 'JapanRegulatory']

async function checkVersion(): Promise<VersionResult | undefined> {
  try {
    const version = await updateValidation()
    // So that the prompt shows with its texts.
    if (version.hasNewVersionAvailable) preloadContent(FETCH_ALL_PELTO_UPDATE)
    return version
  } catch (error) {
    Logger.error('Failed to validate Version on Splash screen', 'Splash', error, { error })
  }
}

/** The first route: finds out what the app must know, and gives way, once, to the route that fits. */
export function Splash({ navigation }: Props) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the app starts once for each splash
  useEffect(() => {
    const { clearOverlays, pushOverlay, removeOverlay } = useOverlayStore.getState()
    let market = readMarket()
    let phase: 'starting' | 'deciding' | 'closed' = 'starting'
    let openPrompt = () => {}
    let closePrompt = () => {}

    const decide = async () => {
      if (phase !== 'starting') return
      phase = 'deciding'
      closePrompt()
      const route = await decideFirstRoute(market, navigation.getState().routeNames)
      if (phase === 'deciding') {
        // The splash that comes after maintenance would follow the link into its market again.
        if (!beforeLinks.includes(route.name)) setBranchUrl(undefined)
        navigation.dispatch(CommonActions.reset({ index: 0, routes: [route] }))
      }
    }

    const start = async () => {
      const [version] = await Promise.all([checkVersion(), loadStartFacts()])
      if (phase === 'closed') return
      if (!version?.hasNewVersionAvailable) return decide()
      const prompt = createOverlay(<UpdatePrompt version={version} onLater={decide} />)
      closePrompt = () => removeOverlay(prompt.id)
      openPrompt = () => {
        market = readMarket()
        pushOverlay(prompt)
      }
      openPrompt()
    }

    clearOverlays()
    void start()
    // Where the prompt has no texts it leads to the choice of a market, and is there again after it.
    const listeners = [
      navigation.addListener('blur', () => closePrompt()),
      navigation.addListener('focus', () => openPrompt()),
    ]
    return () => {
      for (const remove of listeners) remove()
      phase = 'closed'
      closePrompt()
    }
  }, [])

  return <SplashPicture />
}
