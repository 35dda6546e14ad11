/*
 * Shows a fixed mask in place of the password and, when edited, fields for the current and the new
 * one. Nothing is read from a back-end: the editor starts from two empty strings and returns to
 * them after a successful save. Each field has its own show or hide button, whose state lives here
 * and not in the form's values.
 */
import { colors, textStyles } from '@qv/mobile-ui'
import { TextField } from '@qv/mobile-ui/form/TextField'
import { describeError } from '@qv/services/logging/describeError'
import { Logger } from '@qv/services/logging/Logger'
import { useState } from 'react'
import { Pressable, StyleSheet, Text } from 'react-native'
import type { Passwords } from '../accountServices'
import type { AccountBackend } from './accountBackends'
import { Section, type SectionState, Value } from './Section'
import { hiddenPassword, texts } from './texts'
import { useEditor } from './useEditor'
import { useSaving } from './useSaving'

/**
 * May be `undefined`, since the commerce back-end has no way to change a password.
 */
type Props = SectionState & { savePassword: AccountBackend['savePassword'] }

/**
 * Kept outside the component so that the editor is given the same object on each render.
 */
const none: Passwords = { current: '', next: '' }
const fields = [
  { key: 'current', label: 'currentPassword', autoComplete: 'current-password' },
  { key: 'next', label: 'newPassword', autoComplete: 'new-password' },
] as const

export function PasswordSection({ savePassword, error, setError, setUnsaved }: Props) {
  // Holds the keys of the fields whose text is readable; empty means both are masked.
  const [shown, setShown] = useState<string[]>([])
  const saveInTurn = useSaving('password', setError)
  const { control, isEditing, press } = useEditor({
    stored: none,
    hasError: error !== undefined,
    save,
    setUnsaved,
  })

  async function save(typed: Partial<Passwords>, retry: () => void) {
    // No `isSaved` check is passed, unlike in the other sections, because a back-end has no method
    // that reads a password back.
    const isSaved = await saveInTurn({
      // Fields missing from `typed` are sent as empty strings, so the back-end gets both keys.
      send: async () => savePassword?.({ ...none, ...typed }),
      // Logs the described message and the component's name, and leaves the typed passwords out of
      // the context.
      log(failure) {
        const context = { error: describeError(failure).message, component: 'AccountInformation' }
        Logger.warn('Error updating password for user', context)
      },
      retry,
    })
    if (!isSaved) return
    // Masks both fields again, so the next edit does not open with readable text.
    setShown([])
    // Hands the editor empty values, so the saved passwords do not stay in the fields.
    return none
  }
  // Adds the key or takes it out: with `['current']` held, `'next'` gives both, and `'current'`
  // then leaves `['next']`.
  const toggle = (key: string) =>
    setShown(held => (held.includes(key) ? held.filter(it => it !== key) : [...held, key]))

  // Without `savePassword` this is `undefined`, and the section draws no button, so its fields
  // cannot be opened.
  const edit = savePassword && { label: 'show-password-edit-btn', isEditing, press }
  return (
    <Section title={texts.password} edit={edit} error={error} setError={setError}>
      {!isEditing && <Value text={hiddenPassword} />}
      {isEditing &&
        fields.map(({ key, label, autoComplete }) => (
          <TextField
            key={key}
            control={control}
            name={key}
            label={texts[label]}
            secureTextEntry={!shown.includes(key)}
            autoCapitalize="none"
            autoComplete={autoComplete}
            action={
              <Pressable accessibilityRole="button" hitSlop={12} onPress={() => toggle(key)}>
                <Text style={styles.toggle}>{shown.includes(key) ? texts.hide : texts.show}</Text>
              </Pressable>
            }
          />
        ))}
    </Section>
  )
}

const styles = StyleSheet.create({
  toggle: {
    ...textStyles.bodyMediumBold,
    textDecorationLine: 'underline',
    color: colors.primaryBlack,
  },
})
