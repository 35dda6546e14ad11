import type { UseHeldFocus } from './contract'

/** Phones do it themselves, for what is marked as modal. */
export const useHeldFocus: UseHeldFocus = () => {}
