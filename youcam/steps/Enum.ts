export const Enum = {
  /** Whether a mask has a flag. */
  includes: (mask: number, flag: number) => (mask & flag) === flag,
}
