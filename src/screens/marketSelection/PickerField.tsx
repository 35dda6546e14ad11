/*
 * Puts a label above a ChoiceBox and passes the options and callbacks on to it. It keeps no state:
 * the parent owns the choice and has to hand a new one back as selected.
 */
import { ChoiceBox } from '@qv/mobile-ui/form/ChoiceBox'
import type { Choice } from '@qv/mobile-ui/form/ChoiceList'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { StyleSheet, Text, View } from 'react-native'

type Props = {
  /**
   * The stem of three accessibility names: "market" gives "market", "market-label" and
   * "market-picker".
   */
  name: string
  label: string
  options: Choice[]
  selected: string
  onSelect: (value: string) => void
  onOpen: () => void
}

/** A labelled box that opens the sheet with its choices. */
export const PickerField = ({ name, label, options, selected, onSelect, onOpen }: Props) => (
  <View style={styles.field} {...accessibility(name)}>
    <Text style={styles.label} {...accessibility(`${name}-label`)}>
      {label}
    </Text>
    <ChoiceBox
      label={label}
      choices={options}
      selected={selected}
      onSelect={onSelect}
      onOpen={onOpen}
      {...accessibility(`${name}-picker`)}
    />
  </View>
)

/**
 * The label's color stands after the spread, so it wins over one in the text style.
 */
const styles = StyleSheet.create({
  field: { marginBottom: 16 },
  label: {
    marginBottom: 6,
    ...textStyles.bodyMediumBold,
    color: colors.primaryBlack,
  },
})
