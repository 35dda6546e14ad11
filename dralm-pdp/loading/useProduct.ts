/*
 * Fetches a page's product and turns a missing one into an error type the page can show. The fetch
 * starts on mount and again with each call of load; when it ends with nothing to show, an effect
 * finds the name of the failure. For a refused request that name goes through the error hook, so
 * it is written there first and read back afterwards.
 */
import type { ApolloClient } from '@apollo/client'
import { GetProductDetails } from '@qv/dralm-api/products/GetProductDetails'
import { reportRefusal } from '@qv/dralm-api/products/reportRefusal'
import { dralmErrorHook, ERRORTYPES } from '@qv/dralm-error'
import { network } from '@qv/platform/network'
import { useEffect, useEffectEvent, useState } from 'react'

type Options = { id: string; market: string; language: string; client?: ApolloClient }

/** Loads the product of a page; what is wrong with it stands in `errorType`. */
export function useProduct({ id, market, language, client }: Options) {
  const { displayWhichError, hasNoData, setInternetError, getErrorType } = dralmErrorHook()
  const { productData, loading, error, fetchProductData } = GetProductDetails({
    id,
    market,
    language,
  })
  const product = productData.productDetails
  const [isAsked, setIsAsked] = useState(false)
  const [errorType, setErrorType] = useState<string>()

  async function load() {
    setIsAsked(true)
    setErrorType(undefined)
    const variables = { productById: id, market, language }
    await fetchProductData({ variables, client })
  }
  const begin = useEffectEvent(load)
  // Runs once per mount, so a changed id is not fetched by itself; Index remounts the page under a
  // new key.
  useEffect(() => void begin(), [])

  const isEmpty = product.variants.length === 0 && !product.bundle
  // Without isAsked, the first render, where nothing has been fetched yet, could count as a
  // failure.
  const hasFailed = isAsked && !loading && isEmpty
  const nameFailure = useEffectEvent(async () => {
    if (!error) {
      await hasNoData(product.variants)
      return ERRORTYPES.PRODUCTNODATA
    }
    const asked = { id, market, language }
    reportRefusal('The product of a page did not come', 'useProduct', error, asked)
    if (network.online) await displayWhichError(error)
    else await setInternetError()
    // Another page may have cleared it.
    return (await getErrorType()) || ERRORTYPES.ERROR500
  })
  useEffect(() => {
    if (!hasFailed) return
    let isCurrent = true
    void nameFailure().then(type => {
      if (isCurrent) setErrorType(type)
    })
    return () => {
      isCurrent = false
    }
  }, [hasFailed])

  // A failure without a name still counts as loading, or the page would briefly show an empty
  // product.
  return { product, isLoading: !isAsked || loading || (hasFailed && !errorType), errorType, load }
}
