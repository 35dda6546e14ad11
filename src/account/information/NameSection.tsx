/*
 * Shows the preferred name and lets it be edited in place. useEditor holds the typed text and
 * calls `save` when the section closes; what `save` returns decides whether that text is kept or
 * let go.
 */
import { describeError } from '@pelto/logging/describeError'
import { Logger } from '@pelto/logging/Logger'
import { useAuthStore } from '@pelto/signIn/authStore'
import type { AccountBackend } from './accountBackends'
import { Field } from './Field'
import { Section, type SectionError, Value } from './Section'
import { texts } from './texts'
import { useEditor } from './useEditor'

type Props = SectionError & {
  backend: AccountBackend
  stored: string | undefined
  onSaved: (name: string) => void
}

export function NameSection({ backend, stored, onSaved, error, setError }: Props) {
  const userId = useAuthStore(s => s.user?.user_profile?.sapId)
  // An unknown name is passed on as undefined, not as an empty one, so that `save` can tell the
  // two apart.
  const { value, change, ...editor } = useEditor({
    stored: stored === undefined ? undefined : { name: stored },
    save,
  })

  async function save({ name }: { name?: string }) {
    // Neither read nor typed: it would empty the name that did not come.
    if (name === undefined) return
    if (!name && !backend.takesEmptyName) {
      setError(texts.emptyName)
      // The typed text is empty here, so giving back a value makes the editor drop it and show the
      // stored name again.
      return { name: stored ?? '' }
    }
    try {
      await backend.savePreferredName(name)
      // Once saved and closed, the editor forgets the typed text and shows `stored`. The parent
      // must therefore take the new name from here, or the old one would reappear.
      onSaved(name)
      return { name }
    } catch (failure) {
      Logger.warn('Error updating preferred name for user', {
        error: describeError(failure).message,
        userData: { userId, newName: name },
        component: 'AccountInformation',
      })
      console.error('Error in updatePrefName')
      // Nothing is returned after a failure, so the editor keeps the typed name for another try.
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
          value={value.name ?? ''}
          onChangeText={name => change({ name })}
          autoComplete="nickname"
        />
      ) : (
        <Value text={value.name} />
      )}
    </Section>
  )
}
