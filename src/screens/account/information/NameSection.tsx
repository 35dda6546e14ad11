import { describeError } from '@qv/services/logging/describeError'
import { Logger } from '@qv/services/logging/Logger'
import { useAuthStore } from '@qv/services/signIn/authStore'
import type { AccountBackend, AccountRecord } from './accountBackends'
import { Field } from './Field'
import { Section, type SectionError, Value } from './Section'
import { texts } from './texts'
import { useEditor } from './useEditor'

type Props = SectionError & {
  backend: AccountBackend
  isReading: boolean
  stored: AccountRecord['names'] | undefined
  onSaved: (names: AccountRecord['names']) => void
}

export function NameSection({ backend, stored, isReading, onSaved, error, setError }: Props) {
  const userId = useAuthStore(s => s.user?.user_profile?.sapId)
  const hasError = error !== undefined
  const { value, change, ...editor } = useEditor({ stored, hasError, save })

  async function save({ preferredName }: Partial<AccountRecord['names']>) {
    // Neither read nor typed: it would empty the name that did not come.
    if (preferredName === undefined) return
    if (!preferredName && !backend.takesEmptyName) {
      setError(texts.emptyName)
      return stored ?? { preferredName }
    }
    try {
      await backend.savePreferredName(preferredName)
      onSaved({ preferredName })
      return { preferredName }
    } catch (failure) {
      Logger.warn('Error updating preferred name for user', {
        error: describeError(failure).message,
        userData: { userId, newName: preferredName },
        component: 'AccountInformation',
      })
      console.error('Error in updatePrefName')
      setError(texts.notSaved)
    }
  }

  const edit = { label: 'show-name-edit-btn', ...editor }
  return (
    <Section title={texts.preferredName} edit={edit} error={error} setError={setError}>
      {editor.isEditing ? (
        <Field
          label={texts.preferredName}
          hideLabel
          value={value.preferredName ?? ''}
          onChangeText={preferredName => change({ preferredName })}
          autoComplete="nickname"
        />
      ) : (
        <Value text={value.preferredName} isReading={isReading} />
      )}
    </Section>
  )
}
