import type { PageTexts } from '../page/pageTexts'
import { BenefitsSection, DetailsSection, UsageSection } from './AboutSections'
import type { PageContent } from './chooseContent'
import {
  type IngredientSwitches,
  IngredientsSection,
  PartIngredientsSection,
} from './IngredientsSections'
import {
  FeaturesSection,
  QuestionsSection,
  ResourcesSection,
  ResultsSection,
  SustainabilitySection,
} from './MoreSections'
import { Notes } from './Notes'

type Props = IngredientSwitches & {
  content: PageContent
  texts: PageTexts
  /** The small print of a sale that runs */
  eventDisclaimer: unknown
  isBundle: boolean
  /** The site on which resources lie that name none */
  baseURL: string
  /** Opens the page of a product in a bundle. */
  ingredientRedirectPress?: (sku: string) => void
}

/** All that there is to read about a product, each part in a section that opens; an empty one is left out. */
export const ProductDetailAccordions = ({ content, texts, ...props }: Props) => (
  <>
    <DetailsSection details={content.details} texts={texts} />
    <BenefitsSection benefits={content.benefits} texts={texts} />
    <UsageSection usage={content.usage} texts={texts} />
    <PartIngredientsSection
      rows={content.partIngredients}
      texts={texts}
      onOpen={props.ingredientRedirectPress}
    />
    <IngredientsSection
      ingredients={content.ingredients}
      texts={texts}
      showActiveIngredients={props.showActiveIngredients}
      showInactiveIngredients={props.showInactiveIngredients}
      showNutritionChart={props.showNutritionChart}
    />
    <QuestionsSection faqs={content.faqs} texts={texts} />
    <ResourcesSection resources={content.resources} texts={texts} baseURL={props.baseURL} />
    <ResultsSection results={content.results} texts={texts} />
    <FeaturesSection features={content.features} texts={texts} />
    <SustainabilitySection sustainability={content.sustainability} texts={texts} />
    <Notes
      texts={texts}
      disclaimers={content.disclaimers}
      warnings={content.warnings}
      eventDisclaimer={props.eventDisclaimer}
      isBundle={props.isBundle}
    />
  </>
)
