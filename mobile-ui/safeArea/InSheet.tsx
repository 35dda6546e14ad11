import { hasSheets } from '@qv/platform/sheets'
import { type ReactNode, useContext } from 'react'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'

type Props = { when?: boolean; children: ReactNode }

/** Around a modal screen: where that is a sheet, there is no notch to keep free. */
export function InSheet({ when = true, children }: Props) {
  const insets = useContext(SafeAreaInsetsContext)
  return (
    <SafeAreaInsetsContext value={hasSheets && when && insets ? { ...insets, top: 0 } : insets}>
      {children}
    </SafeAreaInsetsContext>
  )
}
