import { type ShareProps, ToastTypes, useToastStore } from './toastStore'

export { ToastTypes } from './toastStore'

/** Shows a short message on the screen in view, which needs a `QVToast`. */
export function showQVToast(
  type: ToastTypes,
  text1?: string,
  text2?: string,
  visibilityTime = 4000,
  bottomOffset = 0,
  props?: ShareProps,
) {
  const stays = type === ToastTypes.SHARE_SKIN_CONSULT_TOAST
  const position = type === ToastTypes.ADD_TO_CART_TOAST ? 'bottom' : 'top'
  useToastStore
    .getState()
    .show({ type, text1, text2, position, bottomOffset, props }, stays ? undefined : visibilityTime)
}
