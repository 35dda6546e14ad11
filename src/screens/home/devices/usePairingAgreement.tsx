import type { Device } from '@qv/device-management-feature'
import { Agreement, createOverlay, OverlayStyle, useOverlayStore } from '@qv/mobile-ui'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useRef } from 'react'

/** Asks for the consents that a device needs, and goes on at once for who has given them. */
export function usePairingAgreement({ deviceType }: Device) {
  const sheet = useRef<string>(undefined)

  return function ask(goOn: () => void) {
    const { overlays, pushOverlay, removeOverlay } = useOverlayStore.getState()
    // A touch beside the sheet reaches the card again.
    if (overlays.some(({ id }) => id === sheet.current)) return
    const close = () => removeOverlay(overlay.id)
    const overlay = createOverlay(
      <Agreement
        identifier={deviceType === DeviceType.Corvessa ? 'corvessa-pairing' : 'pairing'}
        onCancel={close}
        onContinue={() => {
          close()
          goOn()
        }}
      />,
      OverlayStyle.BottomFullWidth,
    )
    sheet.current = overlay.id
    pushOverlay(overlay)
  }
}
