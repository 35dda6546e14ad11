import { pictureSource } from '@pelto/services/content/picture'
import { CarouselV2 } from '../carousel/CarouselV2'
import { type HomeAnswer, homeEntry } from '../homeContent'
import { Promotion } from './Promotion'

export function PromotionCarousel({ contentStackData }: { contentStackData?: HomeAnswer }) {
  const promotions = homeEntry(contentStackData)?.active_promotionsConnection?.edges ?? []
  if (promotions.length === 0) return null
  return (
    <CarouselV2
      testID="promotion-carousel"
      height={200}
      data={promotions}
      renderItem={({ node: { background_imageConnection, ...promotion } = {} }) => (
        <Promotion
          {...promotion}
          backgroundImage={pictureSource(background_imageConnection)?.uri}
        />
      )}
    />
  )
}
