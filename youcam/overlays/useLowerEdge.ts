import { phone } from '@qv/platform/phone'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

/** The room below what stands last on the camera: clear of the phone's own bar */
export const useLowerEdge = () =>
  Math.max(phone.platform === 'ios' ? 40 : 20, useSafeAreaInsets().bottom + 8)
