/** The records that the product service and the search service both give out */
export const productTypes = `
type Image { url: String alt: String thumbnail: String }
type ProductStatus {
  status: String isBackordered: Boolean backorderedAvailableDate: String inventory: String
}
type Price {
  currencyCode: String
  retail: Float retailSales: Float retailSubscription: Float retailOriginal: Float
  wholesale: Float wholesaleSales: Float wholesaleSubscription: Float wholesaleOriginal: Float
}
type PointGroup { cv: Float pv: Float sb: Float }
type Points { wholesale: PointGroup subscription: PointGroup original: PointGroup }
type PurchaseTypes { buyOnce: Boolean subscription: Boolean }
type MarketAttributes { discount: Boolean redeem: Boolean earn: Boolean }
type Benefits { benefits: String image: Image youTubeVideoId: String }
type DisclaimerWarning { icon: Image markdown: String }
type Faq { question: String answers: [String] }
type Feature {
  subtitle: String features: [String] image: Image backgroundColor: String textColor: String
}
type KeyIngredient { name: String description: String image: Image }
type Ingredients {
  keyIngredients: [KeyIngredient] nutritionInformationImage: Image productName: String
  allIngredients: String otherIngredients: String activeIngredients: String
  inactiveIngredients: String ingredientDisclaimers: [String] markdown: String
}
type Highlight { iconUrl: String label: String }
type ProductDetails {
  description: String includedItems: [String] highlights: [Highlight]
  originCountry: String importer: String warnings: [String]
}
type Resource { title: String url: String image: Image }
type Result { percentage: String text: String }
type Report { text: String url: String }
type Results {
  summary: [String] results: [Result] report: Report youTubeVideoId: String image: Image
}
type Usage {
  steps: [String] recommendations: [String] warnings: [String] additionalText: [String]
  youTubeVideoId: String image: Image markdown: String
}
type SustainabilityHighlight { description: String image: Image }
type Sustainability {
  youTubeVideoId: String description: String image: Image highlights: [SustainabilityHighlight]
}
type SeoInformation { metaDescription: String metaTitle: String canonicalURL: String ogImage: Image }
type ProductCategory { displayName: String id: String subcategories: [ProductCategory] }
type ProductError { name: String message: String status: Int errors: [String] lines: [String] }
type ProductDataSource { apiBaseUrl: String source: String storeId: String webBaseUrl: String }

type Variant {
  activeEventDisclaimer: String atpQuantity: Int availableChannels: [String]
  availableQuantity: Int backorderQuantity: Int backorderedAvailableDate: String
  benefits: Benefits brandFamily: String channels: [String] chargeShipping: Boolean
  customerTypes: [String] dangerousGoods: Boolean description: String disclaimers: [String]
  disclaimerWarnings: [DisclaimerWarning] excludeFromSearch: Boolean faqs: [Faq]
  features: [Feature] foreignOrderLimit: Int globalId: String id: String
  ingredients: [Ingredients] isExclusive: Boolean marketAttributes: MarketAttributes
  matchingVariant: Boolean maxQuantity: Int nettoWeight: String orderType: String
  points: Points price: Price pricingJson: String primaryBrand: String
  productDetails: ProductDetails productImages: [Image] productType: String
  purchaseTypes: PurchaseTypes resources: [Resource] restrictedMarkets: [String]
  results: Results salesDisclaimer: String salesLabel: String salesText: String
  scanQualifiedCount: Int searchKeywords: [String] shadeable: Boolean size: String sku: String
  slug: String status: ProductStatus title: String totalPoints: Points totalPrice: Price
  usage: Usage variantColor: String variantLabel: String
}
type KitProduct { isMandatory: Boolean quantity: Int product: Product }
type Bundle {
  atpQuantity: Int availableChannels: [String] availableQuantity: Int backorderQuantity: Int
  backorderedAvailableDate: String chargeShipping: Boolean customerTypes: [String]
  cvDiscount: Float dangerousGoods: Boolean excludeFromSearch: Boolean grpDiscount: Float
  id: String isExclusive: Boolean kitProducts: [KitProduct] marketAttributes: MarketAttributes
  maxQuantity: Int parentId: String points: Points price: Price pricingJson: String
  purchaseTypes: PurchaseTypes pvDiscount: Float restrictedMarkets: [String]
  retailDiscount: Float sbDiscount: Float scanQualifiedCount: Int status: ProductStatus
  type: String wholesaleDiscount: Float
}
type Product {
  activeEventDisclaimer: String benefits: Benefits bundle: Bundle categories: [ProductCategory]
  description: String disclaimers: [String] disclaimerWarnings: [DisclaimerWarning]
  error: ProductError faqs: [Faq] features: [Feature] id: String ingredients: [Ingredients]
  productDataSource: ProductDataSource productDetails: ProductDetails productImages: [Image]
  refundPolicy: String relevancyRank: Int resources: [Resource] results: Results
  salesDisclaimer: String salesLabel: String salesText: String secondaryTitle: String
  seoInformation: SeoInformation shippingText: String slug: String
  sustainability: Sustainability thirdPartyScripts: String title: String usage: Usage
  variantSelectLabel: String variants: [Variant] warranty: String
}
type ProductPage { products: [Product] validCount: Int totalCount: Int skip: Int }
`
