/*
 * Turns a rejected price request into a resolved value, so callers must check whether they got
 * prices or an error.
 */
import { productLib } from './productLib'

/** As `productLib.getPricingForId`, but a failure is the result. */
export async function getProductPrice(
  id: string,
  market: string,
  language: string,
  quantity?: number,
  environment?: string,
  token?: string,
  kitSkus?: string[],
): Promise<unknown> {
  try {
    // Without `await`, a rejection would bypass the `catch`.
    return await productLib.getPricingForId(
      id,
      market,
      language,
      quantity,
      environment,
      token,
      kitSkus,
    )
  } catch (error) {
    return error
  }
}
