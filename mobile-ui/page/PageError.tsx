import { accessibility } from '@pelto/services/accessibility'
import { StyleSheet } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import { ErrorScreen } from '../errorScreen/ErrorScreen'
import { colors } from '../tokens/colors'

type Props = { label: string; errorCode?: string; refresh: () => void }

/** Stands in for a page whose content did not come. */
export const PageError = ({ label, errorCode, refresh }: Props) => (
  <SafeAreaView edges={['bottom']} style={styles.page} {...accessibility(label)}>
    <ErrorScreen errorCode={errorCode} refresh={refresh} />
  </SafeAreaView>
)

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.greybackground } })
