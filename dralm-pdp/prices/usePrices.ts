import type { ProductPricing } from '@qv/dralm-api/pricing/ProductPricing'
import { productLib } from '@qv/dralm-api/pricing/productLib'
import type { PDPProduct } from '@qv/dralm-api/products/productDetails'
import { salesEvents } from '@qv/dralm-api/salesEvents/salesEvents'
import { Logger } from '@qv/services/logging/Logger'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { usePersonKey } from '@qv/services/signIn/usePersonKey'
import { useEffect, useEffectEvent, useMemo, useState } from 'react'
import { partsOf, skusOf } from '../choice/parts'
import { askVariantPrices, type Place } from './askPrices'
import { hasOtherPrice, listBundlePrices, readBundlePrices } from './bundlePrices'
import { needsAsking, withAskedPrices, withSalePrices } from './variantPrices'

/** The parts that are in a bundle, and how many of it */
export type BundleChoice = { skus: string[]; qnty: number }

type Options = Place & {
  product: PDPProduct
  /** An offer has the same price for everybody. */
  isProductOffer?: boolean
  /** Otherwise a set costs what it comes with, whatever was chosen before. */
  takesPartChoice?: boolean
  /** What the page was opened with, for analytics */
  asked: { sku?: string; globalId?: string }
}

type Question = { person: string; bundle?: BundleChoice }
type Answer = {
  question: Question
  variants?: (ProductPricing | undefined)[]
  bundle?: ProductPricing
}

const firstChoice = (product: PDPProduct): BundleChoice => ({
  skus: skusOf(partsOf(product).filter(({ isMandatory }) => isMandatory)),
  qnty: 1,
})

/** Empty for a visitor */
async function tokenOf(person: string) {
  if (person === 'visitor') return ''
  const access = await useAuthStore.getState().getAccessToken()
  return access?.token ?? ''
}

/**
 * The product with the prices that count now for whoever is signed in. Where they are to be asked
 * for, only the answer to the latest question counts.
 */
export function usePrices({
  product,
  isProductOffer,
  takesPartChoice = true,
  asked,
  ...place
}: Options) {
  const { market, language, configEnv } = place
  const person = usePersonKey()
  const sales = salesEvents.getActiveEvents(market)
  const [choice, updateBundleProducts] = useState(() => firstChoice(product))
  const [answer, setAnswer] = useState<Answer>()

  const { variants, bundle } = product
  const question = useMemo<Question | undefined>(() => {
    // A sale can be for a single variant: the others are asked for all the same.
    if (variants.length > 0) return variants.some(needsAsking) ? { person } : undefined
    if (!bundle) return undefined
    const skus = takesPartChoice ? choice.skus : firstChoice(product).skus
    return { person, bundle: { skus, qnty: choice.qnty } }
  }, [product, variants, bundle, choice, takesPartChoice, person])

  const ask = useEffectEvent(
    async ({ bundle: wanted }: Question): Promise<Omit<Answer, 'question'>> => {
      const id = product.id ?? ''
      if (!wanted)
        return { variants: await askVariantPrices(id, variants, place, await tokenOf(person)) }
      Logger.event(
        'PDP_Response_UI',
        'dralm-pdp/src/ProductDetailsController',
        { name: 'PDP_Response_UI_Event', ...asked },
        'tap',
      )
      const { skus, qnty } = wanted
      const token = isProductOffer ? '' : await tokenOf(person)
      return {
        bundle: await productLib.getPricingForId(
          id,
          market,
          language,
          qnty,
          configEnv,
          token,
          skus,
        ),
      }
    },
  )

  useEffect(() => {
    if (!question) return
    let isLatest = true
    const keep = (found: Omit<Answer, 'question'>) => {
      if (isLatest) setAnswer({ question, ...found })
    }
    ask(question).then(keep, (error: unknown) => {
      const message = 'Failed to load accurate pricing due to error'
      Logger.error(message, 'ProductDetailsController', error)
      keep({})
    })
    return () => {
      isLatest = false
    }
  }, [question])

  // Nobody sees the prices of somebody else.
  const known = answer?.question.person === person ? answer : undefined
  const priced = known?.question.bundle
  return {
    variants: withAskedPrices(variants, known?.variants ?? []).map(variant =>
      needsAsking(variant) ? variant : withSalePrices(variant, sales),
    ),
    bundlePrices: priced
      ? readBundlePrices(known?.bundle, bundle, priced.qnty, hasOtherPrice(product, priced.skus))
      : listBundlePrices(bundle),
    priceLoading: question !== undefined && answer?.question !== question,
    updateBundleProducts,
  }
}
