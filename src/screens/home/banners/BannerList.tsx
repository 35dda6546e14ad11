/*
 * Turns the banners of the home content into slides of a carousel. They pass two filters, first
 * for entries with something to show, then for those that fit the person's devices and selfies,
 * and only what is left counts as a page. The slug serves the choice, the press and the test id
 * alike.
 */
import type { Device } from '@qv/device-management-feature'
import { pictureSource } from '@qv/services/content/picture'
import { CarouselV2 } from '../carousel/CarouselV2'
import { type BannerEntry, type HomeAnswer, homeEntry } from '../homePage'
import { Banner } from './Banner'
import { chooseBanners } from './chooseBanners'

type Props = {
  devices: Device[]
  selfieCount?: number
  isAuthenticated?: boolean
  contentStackData?: HomeAnswer
}

/**
 * One of the four is enough. An entry with nothing but a slug, a theme or flags would make a blank
 * slide.
 */
const isFilled = (banner: BannerEntry) =>
  banner.name ||
  banner.card_title ||
  banner.button_text ||
  pictureSource(banner.background_imageConnection)

/**
 * Content without banners gives an empty list, for which the carousel takes no height.
 */
export const BannerList = ({
  devices,
  selfieCount = 0,
  isAuthenticated = false,
  contentStackData,
}: Props) => (
  <CarouselV2
    testID="banner-carousel"
    height={280}
    autoScroll
    data={chooseBanners(homeEntry(contentStackData)?.banner?.filter(isFilled) ?? [], {
      devices,
      selfieCount,
    })}
    renderItem={banner => (
      <Banner
        type={banner.slug}
        testID={banner.slug}
        forceAuthentication={banner.force_authentication ?? false}
        alignLeft={banner.align_left ?? false}
        showOverlay={banner.show_overlay ?? false}
        theme={banner.theme}
        name={banner.name}
        title={banner.card_title}
        backgroundSrc={pictureSource(banner.background_imageConnection)?.uri}
        buttonText={banner.button_text}
        buttonCTAReference={banner.button_nav_reference}
        isAuthenticated={isAuthenticated}
      />
    )}
  />
)
