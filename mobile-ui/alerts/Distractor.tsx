import { type ColorValue, StyleSheet, View } from 'react-native'
import { Heading } from '../base/Heading'
import { colors } from '../tokens/colors'
import { textStyles } from '../tokens/typography'
import { Loader } from './Loader'
import { type PanelButton, PanelButtons } from './PanelButtons'

export type DistractorProps = {
  color?: ColorValue
  message?: string
  buttons?: PanelButton[]
}

/** Says what people wait for, on the overlay stack in the style `Transparent`. */
export const Distractor = ({
  color = colors.primaryBlack,
  message,
  buttons = [],
}: DistractorProps) => (
  <View style={styles.panel}>
    <View style={styles.upper}>
      <View style={styles.loader}>
        <Loader color={color} />
      </View>
      <Heading style={styles.message}>{message}</Heading>
    </View>
    <PanelButtons buttons={buttons} />
  </View>
)

const styles = StyleSheet.create({
  panel: { padding: 30, alignItems: 'center' },
  // No room at the sides: capitals are wide, and some languages have long words.
  upper: { paddingVertical: 30, alignItems: 'center' },
  loader: { width: 72, height: 72 },
  message: {
    ...textStyles.titleMedium,
    marginTop: 16,
    color: colors.primaryBlack,
    textAlign: 'center',
  },
})
