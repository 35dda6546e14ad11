/*
 * Puts the error screen into a frame that fills the space left and carries the test identifier;
 * the error details and `refresh` pass through unchanged.
 */
import { accessibility } from '@qv/services/accessibility'
import { StyleSheet } from 'react-native'
import { ErrorScreen } from '../errorScreen/ErrorScreen'
import { SafeArea } from '../safeArea/SafeArea'
import { colors } from '../tokens/colors'

type Props = { label: string; errorCode?: string; refresh: () => void; signedIn?: boolean }

/** Stands in for a page whose content did not come. */
export const PageError = ({ label, ...error }: Props) => (
  <SafeArea edges={['bottom']} style={styles.page} {...accessibility(label)}>
    <ErrorScreen {...error} />
  </SafeArea>
)

/**
 * The colour belongs to the safe area itself, so it reaches the lower edge.
 */
const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.greybackground } })
