import { create } from 'zustand'
import { useOverlayStore } from '../overlay/overlayStore'

export const ToastTypes = {
  SUCCESS: 'success',
  ERROR: 'error',
  PELTO: 'peltoDefault',
  SIMPLE_TEXT_TOAST: 'simpleTextToast',
  ADD_TO_CART_TOAST: 'addToCartToast',
  SHARE_SKIN_CONSULT_TOAST: 'shareSkinConsultToast',
  DRALM_BUNDLE_ERROR_LIGHT: 'dralmBundleErrorLight',
  DRALM_BUNDLE_ERROR_DARK: 'dralmBundleErrorDark',
} as const
export type ToastTypes = (typeof ToastTypes)[keyof typeof ToastTypes]

/** The button of the toast that offers to share a consultation. */
export type ShareProps = { onContinueLabel: string; onContinue: () => void }

export type Toast = {
  type: ToastTypes
  text1?: string
  text2?: string
  position: 'top' | 'bottom'
  bottomOffset: number
  /** Without it, the toast stays until it is hidden. */
  visibilityTime?: number
  props?: ShareProps
}

type ShownToast = Toast & {
  number: number
  /** The host that keeps it; without one it goes along from screen to screen. */
  host?: number
  /** An overlay lay over the screens when it came, and would cover it on any of them. */
  isAbove?: boolean
}

type ToastStore = {
  toast?: ShownToast
  /** A toast that stays until it is answered, while a short one has its place */
  waiting?: ShownToast
  /** Those on the screens in view, by the numbers that they got when they were first drawn */
  hosts: number[]
  /** Takes the place of the toast before. */
  show: (toast: Toast) => void
  hide: () => void
  enterHost: (host: number) => void
  leaveHost: (host: number) => void
  removeHost: (host: number) => void
}

let shown = 0
let timer: ReturnType<typeof setTimeout> | undefined

export const useToastStore = create<ToastStore>()((set, get) => ({
  hosts: [],
  show(toast) {
    clearTimeout(timer)
    shown += 1
    const { toast: before, waiting, hosts } = get()
    if (toast.visibilityTime === undefined)
      return set({ toast: { ...toast, number: shown, host: hosts.at(-1) }, waiting: undefined })
    const stays = before && before.visibilityTime === undefined
    const isAbove = useOverlayStore.getState().overlays.length > 0
    set({ toast: { ...toast, number: shown, isAbove }, waiting: stays ? before : waiting })
    const comeBack = () => set({ toast: get().waiting, waiting: undefined })
    timer = setTimeout(comeBack, toast.visibilityTime)
  },
  hide() {
    clearTimeout(timer)
    set({ toast: undefined, waiting: undefined })
  },
  // A page within another one is in front of it, also when both come back into view at once.
  enterHost: host =>
    set(({ hosts }) => ({
      hosts: [...hosts.filter(it => it !== host), host].sort((one, other) => one - other),
    })),
  leaveHost: host => set(({ hosts }) => ({ hosts: hosts.filter(it => it !== host) })),
  removeHost(host) {
    get().leaveHost(host)
    const { toast, waiting, hide } = get()
    if (toast?.host === host) hide()
    if (waiting?.host === host) set({ waiting: undefined })
  },
}))
