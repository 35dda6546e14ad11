import { ProductDetailsController, type ProductPageProps } from './ProductDetailsController'

/** The page of a product. It begins anew for another one, or in another market. */
export const Index = (props: ProductPageProps) => (
  <ProductDetailsController
    key={[props.sku || props.globalId, props.market, props.language].join()}
    {...props}
  />
)
