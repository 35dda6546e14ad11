import { phone } from '@qv/platform/phone'
import { useContext } from 'react'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'

/** The room below what stands last on the camera: clear of the phone's own bar */
export function useLowerEdge() {
  const inset = useContext(SafeAreaInsetsContext)?.bottom ?? 0
  return Math.max(phone.platform === 'ios' ? 40 : 20, inset + 8)
}
