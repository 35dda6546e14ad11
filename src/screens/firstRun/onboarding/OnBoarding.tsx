import { gql } from '@apollo/client'
import { accessibility } from '@pelto/services/accessibility'
import { contentQuery } from '@pelto/services/content/contentQuery'
import { useContent } from '@pelto/services/content/useContent'
import { setFirstTimeOnBoardingScreen } from '@pelto/services/globalVariables/globalStore'
import { Logger } from '@pelto/services/logging/Logger'
import { colors } from '@qv/mobile-ui'
import { PageBusy } from '@qv/mobile-ui/page/PageBusy'
import { PageError } from '@qv/mobile-ui/page/PageError'
import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { StyleSheet } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import { Carousel } from './Carousel'
import type { NavData, SlideContent } from './Slide'

export const FETCH_ALL_ONBOARDING = contentQuery<{
  result: NavData & { slides: SlideContent[] }
}>(gql`
  query fetchAllOnboarding($locale: String!) {
    result: all_onboarding_page(locale: $locale, fallback_locale: true) {
      items {
        title
        skip_label
        continue_label
        cta
        slides {
          title
          information
          text_position
          imageConnection { edges { node { url } } }
        }
      }
    }
  }
`)

const markAsSeen = () => setFirstTimeOnBoardingScreen(false)

/** What the app is for, in a few pictures, on the first start. */
export function OnBoarding() {
  const content = useContent(FETCH_ALL_ONBOARDING, 'onBoarding')
  useFocusEffect(useCallback(() => Logger.info('User navigated to the OnBoarding page.'), []))

  if (content.status === 'loading') return <PageBusy label="onboarding-activity-indicator" />
  if (content.status === 'failed') return <PageError label="error-container" {...content} />

  const { slides, skip_label, continue_label, cta } = content.page
  return (
    <SafeAreaView edges={['bottom']} style={styles.page} {...accessibility('onboarding-container')}>
      <Carousel
        items={slides}
        navData={{ skip_label, continue_label, cta }}
        onContinue={markAsSeen}
      />
    </SafeAreaView>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } })
