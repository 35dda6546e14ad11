import { AccountAndCart } from '@qv/mobile-ui/header/MarketCart'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { accessibility } from '@qv/services/accessibility'
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'

type Props = {
  /** The page's test identifier */
  label: string
  title: string | undefined
  /** The way back */
  left: ReactNode
  /** The ways to the account and to the cart, unless given */
  right?: ReactNode
  /** The header's test identifier */
  headerLabel?: string
  children: ReactNode
}

/** The frame of a page of a consultation. What it holds keeps the phone's lower edge free. */
export const ConsultationPage = ({
  label,
  title,
  left,
  right = <AccountAndCart />,
  headerLabel = 'header',
  children,
}: Props) => (
  <SafeArea edges={['top']} style={styles.page} {...accessibility(label)}>
    <PeltoHeader accessibilityLabel={headerLabel} title={title} left={left} right={right} />
    {children}
  </SafeArea>
)

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } })
