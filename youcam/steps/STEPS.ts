/** What the camera shows; flags, so that one number names those that a screen wants. */
export const STEPS = {
  /** Only the camera's picture */
  NONE: 0,
  LOADING: 1,
  PREVIEW: 2,
  IMAGE_CAPTURE: 4,
  IMAGE_ANALYZE: 8,
  IMAGE_ANALYSIS: 16,
  /** Comes whether it is wanted or not. */
  ERROR: 32,
  0: 'NONE',
  1: 'LOADING',
  2: 'PREVIEW',
  4: 'IMAGE_CAPTURE',
  8: 'IMAGE_ANALYZE',
  16: 'IMAGE_ANALYSIS',
  32: 'ERROR',
} as const
export type STEPS = Extract<(typeof STEPS)[keyof typeof STEPS], number>
