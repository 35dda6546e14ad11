/*
 * Turns its arguments into a toast for the store: the cart's toast goes to the bottom, and the
 * offer gets no time, whatever time the caller passes.
 */
import { type ShareProps, ToastTypes, useToastStore } from './toastStore'

export { ToastTypes } from './toastStore'

/** Shows a short message over the screen in view. */
export function showQVToast(
  type: ToastTypes,
  text1?: string,
  text2?: string,
  visibilityTime = 4000,
  bottomOffset = 0,
  props?: ShareProps,
) {
  useToastStore.getState().show({
    type,
    text1,
    text2,
    position: type === ToastTypes.ADD_TO_CART_TOAST ? 'bottom' : 'top',
    bottomOffset,
    visibilityTime: type === ToastTypes.SHARE_SKIN_CONSULT_TOAST ? undefined : visibilityTime,
    props,
  })
}
