import { TextBox } from '@qv/mobile-ui/base/TextBox'
import { useAnnounced } from '@qv/mobile-ui/base/useAnnounced'
import { FieldError } from '@qv/mobile-ui/form/FieldFrame'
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
  /** One that it does not have, since the service did not answer; it stays for another try. */
  unanswered?: string
  onApply: (code: string) => void
  testId: string
}

/** A row that unfolds a field for a code */
export function CodePanel({
  label = '',
  applyLabel,
  code,
  unanswered = '',
  onApply,
  testId,
}: Props) {
  const done = useSharedText('done', 'Done')
  const notApplied = useSharedText(
    'codeNotApplied',
    'We could not check this code, so it was not applied. Please try again.',
  )
  const [isOpen, setIsOpen] = useState(false)
  const given = unanswered || code
  const [typed, setTyped] = useState({ text: given, given, unanswered })
  if (typed.given !== given || typed.unanswered !== unanswered) {
    setTyped({ text: given, given, unanswered })
    if (unanswered) setIsOpen(true)
  }
  const error = unanswered && typed.text.trim() === unanswered ? notApplied : undefined
  useAnnounced(error)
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
            aria-invalid={Boolean(error)}
            accessibilityHint={error}
            style={[inputStyles.inputBox, styles.input]}
            {...accessibility(`${testId}-input`)}
          />
          {error && (
            <View role="alert" style={styles.error} {...accessibility(`${testId}-error`)}>
              <FieldError errorId={`${testId}-error-text`} message={error} look={errorLook} />
            </View>
          )}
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

const errorLook = { error: inputStyles.errorMessage }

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
  error: { marginHorizontal: 20, marginTop: -8, marginBottom: 12 },
})
