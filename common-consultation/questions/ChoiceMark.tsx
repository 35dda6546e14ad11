import { CheckIcon } from '@qv/mobile-ui/icons/markIcons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { type ColorValue, StyleSheet, View, type ViewProps } from 'react-native'

type Props = Pick<ViewProps, 'testID' | 'accessible' | 'accessibilityLabel'> & {
  /** Round where one option is chosen, a box where there can be several */
  isSingle: boolean
  isChosen: boolean
  /** Of the mark while it is chosen */
  color?: ColorValue
}

/** Shows whether an option is chosen. The row around it takes the touch. */
export const ChoiceMark = ({ isSingle, isChosen, color = colors.white, ...identity }: Props) => (
  <View
    style={[
      styles.mark,
      isSingle && styles.round,
      isChosen && { borderColor: colors.primaryBlack, backgroundColor: color },
    ]}
    {...identity}
  >
    {isChosen &&
      (isSingle ? (
        <View style={styles.dot} />
      ) : (
        <CheckIcon size={18} strokeWidth={3} color={colors.primaryBlack} />
      ))}
  </View>
)

const styles = StyleSheet.create({
  mark: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 4,
    borderColor: colors.neutral60,
    backgroundColor: colors.white,
  },
  round: { borderRadius: 12 },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: colors.primaryBlack },
})
