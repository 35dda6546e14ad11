import { AlertText } from '@qv/mobile-ui/base/LiveText'
import { Spinner } from '@qv/mobile-ui/base/Spinner'
import { accessibility } from '@qv/services/accessibility'
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { themes } from '../look/theme'
import { styles } from './styles'

type Props = {
  testId: string
  text: string
  /** It may still go on by itself. */
  isBusy?: boolean
  children: ReactNode
}

/** In place of a page on which an order could not go on: why, and the ways on */
export const OrderHalt = ({ testId, text, isBusy = false, children }: Props) => (
  <ScrollView style={own.page} contentContainerStyle={own.content} {...accessibility(testId)}>
    {isBusy && <Spinner size="xl" style={own.spinner} />}
    <AlertText style={[styles.text, own.text]}>{text}</AlertText>
    <View style={own.ways}>{children}</View>
  </ScrollView>
)

const own = StyleSheet.create({
  page: { flex: 1, backgroundColor: themes.colors.white },
  content: { flexGrow: 1, justifyContent: 'center', gap: 24, paddingVertical: 24 },
  spinner: { flexGrow: 0 },
  text: { marginHorizontal: 20, textAlign: 'center' },
  ways: { gap: 12 },
})
