import { useBehindFirstPage } from '@qv/services/navigation/useBehindFirstPage'

const load = async () => (await import('./followCheckout')).followCheckout

/** Keeps the checkout's cart while the app runs. The app's start loads this file, and no more of it. */
export const useCheckout = () => useBehindFirstPage(load)
