import type { Device } from '@qv/device-records/devices/Device'
import { useMarketFlagsStore } from '@qv/services/configuration/marketFlags'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { ProductUpsellWidget } from '../suggestions/suggestions'

type Props = {
  device: Device
  /** As the editors write them: "01908201, 01110601" */
  skus?: string
}

/** Products after a treatment, in some markets and for people of whom it is known what they pay */
export function TreatmentSuggestions({ device, skus = '' }: Props) {
  const isInMarket = useMarketFlagsStore(
    s => s.flags.enableProductUpsellWidgetMarkets && !s.flags.hidePeltoFeaturesByMarket,
  )
  const hasType = useAuthStore(s => Boolean(s.user?.user_profile?.beType))
  const list = [...new Set(skus.split(',').map(sku => sku.trim()))].filter(Boolean)
  if (!isInMarket || !hasType || list.length === 0) return null
  return <ProductUpsellWidget device={device} screen="TreatmentCompleteScreen" skus={list} />
}
