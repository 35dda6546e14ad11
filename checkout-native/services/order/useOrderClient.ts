import { useClient } from '../client/useClient'
import { OrderClient } from './OrderClient'

export const useOrderClient = () => useClient(OrderClient)
