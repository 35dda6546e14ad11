import { colors } from '@qv/mobile-ui'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import type { ComponentProps, ReactNode } from 'react'
import { type ColorValue, StyleSheet } from 'react-native'
import { AccountHeader } from './AccountHeader'

type Props = ComponentProps<typeof AccountHeader> & {
  background?: ColorValue
  children: ReactNode
}

/** The frame of an account page that needs no texts from the CMS to be drawn. */
export const AccountFrame = ({ background, children, ...header }: Props) => (
  <SafeArea edges={['top']} style={styles.page}>
    <AccountHeader {...header} />
    <SafeArea edges={['bottom']} style={[styles.body, { backgroundColor: background }]}>
      {children}
    </SafeArea>
  </SafeArea>
)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  body: { flex: 1 },
})
