/*
 * Takes the promotions out of the home answer, drops those with nothing to show and hands the rest
 * to the carousel as slides; if none is left, it renders nothing.
 */
import { pictureSource } from '@qv/services/content/picture'
import { CarouselV2 } from '../carousel/CarouselV2'
import { type HomeAnswer, homeEntry, type PromotionEntry } from '../homePage'
import { Promotion } from './Promotion'

/**
 * One filled field is enough, so a picture without words still counts.
 */
const isFilled = (promotion: PromotionEntry) =>
  promotion.name ||
  promotion.description ||
  promotion.buttonText ||
  pictureSource(promotion.background_imageConnection)

export function PromotionCarousel({ contentStackData }: { contentStackData?: HomeAnswer }) {
  const { edges = [] } = homeEntry(contentStackData)?.active_promotionsConnection ?? {}
  // An edge without a node becomes an empty array, which flatMap removes.
  const promotions = edges.flatMap(({ node }) => node ?? []).filter(isFilled)
  if (promotions.length === 0) return null
  return (
    <CarouselV2
      testID="promotion-carousel"
      height={200}
      data={promotions}
      renderItem={({ background_imageConnection, ...promotion }) => (
        <Promotion
          {...promotion}
          backgroundImage={pictureSource(background_imageConnection)?.uri}
        />
      )}
    />
  )
}
