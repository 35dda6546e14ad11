import { PageShield } from '@qv/mobile-ui/base/PressShield'
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import type { NativeStackHeaderProps } from '@react-navigation/native-stack'
import { StyleSheet } from 'react-native'
import { themes } from '../look/theme'

/** The bar over each screen of the checkout, which leads back one screen unless it has its own way */
export function CheckoutHeader({ options }: NativeStackHeaderProps) {
  const { title, headerLeft, headerBackVisible, headerBackTitle } = options
  const left = headerLeft
    ? headerLeft({ canGoBack: true, label: headerBackTitle })
    : headerBackVisible !== false && <BackArrow />
  return (
    <SafeArea edges={['top', 'left', 'right']} style={styles.bar}>
      <PeltoHeader title={title} left={left} />
      <PageShield />
    </SafeArea>
  )
}

const styles = StyleSheet.create({ bar: { backgroundColor: themes.colors.white } })
