/*
 * Carries the page's colours and the host's style overrides down to the parts that draw it, so
 * that they need not be handed from one to the next. DRALM_ProductDetails provides both, and the
 * parts read them through useLook. The style names are also names of props, since that component
 * hands in its whole props as custom.
 */
import { createContext, useContext } from 'react'
import type { StyleProp, TextStyle } from 'react-native'
import { LightTheme, type PageTheme } from './palettes'

/** The parts of the page whose style the host can change */
type StyleName =
  | 'backButtonStyle'
  | 'brandTextStyle'
  | 'productTitleStyle'
  | 'descriptionTextStyle'
  | 'itemTextStyle'
  | 'priceTextStyle'
  | 'discountPriceStyle'
  | 'pvTextStyle'
  | 'outofstockTextStyle'
  | 'backorderTextStyle'
  | 'quantityLabelStyle'
  | 'quantityContainerStyle'
  | 'quantityTextStyle'
  | 'refundPolicyLabelStyle'
  | 'refundPolicyTextStyle'
  | 'salesDisclaimerTextStyle'
  | 'salesDisclaimerUrlTextStyle'
  | 'optionLableStyle'
  | 'variantTextStyle'
  | 'selectedVariantTextStyle'
  | 'benifitsAccordionTextStyle'
  | 'usageStepsTextStyle'
  | 'usageAdditionalTextStyle'
  | 'usageRecommendationsTextStyle'
  | 'keyIngredientsNameTextStyle'
  | 'keyIngredientsDescriptionTextStyle'
  | 'allIngredientsTextStyle'
  | 'faqQuestionTextStyle'
  | 'faqAnswerTextStyle'
  | 'productDetailsDescriptionTextStyle'
  | 'productDetailsIncludedItemsTextStyle'
  | 'productDetailsHighlightsTextStyle'
  | 'resourcesAccordionTextStyle'
  | 'resultSummaryTextStyle'
  | 'resultSubHeadingStyle'
  | 'resultItemTextStyle'
  | 'resultItemPercentageStyle'
  | 'resultReportTextStyle'
  | 'featureSubTitleTextStyle'
  | 'featureItemTextStyle'
  | 'sustainabilityDescriptionTextStyle'
  | 'sustainabilityHighlightDescriptionTextStyle'
  | 'disclaimersAccordionTextStyle'
  | 'disclaimerWarningTextStyle'
  | 'bundleDisclaimerTitleStyle'
  | 'bundleDisclaimerTextStyle'
  | 'activeEventDisclaimerTextStyle'
  | 'activeEventDisclaimerURLStyle'
  | `${'addToOffer' | 'share' | 'tryOut'}Button${'' | 'Text'}Style`
  | `${SectionName}Accordion${'' | 'Label'}Style`

/** Sections whose frame and title the host can change */
export type SectionName =
  | 'productDetails'
  | 'benifits'
  | 'usage'
  | 'ingredients'
  | 'faq'
  | 'resources'
  | 'disclaimers'
  | 'activeEventDisclaimer'

/**
 * The two patterns at the end of StyleName stand for whole families, such as shareButtonStyle with
 * shareButtonTextStyle, and faqAccordionStyle with faqAccordionLabelStyle.
 */
export type PageStyles = { [Name in StyleName]?: StyleProp<TextStyle> }

/**
 * At run time custom can hold the page's other props as well, so look styles up by name and do not
 * loop over it.
 */
type Look = PageTheme & { custom: PageStyles }

/** The colours of the page, and what its host lays over its styles */
export const LookContext = createContext<Look>({ ...LightTheme, custom: {} })

/**
 * Outside a provider this gives the light palette and no overrides, not an error.
 */
export const useLook = () => useContext(LookContext)
