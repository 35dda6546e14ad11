export { formatPrice } from './card/formatPrice'
export { ProductCard } from './card/ProductCard'
