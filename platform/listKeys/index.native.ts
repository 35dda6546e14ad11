import type { UseListKeys } from './contract'

/** Phones lead a keyboard through a list themselves. */
export const useListKeys: UseListKeys = () => {}
