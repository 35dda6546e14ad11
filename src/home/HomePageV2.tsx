import { accessibility } from '@pelto/accessibility'
import { NativeHeaderCart } from '@pelto/cart/NativeHeaderCart'
import { useMarketFlagsStore } from '@pelto/configuration/marketFlags'
import { useFeatureFlagStore } from '@pelto/featureToggles/featureFlagStore'
import { Logger } from '@pelto/logging/Logger'
import { PageBusy } from '@pelto/pageContent/PageBusy'
import { PageError } from '@pelto/pageContent/PageError'
import { usePageContent } from '@pelto/pageContent/usePageContent'
import {
  HeaderAccount,
  HeaderCart,
  PeltoLogo,
  PeltoLogoName,
  QVSafeAreaView,
  SafeAreaWithInsets,
} from '@qv/mobile-ui'
import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { StyleSheet, View } from 'react-native'
import { HomeSections } from './HomeSections'
import { FETCH_HOME_V2_DATA } from './homeContent'
import { useAppTerms } from './useAppTerms'
import { useIncomingLinks } from './useIncomingLinks'
import { useSurvey } from './useSurvey'

/** The first page of the app: what is new, what the person owns, and what they can do next. */
export function HomePageV2() {
  const content = usePageContent(FETCH_HOME_V2_DATA, 'HomePageV2')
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
        {content.status === 'failed' && <PageError label="home-error" {...content} />}
        {content.status === 'ready' && <HomeSections {...content} />}
      </QVSafeAreaView>
    </SafeAreaWithInsets>
  )
}

const styles = StyleSheet.create({ logo: { left: 20 } })
