import { aboutSections } from './AboutSections'
import { ingredientsSections } from './IngredientsSections'
import { moreSections } from './MoreSections'
import { notes } from './Notes'

/** All sections in their order on the page, by the files that they are in */
export const sections = [aboutSections, ingredientsSections, moreSections, notes]
