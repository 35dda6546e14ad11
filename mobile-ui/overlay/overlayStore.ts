import { randomUuid } from '@qv/platform/random'
import type { ReactNode } from 'react'
import { create } from 'zustand'

export const OverlayStyle = {
  Alert: 'ALERT',
  Transparent: 'TRANSPARENT',
  BottomFullWidth: 'BOTTOMFULLWIDTH',
} as const
export type OverlayStyle = (typeof OverlayStyle)[keyof typeof OverlayStyle]

export type OverlayType = {
  style: OverlayStyle
  id: string
  overlayComponent: ReactNode
  /** It is not about the page below, and stays when another one opens. */
  isLasting?: boolean
}

/** Makes an entry for `pushOverlay`; its `id` takes it away again. */
export const createOverlay = (
  overlayComponent: ReactNode,
  style: OverlayStyle = OverlayStyle.Alert,
): OverlayType => ({ style, id: randomUuid(), overlayComponent })

type OverlayStore = {
  /** Oldest first. Only the last is drawn; the others show again when it has gone. */
  overlays: OverlayType[]
  pushOverlayComponent: (overlayComponent: ReactNode, style?: OverlayStyle) => void
  pushOverlay: (overlay: OverlayType) => void
  popOverlay: () => void
  removeOverlay: (id: string) => void
  /** For what takes the place of the whole app, such as maintenance */
  clearOverlays: () => void
  /** For a page that opens: what was asked on those before it goes, and what is lasting stays. */
  clearPageOverlays: () => void
}

export const useOverlayStore = create<OverlayStore>()(set => ({
  overlays: [],
  pushOverlayComponent: (overlayComponent, style) =>
    set(({ overlays }) => ({
      overlays: [...overlays, createOverlay(overlayComponent, style || OverlayStyle.Alert)],
    })),
  pushOverlay: overlay => set(({ overlays }) => ({ overlays: [...overlays, overlay] })),
  popOverlay: () => set(({ overlays }) => ({ overlays: overlays.slice(0, -1) })),
  removeOverlay: id =>
    set(({ overlays }) => ({ overlays: overlays.filter(overlay => overlay.id !== id) })),
  clearOverlays: () => set({ overlays: [] }),
  clearPageOverlays: () =>
    set(({ overlays }) => ({ overlays: overlays.filter(({ isLasting }) => isLasting) })),
}))
