import { CommonConsultationFooter } from '@qv/common-consultation'
import { nextRoute } from '@qv/common-consultation/dashboard/nextRoute'
import { ScrolledDashBoard } from '@qv/common-consultation/dashboard/ScrolledDashBoard'
import { useDrawerOpens } from '@qv/common-consultation/drawer/useDrawerOpens'
import { useOpenPage } from '@qv/common-consultation/drawer/useOpenPage'
import { ConsultationContent } from '@qv/common-consultation/page/ConsultationContent'
import { ConsultationPage } from '@qv/common-consultation/page/ConsultationPage'
import { useWayBack } from '@qv/common-consultation/sections/useWayBack'
import { Spinner } from '@qv/mobile-ui/base/Spinner'
import { CloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { accessibility } from '@qv/services/accessibility'
import { useContent } from '@qv/services/content/useContent'
import { useOpenRoute } from '@qv/services/navigation/useOpenRoute'
import { useRoute } from '@react-navigation/native'
import { useContext } from 'react'
import { View } from 'react-native'
import { FETCH_ALL_SKIN_MAIN_LIST } from '../content/skinPages'
import { OriginRoute } from '../navigation/OriginRoute'
import type { SkinProfile, SkinSectionData } from '../state/skinState'
import { useSkinStore } from '../state/skinStore'
import { Utils } from '../state/Utils'
import { useSkinProfile } from './useSkinProfile'

const spinner = <Spinner size="xl" />

/** With the goals as they were saved last, which the profile may lack. A new person has nothing. */
const withGoals = (profile: SkinProfile, goals: SkinSectionData): SkinProfile =>
  Utils.isEmpty(profile)
    ? profile
    : { ...profile, myGoals: Utils.isEmpty(goals) ? (profile.myGoals ?? {}) : goals }

/** The sections of the consultation, and how far the person has come in them */
export function SkinMainList() {
  const content = useContent(FETCH_ALL_SKIN_MAIN_LIST, 'SkinMainList')
  const profile = useSkinProfile()
  const goals = useSkinStore(s => s.skinFocusAreas)
  const openPage = useOpenPage()
  const openRoute = useOpenRoute()
  const origin = useContext(OriginRoute)
  const close = () => openRoute(origin)
  // Back leaves the consultation: the page before this one is its slides, or the same list.
  useWayBack(useRoute().name === 'SkinMainList' ? close : undefined)
  // Until the profile is there, a section that the menu opens would lack its saved answers.
  useDrawerOpens(profile.status === 'ready')

  return (
    <ConsultationPage
      label="skin-consultation-container-mainList"
      title={content.page?.welcome_title}
      left={<CloseButton pressHandler={close} />}
    >
      <ConsultationContent content={profile} placeholder={spinner}>
        {saved => (
          <ConsultationContent content={content} placeholder={spinner}>
            {page => {
              const asksForGoals = page.consult_list?.some(({ api_key }) => api_key === 'myGoals')
              const known = asksForGoals ? withGoals(saved, goals) : saved
              const route = nextRoute(page.consult_list ?? [], known)
              // Goals that are not in the list must not count as one of its answered sections.
              const { myGoals, ...others } = known
              return (
                <>
                  <ScrolledDashBoard data={page} profileData={known} bgColor={colors.accentB600} />
                  {route && (
                    <View {...accessibility('sc-mainList-footer')}>
                      <CommonConsultationFooter
                        data={page}
                        profileData={asksForGoals ? known : others}
                        bgColor={colors.white}
                        textColor={colors.black}
                        containerBg={colors.white}
                        borderWidth={1}
                        onPress={() => openPage(route)}
                      />
                    </View>
                  )}
                </>
              )
            }}
          </ConsultationContent>
        )}
      </ConsultationContent>
    </ConsultationPage>
  )
}
