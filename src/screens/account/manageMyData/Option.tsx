/*
 * Shows one option of the manage-my-data page as a row, with a web page behind it, a pair of
 * consent answers inside it, or both. The row is pressable and has a caret only where the option
 * has a reference. It keeps no state: the checked answer follows from the consent passed in, and a
 * press is only reported through onChoose, so the mark moves once the owner passes a new consent.
 */
import { colors, textStyles } from '@qv/mobile-ui'
import { accessibility } from '@qv/services/accessibility'
import { openWebPage } from '@qv/services/webPages/openWebPage'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { OptionRow } from '../OptionRow'
import type { DataOption } from './manageMyDataPage'

type Props = {
  option: DataOption
  index: number
  /** Undefined where it is not known */
  consent: boolean | undefined
  /**
   * Gets true for the first answer and false for any other, not the label that was pressed.
   */
  onChoose: (isGiven: boolean) => void
}

/** What can be done with the person's data, with a consent or a page about it. */
export function Option({ option, index, consent, onChoose }: Props) {
  const { label, accessibility_label: name, reference } = option
  const choices = choicesOf(option)
  return (
    <OptionRow
      label={label}
      description={option.description}
      name={name}
      index={index}
      hasCaret={Boolean(reference)}
      onPress={reference ? () => openWebPage(reference) : undefined}
    >
      {choices.length > 0 && (
        <View accessibilityRole="radiogroup" aria-label={label} style={styles.choices}>
          {choices.map((choice, position) => {
            // Position alone decides the meaning, whatever the label says: 0 gives the consent, 1
            // withdraws it. An undefined consent equals neither true nor false, so no radio is
            // checked then.
            const isGiven = position === 0
            return (
              <Radio
                key={choice}
                label={choice}
                checked={consent === isGiven}
                onPress={() => onChoose(isGiven)}
                name={`${name || index}-radioButton-check-${position}`}
              />
            )
          })}
        </View>
      )}
    </OptionRow>
  )
}

/** The labels of the answers; none where one of them is empty or the option stands for no consent. */
function choicesOf({ key, editable, radio_options = [] }: DataOption): string[] {
  // An empty or missing label turns into an empty list, which flatMap drops. Two options labelled
  // "Yes" and "" leave one label against two options, so the lengths differ and no answers are
  // shown at all, rather than one without its counterpart.
  const labels = radio_options.flatMap(({ label }) => label || [])
  return editable && key && labels.length === radio_options.length ? labels : []
}

type RadioProps = { label: string; checked: boolean; onPress: () => void; name: string }

const Radio = ({ label, checked, onPress, name }: RadioProps) => (
  <Pressable
    accessibilityRole="radio"
    aria-checked={checked}
    style={styles.radio}
    onPress={onPress}
    {...accessibility(name)}
  >
    <View style={[styles.circle, checked && styles.checked]}>
      {checked && <View style={styles.dot} />}
    </View>
    <Text style={styles.choice}>{label}</Text>
  </Pressable>
)

const styles = StyleSheet.create({
  choices: { marginTop: 4 },
  radio: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12 },
  circle: {
    width: 16,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 8,
    borderColor: colors.greybackground,
  },
  checked: { borderColor: colors.primaryBlack },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.primaryBlack },
  choice: { flex: 1, ...textStyles.bodyMedium, color: colors.primaryBlack },
})
