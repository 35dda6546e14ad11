import { lazyScreen } from '@qv/mobile-ui/page/lazyScreen'
import { AboveModals } from '@qv/platform/aboveModals'
import type { PushEvent } from '@qv/platform/push/contract'
import { createContext, type ReactNode, useContext, useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'

/** Gestures are a large library, and most starts show no banner. */
const NotificationBanner = lazyScreen(
  async () => (await import('./NotificationBanner')).NotificationBanner,
  () => null,
)

type BannerContextValue = { show: (message?: string, event?: PushEvent) => void }

export const BannerContext = createContext<BannerContextValue>({ show: () => {} })

export const useBanner = () => useContext(BannerContext)

type Shown = { number: number; message: string; event?: PushEvent }

/** Holds the app's one banner, above every screen. */
export function BannerProvider({ children }: { children: ReactNode }) {
  const [shown, setShown] = useState<Shown>()
  const context = useMemo<BannerContextValue>(
    () => ({
      show: (message = '', event) =>
        setShown(last => ({ number: (last?.number ?? 0) + 1, message, event })),
    }),
    [],
  )
  return (
    <BannerContext.Provider value={context}>
      {/* In a view of their own, or overlays would lie above the banner. Phones leave out one without a reason. */}
      <View collapsable={false} style={styles.below}>
        {children}
      </View>
      <AboveModals>
        {/* A new banner for each message, with a link and a time of its own. */}
        {shown && (
          <NotificationBanner
            key={shown.number}
            message={shown.message}
            content={shown.event}
            onDismiss={() => setShown(now => (now === shown ? undefined : now))}
          />
        )}
      </AboveModals>
    </BannerContext.Provider>
  )
}

const styles = StyleSheet.create({ below: { flex: 1 } })
