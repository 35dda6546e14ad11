/*
 * Shows the preferred name and edits it in a single field. A typed name is trimmed, checked
 * against what the back-end accepts, sent, and then put into the page's answer and handed to
 * `callBy`. What `save` returns tells the editor which value to hold; it returns nothing where the
 * save did not succeed or there was no name to send.
 */
import { TextField } from '@qv/mobile-ui/form/TextField'
import { isAsking } from '@qv/services/content/PageState'
import type { Answer } from '@qv/services/http/useService'
import { Logger } from '@qv/services/logging/Logger'
import type { AccountBackend, Names } from './accountBackends'
import { callBy } from './callBy'
import { isSamePerson } from './isSamePerson'
import { Section, type SectionState, Value } from './Section'
import { texts } from './texts'
import { useEditor } from './useEditor'
import { useSaving } from './useSaving'

type Props = SectionState & {
  backend: AccountBackend
  names: Answer<Names>
}

export function NameSection({ backend, names, error, setError, setUnsaved }: Props) {
  const hasError = error !== undefined
  const saveInTurn = useSaving('name', setError)
  const stored = names.page
  const { control, value, ...editor } = useEditor({ stored, hasError, save, setUnsaved })

  async function save(typed: Partial<Names>, retry: () => void) {
    // Missing and empty are different cases: `undefined` ends the save below, while a name of
    // three spaces becomes `''` and goes on to the next check.
    const preferredName = typed.preferredName?.trim()
    // The name was neither read nor typed: saving it would empty the one that the service has.
    if (preferredName === undefined) return
    // An empty name is refused here without a request where the back-end does not take one. The
    // customer service does take it, which lets people remove their name there.
    if (!preferredName && !backend.takesEmptyName) {
      setError(texts.preferredNameEmpty)
      return stored ?? { preferredName }
    }
    // Taken before the request is sent, because somebody else may be signed in by the time the
    // answer comes; `callBy` gets it together with the new name.
    const isHere = isSamePerson()
    const isSaved = await saveInTurn({
      send: () => backend.savePreferredName(preferredName),
      // The sent name is already trimmed, so the one read back is trimmed as well before they are
      // compared.
      isSaved: async () => (await backend.readNames()).preferredName.trim() === preferredName,
      log: failure =>
        Logger.error('Error updating preferred name for user', 'AccountInformation', failure),
      retry,
    })
    if (!isSaved) return
    // Replaces the held names without looking at the old ones, so it also works after a failed
    // read.
    names.keep(() => ({ preferredName }))
    callBy(preferredName, isHere)
    return { preferredName }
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
