/**
 * How fast two fingers zoom, as the phone of this platform would tell it: iPhones count by the
 * second, Android by the millisecond.
 */
export type PinchSpeed = (velocity: number) => number
