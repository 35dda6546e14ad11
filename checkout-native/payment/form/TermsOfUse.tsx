/*
 * Shows the sentence about the terms of use with a link that opens them. The address of the page
 * is put together from the cart's country and language and the configured site at the moment of
 * the press, so it follows the market as it is then. The pressed state does no more than change
 * the link's colour.
 */
import { InlineLink } from '@qv/mobile-ui/base/InlineLink'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { getConfig } from '@qv/services/configuration/configurationStore'
import { openWebPage } from '@qv/services/webPages/openWebPage'
import { parseWebAddress } from '@qv/services/webPages/webAddress'
import { useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { themes } from '../../look/theme'
import { getCartCountry, getCartLanguage } from '../../services/configuration/market'
import { usePaymentTexts } from '../paymentTexts'

/**
 * For the country "JP" and the language "ja" the folder is "markets" and the locale "ja_JP". With
 * neither known, the locale is "en_US" in the other folder.
 */
function addressOfTerms() {
  const country = getCartCountry() || 'US'
  const site = country === 'JP' ? 'markets' : 'orvanta'
  const locale = `${getCartLanguage() || 'en'}_${country}`
  const maker = parseWebAddress(getConfig('ORVANTA_URL'))
  // The path starts with a slash, so it replaces any path that the configured address has. Without
  // a usable address that empty result is passed on instead of a link.
  return maker && new URL(`/content/${site}/${locale}/corporate/terms.html`, maker).href
}

/** What people agree to where the market keeps their card for later payments */
export function TermsOfUse() {
  const texts = usePaymentTexts()
  const [isPressed, setIsPressed] = useState(false)
  return (
    <Text style={styles.text}>
      {texts.agreeToTermsOfUseMessage}{' '}
      <InlineLink
        onPress={() => openWebPage(addressOfTerms())}
        onPressIn={() => setIsPressed(true)}
        onPressOut={() => setIsPressed(false)}
        style={[styles.link, isPressed && styles.pressed]}
        {...accessibility('payment-terms')}
      >
        {texts.termsOfUse}
      </InlineLink>
    </Text>
  )
}

const { colors, fontSize } = themes

const styles = StyleSheet.create({
  text: {
    marginBottom: 20,
    marginHorizontal: 20,
    fontFamily: fontFamily.regular,
    fontSize: fontSize.md,
    lineHeight: 20,
    color: colors.darkPrimary,
  },
  link: { color: colors.primary, textDecorationLine: 'underline' },
  pressed: { color: colors.primaryPressed },
})
