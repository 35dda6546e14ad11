import { pictureSource } from '@pelto/services/content/picture'
import { CarouselV2 } from '../carousel/CarouselV2'
import { type HomeAnswer, homeEntry } from '../homeContent'
import { Promotion } from './Promotion'

export function PromotionCarousel({ contentStackData }: { contentStackData?: HomeAnswer }) {
  const { edges = [] } = homeEntry(contentStackData)?.active_promotionsConnection ?? {}
  const promotions = edges.flatMap(({ node }) => node ?? [])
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
