import { hasSheets } from '@qv/platform/sheets'
import { type ReactNode, useContext } from 'react'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'

/** Around a modal screen: where that is a sheet, there is no notch to keep free. */
export function InSheet({ children }: { children: ReactNode }) {
  const insets = useContext(SafeAreaInsetsContext)
  return (
    <SafeAreaInsetsContext value={hasSheets && insets ? { ...insets, top: 0 } : insets}>
      {children}
    </SafeAreaInsetsContext>
  )
}
