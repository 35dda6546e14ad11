import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { MarketCart } from '@qv/mobile-ui/header/MarketCart'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { accessibility } from '@qv/services/accessibility'
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'

type Props = { label: string; title?: string; children: ReactNode }

/** The frame of a page with awards. These are in the store, so only the texts wait for the CMS. */
export const AwardPage = ({ label, title, children }: Props) => (
  <SafeArea edges={['top', 'bottom']} style={styles.page} {...accessibility(label)}>
    <PeltoHeader title={title} left={<BackArrow />} right={<MarketCart inEveryMarket />} />
    {children}
  </SafeArea>
)

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } })
