import { TextBox } from '@qv/mobile-ui/base/TextBox'
import { Icon } from '@qv/mobile-ui/icons/Icon'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useState } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { FormButton, inputStyles } from '../form'
import { themes } from '../look/theme'

type Props = {
  label: string | undefined
  applyLabel: string | undefined
  /** The one that the order has */
  code: string
  onApply: (code: string) => void
  testId: string
}

/** A row that unfolds a field for a code */
export function CodePanel({ label = '', applyLabel, code, onApply, testId }: Props) {
  const done = useSharedText('done', 'Done')
  const [isOpen, setIsOpen] = useState(false)
  const [typed, setTyped] = useState({ text: code, isFor: code })
  if (typed.isFor !== code) setTyped({ text: code, isFor: code })
  // Keyboards put a blank behind a word that they know.
  const apply = () => onApply(typed.text.trim())
  return (
    <View>
      <Pressable
        accessibilityRole="button"
        aria-expanded={isOpen}
        onPress={() => setIsOpen(!isOpen)}
        style={styles.row}
        {...accessibility(testId)}
      >
        <Text style={styles.label}>{label}</Text>
        <View style={isOpen && styles.turned}>
          <Icon iconName="CHEVRON_DOWN" size={20} color={themes.colors.eerieBlack} />
        </View>
      </Pressable>
      {isOpen && (
        <View style={styles.panel}>
          <TextBox
            accessibilityLabel={label}
            autoCapitalize="characters"
            value={typed.text}
            onChangeText={text => setTyped({ ...typed, text })}
            onSubmitEditing={apply}
            style={[inputStyles.inputBox, styles.input]}
            {...accessibility(`${testId}-input`)}
          />
          <FormButton
            color="white"
            outline
            label={applyLabel || done}
            onPress={apply}
            testId={`${testId}-apply`}
          />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 10,
  },
  label: {
    flex: 1,
    fontFamily: fontFamily.regular,
    fontSize: themes.fontSize.md,
    lineHeight: 20,
    color: themes.colors.eerieBlack,
  },
  turned: { transform: [{ rotate: '180deg' }] },
  // The button keeps the page's sides free by itself.
  panel: { marginHorizontal: -20 },
  input: { marginHorizontal: 20, marginBottom: 12 },
})
