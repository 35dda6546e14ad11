/**
 * How fast two fingers zoom, in the unit that the app's factors are made for: on iPhones by the
 * second, on Android by the millisecond.
 */
export type PinchSpeed = (velocity: number) => number
