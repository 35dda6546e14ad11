/*
 * Fits the shared recommendation views to the skin consultation: they get the prefix of its
 * events, a function that builds action names, its icons and its choices of layout.
 */
import type { RecommendationSettings } from '@qv/common-consultation'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { sectionIcons } from '../entry/sectionIcons'
import { eventIdentifier } from '../store/constants'
import { ConcernMark } from '../widgets/ConcernMark'

/** What this consultation does otherwise with its recommended products */
export const recommendationSettings: RecommendationSettings = {
  events: eventIdentifier.skin_consultation,
  actionOf(part, what) {
    // Analytics knows this one by two hyphens.
    const isTwice = part === 'TopRecommendedProducts' && what === 'AddToCartClicked'
    // `TopRecommendedProducts` with `AddToCartClicked` gives
    // `ZephlinProfile-TopRecommendedProducts--AddToCartClicked`; another pair has a single hyphen
    // there.
    return `ZephlinProfile-${part}-${isTwice ? '-' : ''}${what}`
  },
  icons: {
    goal: <sectionIcons.goal size={20} color={colors.accentAA90} />,
    concern: <ConcernMark isSilent size={30} />,
  },
  moreButton: 'outlined',
  ranksByFocus: true,
  wideCard: { hasBrand: true, concerns: 'band' },
}
