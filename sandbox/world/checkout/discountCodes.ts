type DiscountCode = {
  /** Off the products, or the whole cost of sending them */
  percent?: number
  isForShipping?: boolean
  /** It was good once. */
  isOver?: boolean
}

const codes: Record<string, DiscountCode> = {
  GLOW10: { percent: 10 },
  HALF: { percent: 50 },
  SPRING15: { percent: 15, isOver: true },
  FREESHIP: { isForShipping: true },
  SHIPOLD: { isForShipping: true, isOver: true },
}

/** A code that people type, in letters of any case */
export const findDiscountCode = (typed: string, isForShipping: boolean) =>
  Object.entries(codes).find(
    ([code, discount]) =>
      code === typed.trim().toUpperCase() && Boolean(discount.isForShipping) === isForShipping,
  )?.[1]
