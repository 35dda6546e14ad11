/*
 * Splits the option's text into units and draws a numeric field before each, in a row that can be
 * scrolled sideways. The position of a unit is also the position of its number in `values`, and it
 * goes along with each call to the parent, which keeps the answer.
 */
import { accessibility } from '@qv/services/accessibility'
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { opened } from './answerRules'
import { optionStyles } from './OptionRow'
import { TypedField } from './TypedField'
import type { TypedOptionProps } from './typedOption'

/** An option of numbers: each word of its text names a field, as in "ft in". */
export function NumberFields({ text, index, values, isRefused, onType, onEnd }: TypedOptionProps) {
  // Sizes the fields below: in a window 400 wide, a single one gets 240 and several get 120 each.
  const { width } = useWindowDimensions()
  // "ft  in" gives `ft` and `in`; the filter drops the empty parts that spaces at either end would
  // leave.
  const units = text.split(/\s+/).filter(Boolean)
  // Must stay below the hook, which has to run on every drawing.
  if (units.length === 0) return null
  // One filled field is enough to mark the whole group.
  const isChosen = values.some(Boolean)
  return (
    <View style={[optionStyles.row, isChosen && optionStyles.typed]}>
      <ScrollView
        horizontal
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.row, units.length <= 2 && styles.fitting]}
      >
        {units.map((unit, field) => {
          // Can be null or missing where a field was left out, and is then shown as empty.
          const value = values[field]
          const name = `consultation-you-selection-section-item-${index}-input-${field}`
          return (
            <View key={name} style={[styles.row, styles.field, isRefused && optionStyles.refused]}>
              <TypedField
                aria-label={unit}
                keyboardType="numeric"
                isChosen={isChosen}
                editable={!isRefused}
                value={value === opened ? '' : (value ?? '')}
                onType={(typed, isFirstLetter) => onType(field, typed, isFirstLetter)}
                onEnd={() => onEnd(field)}
                style={[styles.field, { width: width * (units.length > 1 ? 0.3 : 0.6) }]}
                {...accessibility(name)}
              />
              <Text style={optionStyles.text}>{unit}</Text>
            </View>
          )
        })}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  /** Two have room beside their units without being scrolled, where they give way. */
  fitting: { maxWidth: '100%' },
  field: { flexShrink: 1, minWidth: 44 },
})
