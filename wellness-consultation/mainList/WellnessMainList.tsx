/*
 * Shows the sections with the person's progress and a button that leads to the next one. Visitors
 * get a prompt to sign in instead. For members, the saved profile and the page's content are
 * loaded side by side, and the sections appear once both are there. If another person signs in
 * while the page is open, the sections are wrapped in `ForAgreed`, which shows them only after
 * consent and otherwise leads to the beginning.
 */
import { nextRoute } from '@qv/common-consultation/dashboard/nextRoute'
import { ScrolledDashBoard } from '@qv/common-consultation/dashboard/ScrolledDashBoard'
import { useDrawerOpens } from '@qv/common-consultation/drawer/useDrawerOpens'
import { useOpenPage } from '@qv/common-consultation/drawer/useOpenPage'
import { ConsultationContent } from '@qv/common-consultation/page/ConsultationContent'
import { ConsultationPage } from '@qv/common-consultation/page/ConsultationPage'
import { useSignInAgain } from '@qv/common-consultation/page/useSignInAgain'
import { Spinner } from '@qv/mobile-ui/base/Spinner'
import { CloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { PageSignInPrompt } from '@qv/mobile-ui/loginPrompt/PageSignInPrompt'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useContent } from '@qv/services/content/useContent'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { usePersonKey } from '@qv/services/signIn/usePersonKey'
import { useState } from 'react'
import { FETCH_ALL_WELLNESS_MAIN_LIST } from '../content/wellnessPages'
import { CommonFooter } from '../page/CommonFooter'
import { ForAgreed } from './ForAgreed'
import { useWellnessProfile } from './useWellnessProfile'

const spinner = <Spinner size="xl" />

/** The sections of the consultation, and how far the person has come in them */
export function WellnessMainList() {
  // Being signed in is not enough: without a `sapId` in the profile the prompt stays.
  const isMember = useAuthStore(s => Boolean(s.user?.user_profile?.sapId))
  const person = usePersonKey()
  // Keeps the person of the first render, as the initial value is read only then and no setter is
  // taken. Comparing it with `person` tells whether somebody else has signed in since.
  const [whoCame] = useState(person)
  const content = useContent(FETCH_ALL_WELLNESS_MAIN_LIST, 'WellnessMainList')
  const profile = useWellnessProfile()
  const openPage = useOpenPage()
  const next = useSharedText('next', 'Next')
  useSignInAgain()
  // Until the profile is there, a section that the menu opens would lack its saved answers.
  useDrawerOpens(profile.status === 'ready')

  // The profile is the outer of the two, so its error comes before one of the content, and
  // `nextRoute` runs only when it has both.
  const sections = (
    <ConsultationContent content={profile} placeholder={spinner}>
      {saved => (
        <ConsultationContent content={content} placeholder={spinner}>
          {page => {
            // Without a route the button changes its text and gets no `onPress`. With two of the
            // four sections answered, for example, it leads to the first that is not.
            const route = nextRoute(page.consult_list ?? [], saved)
            return (
              <>
                <ScrolledDashBoard data={page} profileData={saved} bgColor={colors.accentC400} />
                <CommonFooter
                  text={
                    route ? page.consultation_title_time || next : 'SEE PRODUCT RECOMMENDATIONS'
                  }
                  textColor={colors.black}
                  bgColor={colors.white}
                  containerBg={colors.white}
                  borderWidth={1}
                  onPress={route ? () => openPage(route) : undefined}
                />
              </>
            )
          }}
        </ConsultationContent>
      )}
    </ConsultationContent>
  )
  return (
    <ConsultationPage
      label="wellness-main-list-container"
      title={content.page?.title}
      left={<CloseButton />}
    >
      {!isMember && <PageSignInPrompt label="wellness" />}
      {/* Whoever has signed in here has not come by the page that asks for consent. */}
      {isMember && (person === whoCame ? sections : <ForAgreed>{sections}</ForAgreed>)}
    </ConsultationPage>
  )
}
