/*
 * Keeps one product's details, loading flag and error in a single React state and hands out a
 * function that fetches them. A fetch marks the state as loading, asks the service past Apollo's
 * cache and has `buildProductDetails` shape the answer. Fetches are numbered, and only the latest
 * one may write its outcome.
 */
import type { ApolloClient } from '@apollo/client'
import { Logger } from '@qv/services/logging/Logger'
import { useCallback, useRef, useState } from 'react'
import { getApolloClient } from './productClient'
import { buildProductDetails, noProduct, type PDPProduct } from './productDetails'
import { GET_PRODUCT_BY_ID, type ProductDetailsQuestion } from './productDetailsQuery'
import { withReason } from './withReason'

type Run = { productDetails: PDPProduct; loading: boolean; error?: unknown }

const record = (name: string, params: Record<string, unknown>) =>
  Logger.event(
    name,
    'dralm-api/src/index',
    { name: 'GetProductDetails_DRALMAPI', ...params },
    'tap',
  )

/**
 * A product for its own page, which calls this each time it draws. Nothing is asked for before
 * `fetchProductData`, and each of its calls asks the service anew.
 */
export function GetProductDetails({
  id,
  market,
  language,
}: {
  /** A variant's SKU or `globalId` */
  id: string
  market?: string
  language?: string
}) {
  record('ProductDetails_Query_Id_Input', { inputProductId: id })
  const [{ productDetails, ...state }, setRun] = useState<Run>({
    productDetails: noProduct,
    loading: false,
  })
  // A ref keeps the count between draws, and raising it does not cause another draw.
  const runs = useRef(0)

  const fetchProductData = useCallback(
    async ({
      variables = { productById: id, market, language },
      client = getApolloClient(),
    }: {
      variables?: ProductDetailsQuestion
      client?: ApolloClient
    } = {}) => {
      runs.current += 1
      // If run 1 is still waiting when run 2 starts, the count is 2 and the late outcome of run 1
      // is dropped.
      const own = runs.current
      // What a later call asked for counts.
      const end = (run: Run) => own === runs.current && setRun(run)
      // The product shown so far stays during loading, while the error of an earlier run goes,
      // since the new state has none.
      setRun(run => ({ productDetails: run.productDetails, loading: true }))
      try {
        const query = GET_PRODUCT_BY_ID
        const { data } = await client.query({ query, variables, fetchPolicy: 'no-cache' })
        const answer = buildProductDetails(data?.productById)
        if (answer.id) record('ProductDetails_Query_Id_Response', { productId: answer.id })
        end({ productDetails: answer, loading: false })
      } catch (error) {
        // The failure goes into the state and is not thrown on, so callers learn of it from
        // `error`.
        end({ productDetails: noProduct, loading: false, error: withReason(error) })
      }
    },
    [id, market, language],
  )

  return { productData: { productDetails }, ...state, fetchProductData }
}
