import { ErrorScreen as Failure } from '@qv/mobile-ui/errorScreen/ErrorScreen'
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { accessibility } from '@qv/services/accessibility'
import { StyleSheet, View } from 'react-native'

type Props = {
  title: string
  errorCode?: string | number
  refetch: () => void
  /** That of the consultation, for the page's test identifier */
  id?: string
}

/** In place of a page of the consultation: the way back, and another try */
export const ErrorScreen = ({ title, errorCode, refetch, id }: Props) => (
  <SafeArea edges={['top']} style={styles.page}>
    <PeltoHeader title={title} left={<BackArrow />} />
    <View style={styles.page} {...accessibility(`zephlinme-error${id ? `-${id}` : ''}`)}>
      <Failure errorCode={errorCode} refresh={refetch} />
    </View>
  </SafeArea>
)

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } })
