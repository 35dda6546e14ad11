import { TextField } from '@qv/mobile-ui/form/TextField'
import { isAsking } from '@qv/services/content/PageState'
import type { Answer } from '@qv/services/http/useService'
import { Logger } from '@qv/services/logging/Logger'
import type { AccountBackend, Names } from './accountBackends'
import { Section, type SectionError, Value } from './Section'
import { texts } from './texts'
import { useEditor } from './useEditor'

type Props = SectionError & {
  backend: AccountBackend
  names: Answer<Names>
}

export function NameSection({ backend, names, error, setError }: Props) {
  const hasError = error !== undefined
  const { control, value, ...editor } = useEditor({ stored: names.page, hasError, save })

  async function save({ preferredName }: Partial<Names>) {
    // The name was neither read nor typed: saving it would empty the one that the service has.
    if (preferredName === undefined) return
    if (!preferredName && !backend.takesEmptyName) {
      setError(texts.preferredNameEmpty)
      return names.page ?? { preferredName }
    }
    try {
      await backend.savePreferredName(preferredName)
      names.keep(() => ({ preferredName }))
      return { preferredName }
    } catch (failure) {
      Logger.error('Error updating preferred name for user', 'AccountInformation', failure)
      setError(texts.accountNotSaved)
    }
  }

  const edit = { label: 'show-name-edit-btn', ...editor }
  return (
    <Section title={texts.preferredName} edit={edit} error={error} setError={setError}>
      {editor.isEditing ? (
        <TextField
          control={control}
          name="preferredName"
          label={texts.preferredName}
          hideLabel
          autoComplete="nickname"
        />
      ) : (
        <Value text={value.preferredName} isReading={isAsking(names)} />
      )}
    </Section>
  )
}
