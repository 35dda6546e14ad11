import type { Device } from './Device'

const none: Device[] = []

/** The signed-in person's devices of this market. There are none until devices can be paired. */
export const useGetDevicesByMarket = (): Device[] => none
