import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { AccountAndCart } from '@qv/mobile-ui/header/MarketCart'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { PhoneModal } from '@qv/mobile-ui/modal/PhoneModal'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Color } from './Color'

type Props = {
  /** Instead of going back one screen */
  onBack?: () => void
  /** Has a header. Without it, the children cover the whole phone. */
  showBanner?: boolean
  /** The header keeps its room, but is empty. */
  hideBannerItems?: boolean
  headerText?: string
  children: ReactNode
}

/** The frame of the selfies' screens. What it holds keeps the phone's lower edge free. */
export function Drawer({
  onBack,
  showBanner = false,
  hideBannerItems = false,
  headerText,
  children,
}: Props) {
  if (!showBanner) return <PhoneModal statusBarTranslucent>{children}</PhoneModal>
  return (
    <SafeArea edges={['top']} style={styles.page}>
      {hideBannerItems ? (
        <PeltoHeader />
      ) : (
        <PeltoHeader
          title={headerText}
          left={<BackArrow pressHandler={onBack} />}
          right={<AccountAndCart />}
        />
      )}
      <View style={styles.content}>{children}</View>
    </SafeArea>
  )
}

const styles = StyleSheet.create({
  // Behind the notch it is that of the header.
  page: { flex: 1, backgroundColor: colors.white },
  content: { flex: 1, backgroundColor: Color.PRIMARY_GHOST },
})
