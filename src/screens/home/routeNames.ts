/** The names under which the navigators register what the home page and the shop open. */
export const HOME_V2 = 'Home_Homev2'
export const Selfie_TImeline = 'Selfie Timeline'
export const ProductsNavigator = 'Products'
export const ProductDetails = 'Product Detail'
export const PromotionalProducts = 'PromotionalProducts'
