import { useQuery } from '@apollo/client/react'
import type { RootRoutes } from '@pelto/navigation/rootRoutes'
import { accessibility } from '@pelto/services/accessibility'
import { setLocalization } from '@pelto/services/localization/localization'
import { useAuthStore } from '@pelto/services/signIn/authStore'
import { colors, fontFamily } from '@qv/mobile-ui'
import { DefaultErrorImage, Error404Image, OopsImage } from '@qv/mobile-ui/artwork/errorImages'
import {
  defaultErrorPage,
  errorPageVariables,
  FETCH_ERROR_PAGE,
  findErrorTexts,
} from '@qv/mobile-ui/errorScreen/errorPageContent'
import { RefreshIcon } from '@qv/mobile-ui/icons/arrowIcons'
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native'

export const errorType = {
  ERROR_404: 'ERROR_404',
  INVALID_LOCALE: 'INVALID_LOCALE',
  DEFAULT_ERROR: 'DEFAULT_ERROR',
} as const
export type errorType = (typeof errorType)[keyof typeof errorType]

type Props = { errorCode?: errorType; refresh?: () => void }

/** The app's own error view; unlike the kit's, it takes a held access token for signed in. */
export function ErrorScreen({ errorCode, refresh }: Props) {
  const { data } = useQuery(FETCH_ERROR_PAGE, { variables: errorPageVariables() })
  const chooseMarket = useChooseMarket()
  const texts = findErrorTexts(data?.result.items[0] ?? defaultErrorPage, errorCode)
  const isMarketError = errorCode === errorType.INVALID_LOCALE
  const FirstImage = errorCode === errorType.ERROR_404 ? Error404Image : DefaultErrorImage
  return (
    <View style={styles.view} {...accessibility('error-screen-container')}>
      <FirstImage {...accessibility('error-screen-first-image')} />
      <OopsImage style={styles.second} {...accessibility('error-screen-second-image')} />
      <Text style={[styles.text, styles.title]} {...accessibility('error-screen-title')}>
        {texts.error_title}
      </Text>
      <Text style={styles.text} {...accessibility('error-screen-text')}>
        {texts.error_message}
      </Text>
      <TouchableOpacity
        accessibilityRole="button"
        onPress={isMarketError ? chooseMarket : refresh}
        style={styles.button}
        {...accessibility('error-screen-button')}
      >
        {!isMarketError && (
          <RefreshIcon color={colors.white} {...accessibility('error-screen-button-icon')} />
        )}
        <Text style={styles.label} {...accessibility('error-screen-button-label')}>
          {texts.button_label}
        </Text>
      </TouchableOpacity>
    </View>
  )
}

function useSignedIn() {
  const isAuthenticated = useAuthStore(s => s.isAuthenticated)
  const [signedIn, setSignedIn] = useState(false)
  // biome-ignore lint/correctness/useExhaustiveDependencies: asks again whenever the state changes
  useEffect(() => {
    let current = true
    const tell = (value: boolean) => current && setSignedIn(value)
    useAuthStore
      .getState()
      .getAccessToken()
      .then(
        access => tell(Boolean(access?.token)),
        () => tell(false),
      )
    return () => {
      current = false
    }
  }, [isAuthenticated])
  return signedIn
}

function useChooseMarket() {
  const navigation = useNavigation<NavigationProp<RootRoutes>>()
  const signedIn = useSignedIn()
  return async () => {
    await setLocalization('us', 'en')
    if (signedIn) navigation.navigate('Account', { screen: 'ProfileMarketSelector' })
    else navigation.navigate('MarketSelection')
  }
}

const styles = StyleSheet.create({
  view: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: colors.greybackground,
  },
  second: { marginVertical: 24 },
  text: { fontFamily: fontFamily.light, fontSize: 16, lineHeight: 22, textAlign: 'center' },
  title: { fontSize: 22, lineHeight: 28, marginBottom: 12 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginTop: 48,
    paddingVertical: 12,
    paddingHorizontal: 40,
    backgroundColor: colors.primaryBlack,
  },
  label: {
    fontFamily: fontFamily.bold,
    fontSize: 14,
    textTransform: 'uppercase',
    color: colors.white,
  },
})
