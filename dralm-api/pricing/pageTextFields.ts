/** The texts of a product's page. The service spells some of the names so. */
export const TranslationsQuery = `
  accounts { signIn }
  activeIngredients addToCartButton allIngredients benefitsAndKeyFeatures buyOnce
  cartToast { addedToCart viewCart failedAddToCart }
  countryOfOrigin description disclaimers
  error { name message status errors lines }
  exclusiveOffer { title message noQualification usedUpQty notAvailable }
  frequentlyAskedQuestions generalDisclaimer
  generic { back done enter select quantity }
  howToUseIt importer inactiveIngredients item keyIngredients
  loyalty { message linkText linkUrl }
  maxQuantityExceeded nettoWeight nutritionFacts otherIngredients
  points { sv csv pv cv }
  price { retail wholesale subscription retailSales wholesaleSales }
  product productDetails provenResults recommendations
  refund { message linkText linkUrl }
  resources resourcesSubtitle selectPurchaseType selectVariant
  shipping { message boldText }
  similarProducts socialImpactAndSustainability
  status {
    outOfStock onBackorder reachedPurchaseLimit discontinued notReleasedForSale stopStatus
    notSoldSeperately
  }
  steps subscribe subscribeButton total viewReport warnings whatPowersIt whatsIncluded
  whyYoullLoveIt dataSource
  subscriptions { message triggerText modal { content { uid header body } footer } }
  kitAndOrBundle {
    thisKitContainsAmountItems moreDetailsOnTheProductPageHere addMoreToYourBundle
  }`

/** The texts of a category's page */
export const CategoryTranslationsQuery = `
  sortBy sortByPriceLowToHigh sortByPriceHightToLow showMore products sortbyatoz sortbyztoa
  sortbyfeatured`
