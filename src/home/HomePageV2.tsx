import { accessibility } from '@pelto/accessibility'
import { NativeHeaderCart } from '@pelto/cart/NativeHeaderCart'
import { useMarketFlagsStore } from '@pelto/configuration/marketFlags'
import { useFeatureFlagStore } from '@pelto/featureToggles/featureFlagStore'
import { Logger } from '@pelto/logging/Logger'
import { PageBusy } from '@pelto/pageContent/PageBusy'
import { PageError } from '@pelto/pageContent/PageError'
import { type PageContent, usePageContent } from '@pelto/pageContent/usePageContent'
import {
  HeaderAccount,
  HeaderCart,
  PeltoLogo,
  PeltoLogoName,
  QVSafeAreaView,
  SafeAreaWithInsets,
} from '@qv/mobile-ui'
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { HomeSections } from './HomeSections'
import { FETCH_HOME_V2_DATA, type HomeEntry } from './homeContent'
import { useAppTerms } from './useAppTerms'
import { useIncomingLinks } from './useIncomingLinks'
import { useSurvey } from './useSurvey'

/** The first page of the app: what is new, what the person owns, and what they can do next. */
export function HomePageV2() {
  const content = usePageContent(FETCH_HOME_V2_DATA, 'HomePageV2')
  const failure = useFailure(content)
  const withoutShop = useMarketFlagsStore(s => s.flags.hidePeltoFeaturesByMarket)
  const hasNativeCart = useFeatureFlagStore(s => s.isEnabled('cx16_8118'))
  useFocusEffect(useCallback(() => Logger.info('User navigated to the Home page.'), []))
  useAppTerms()
  useIncomingLinks()
  useSurvey()

  return (
    <SafeAreaWithInsets>
      <QVSafeAreaView
        headerLeft={
          <View style={styles.logo} {...accessibility('logo')}>
            <PeltoLogo name={PeltoLogoName.PELTO_LOGO_ICON} />
          </View>
        }
        headerRight={
          <>
            <HeaderAccount />
            {!withoutShop && (hasNativeCart ? <NativeHeaderCart /> : <HeaderCart />)}
          </>
        }
      >
        {content.status === 'loading' && <PageBusy label="home-activity-indicator" />}
        {failure && <PageError label="home-error" {...failure} />}
        {content.status === 'ready' && <HomeSections {...content} />}
      </QVSafeAreaView>
    </SafeAreaWithInsets>
  )
}

type Content = PageContent<HomeEntry>

/** A failure stays in view while the page is asked for again. */
function useFailure(content: Content) {
  const last = useRef<Extract<Content, { status: 'failed' }>>(undefined)
  if (content.status !== 'loading') last.current = content.status === 'failed' ? content : undefined
  return last.current
}

const styles = StyleSheet.create({ logo: { left: 20 } })
