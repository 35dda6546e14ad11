import { colors, Icon, IconName, textStyles } from '@qv/mobile-ui'
import { accessibility } from '@qv/services/accessibility'
import { useState } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { type Option, PickerSheet } from './PickerSheet'

type Props = {
  name: string
  label: string
  options: Option[]
  selected: string
  onSelect: (value: string) => void
}

/** A labelled box that opens the sheet with its choices. */
export function PickerField({ name, label, options, selected, onSelect }: Props) {
  const [open, setOpen] = useState(false)
  const shown = options.find(({ value }) => value === selected)?.label ?? ''

  return (
    <View style={styles.field} {...accessibility(name)}>
      <Text style={styles.label} {...accessibility(`${name}-label`)}>
        {label}
      </Text>
      <Pressable
        accessibilityRole="button"
        aria-expanded={open}
        aria-label={`${label} ${shown}`}
        style={styles.box}
        onPress={() => setOpen(true)}
        {...accessibility(`${name}-picker`)}
      >
        <Text numberOfLines={1} style={styles.value}>
          {shown}
        </Text>
        <Icon iconName={IconName.CHEVRON_DOWN} size={16} color={colors.primaryBlack} />
      </Pressable>
      <PickerSheet
        title={label}
        options={options}
        selected={selected}
        open={open}
        onSelect={onSelect}
        onClose={() => setOpen(false)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  field: { marginBottom: 16 },
  label: {
    marginBottom: 6,
    ...textStyles.bodyMediumBold,
    color: colors.primaryBlack,
  },
  box: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.neutral50,
    backgroundColor: colors.white,
  },
  value: { flex: 1, ...textStyles.bodyLarge, color: colors.primaryBlack },
})
