import { useClient } from '../client/useClient'
import { PaymentProfileClient } from './PaymentProfileClient'
import { ShippingProfileClient } from './ShippingProfileClient'

export const useDrovikShippingProfileClient = () => useClient(ShippingProfileClient)
export const useDrovikPaymentProfileClient = () => useClient(PaymentProfileClient)
