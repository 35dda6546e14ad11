/*
 * Renders the full-width outlined button that the week's cards show while no goal is set, with a
 * white border and label when `isOnDark`.
 */
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { StyleSheet } from 'react-native'

type Props = { text: string; isOnDark?: boolean; onPress: () => void }

/**
 * The press event is not passed on to `onPress`.
 */
export const GoalButton = ({ text, isOnDark = false, onPress }: Props) => (
  <QVButton
    block
    variant="outlined"
    btnText={text}
    btnAccessibilityLabel="corvessa-kexi-score-set-goal-btn"
    btnStyles={isOnDark && styles.button}
    btnTextStyles={isOnDark && styles.label}
    onPress={() => onPress()}
  />
)

const styles = StyleSheet.create({
  button: { borderColor: colors.white },
  label: { color: colors.white },
})
