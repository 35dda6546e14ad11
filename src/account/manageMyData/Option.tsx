/*
 * Draws one entry of the page about the person's data. With a `reference` the whole row is a link
 * that opens a web page; when `editable`, it also offers radio buttons for a consent. The row
 * keeps no state: the checked button follows from `consent`, and a press is only reported through
 * `onChoose`, so the parent has to pass the new value back.
 */
import { accessibility } from '@pelto/accessibility'
import { colors, fontFamily, Icon, IconName } from '@qv/mobile-ui'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { openWebPage } from '../openWebPage'
import type { DataOption } from './manageMyDataPage'

type Props = {
  option: DataOption
  /**
   * Place in the list, from 0. Each entry but the first has a line above it.
   */
  index: number
  /** Undefined where it is not known */
  consent: boolean | undefined
  /**
   * Told with true for the first choice and false for another one, whether or not it was already
   * checked.
   */
  onChoose: (isGiven: boolean) => void
}

/** What can be done with the person's data, with a consent or a page about it. */
export function Option({ option, index, consent, onChoose }: Props) {
  // `accessibility_label` is the stem of the identifiers in this row: a stem "ads" gives
  // "ads-btn", "ads-label" and "ads-radioButton-check-0". Two options with the same stem could not
  // be told apart by them.
  const { label, description, accessibility_label: name, reference, editable } = option
  return (
    <Pressable
      accessibilityRole={reference ? 'link' : undefined}
      style={({ pressed }) => [
        styles.option,
        index > 0 && styles.ruled,
        pressed && reference ? styles.pressed : undefined,
      ]}
      onPress={reference ? () => openWebPage(reference) : undefined}
      {...accessibility(`${name}-btn`)}
    >
      <View style={styles.title}>
        <Text style={styles.label} {...accessibility(`${name}-label`)}>
          {label}
        </Text>
        {reference ? (
          <View {...accessibility('caret-icon')}>
            <Icon iconName={IconName.CARET} color={colors.primaryBlack} size={24} />
          </View>
        ) : null}
      </View>
      <Text style={styles.description} {...accessibility(`${name}-description`)}>
        {description}
      </Text>
      {editable && (
        <View accessibilityRole="radiogroup" aria-label={label} style={styles.choices}>
          {option.radio_options?.map((choice, position) => {
            // The meaning comes from the position alone: the first choice gives the consent and
            // the second refuses it, whatever the labels say. Content with the two swapped would
            // turn the answers round. While `consent` is undefined it equals neither true nor
            // false, so no button is checked.
            const isGiven = position === 0
            return (
              <Radio
                key={choice.label}
                label={choice.label}
                checked={consent === isGiven}
                onPress={() => onChoose(isGiven)}
                name={`${name}-radioButton-check-${position}`}
              />
            )
          })}
        </View>
      )}
    </Pressable>
  )
}

type RadioProps = { label: string; checked: boolean; onPress: () => void; name: string }

/**
 * Holds no state of its own, so a press changes the look only once `checked` comes back different.
 */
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

/**
 * The circle is 16 wide with a border of 2 on each side, which leaves 12 inside. The dot of 8 is
 * centred there with 2 free all around. Each radius is half the width, so a new size needs a new
 * radius as well.
 */
const styles = StyleSheet.create({
  option: { gap: 4, paddingVertical: 16 },
  ruled: { borderTopWidth: 1, borderTopColor: colors.neutral40 },
  pressed: { opacity: 0.6 },
  title: { minHeight: 24, flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: {
    flex: 1,
    fontFamily: fontFamily.semiBold,
    fontSize: 16,
    lineHeight: 22,
    color: colors.primaryBlack,
  },
  description: {
    fontFamily: fontFamily.regular,
    fontSize: 14,
    lineHeight: 20,
    color: colors.neutral70,
  },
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
  choice: {
    flex: 1,
    fontFamily: fontFamily.regular,
    fontSize: 14,
    lineHeight: 20,
    color: colors.primaryBlack,
  },
})
