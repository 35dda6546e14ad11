/*
 * Gathers what the sections need from stores and hooks, and turns one content entry into an
 * ordered list of rows, each with a key, a component and its props. The list drawn at the end
 * knows nothing of the single sections. Pulling it down asks anew for both the content and the
 * skin progress.
 */
import { useGetDevicesByMarket } from '@qv/device-management-feature'
import { colors } from '@qv/mobile-ui'
import { RefreshControl } from '@qv/platform/refreshControl'
import { useSelfiePhotoStore } from '@qv/selfie-timeline/selfies/selfiePhotoStore'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { displayName } from '@qv/services/signIn/displayName'
import { useMemo } from 'react'
import { AlternatingFlatList, type SectionRow } from './AlternatingFlatList'
import { BannerList } from './banners/BannerList'
import { QuickDevice } from './devices/QuickDevice'
import { FeedbackSection } from './feedback/FeedbackSection'
import type { HomeAnswer, HomeEntry } from './homePage'
import { ProfileSection } from './profile/ProfileSection'
import { useSkinProgress } from './profile/useSkinProgress'
import { PromotionCarousel } from './promotions/PromotionCarousel'
import { ToolsSection } from './tools/ToolsSection'

type Props = { item: HomeEntry; reloading: boolean; refresh: () => void }

export function HomeSections({ item, reloading, refresh }: Props) {
  const isAuthenticated = useAuthStore(s => s.isAuthenticated)
  const user = useAuthStore(s => s.user)
  const devices = useGetDevicesByMarket()
  const { percentage, reload } = useSkinProgress()
  const selfieCount = useSelfiePhotoStore(s => s.selfies.length)
  // The sections take a whole answer, so the single entry is wrapped again. The memo keeps the
  // same object until the entry changes, also when only the devices or the selfie count do.
  const answer = useMemo<HomeAnswer>(() => ({ result: { items: [item] } }), [item])

  // The order here is the order on the page. Without devices the second row is false and is
  // filtered out below. The comparison with 0 matters: a bare length of 0 would pass the filter,
  // which drops nothing but false.
  const rows: (SectionRow | false)[] = [
    {
      key: 'PromotionCarousel',
      component: PromotionCarousel,
      props: { contentStackData: answer },
    },
    devices.length > 0 && {
      key: 'QuickDeviceNav',
      component: QuickDevice,
      props: { devices, contentStackData: answer },
    },
    {
      key: 'BannerComponent',
      component: BannerList,
      props: { devices, selfieCount, isAuthenticated, contentStackData: answer },
    },
    {
      key: 'ProfileComponent',
      component: ProfileSection,
      props: {
        skinProfilePercentage: percentage,
        selfieCount,
        profileName: isAuthenticated && user ? displayName(user) : '',
        isAuthenticated,
        contentStackData: answer,
      },
    },
    {
      key: 'ToolsComponent',
      component: ToolsSection,
      props: { isAuthenticated, contentStackData: { data: answer } },
    },
    {
      key: 'FeedbackComponent',
      component: FeedbackSection,
      props: { contentStackData: { data: answer } },
    },
  ]
  return (
    <AlternatingFlatList
      components={rows.filter(row => row !== false)}
      refreshControl={
        <RefreshControl
          refreshing={reloading}
          onRefresh={() => {
            // The content and the skin progress have separate sources, so each is asked for. The
            // spinner follows the content alone and does not wait for the progress.
            refresh()
            void reload()
          }}
          tintColor={colors.accentB700}
        />
      }
    />
  )
}
