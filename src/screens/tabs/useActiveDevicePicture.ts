import deviceActive from '@pelto/assets/images/device_active.gif'
import deviceActiveFocused from '@pelto/assets/images/device_active_focused.gif'
import glisaneActive from '@pelto/assets/images/glisane_active.gif'
import glisaneActiveFocused from '@pelto/assets/images/glisane_active_focused.gif'
import { useActiveSessionsStateStore } from '@qv/qde-engine/stores/activeSessionsStore'
import { useActiveTreatmentsStateStore } from '@qv/qde-engine/stores/activeTreatmentsStore'

/** A moving picture: one for the closed tab, one for the open one. */
export type ActivePicture = { plain: number; focused: number }

const bodySession: ActivePicture = { plain: deviceActive, focused: deviceActiveFocused }
const facialTreatment: ActivePicture = { plain: glisaneActive, focused: glisaneActiveFocused }

/** What the Devices tab shows while a device is at work. */
export function useActiveDevicePicture(): ActivePicture | undefined {
  const hasActiveSession = useActiveSessionsStateStore(s => s.hasActiveSession)
  const hasActiveTreatment = useActiveTreatmentsStateStore(s => s.hasActiveTreatment)
  if (hasActiveSession) return bodySession
  return hasActiveTreatment ? facialTreatment : undefined
}
