import {
  type UserAgreement,
  usePrivacyCenterStore,
} from '@qv/services/agreements/privacyCenterStore'
import { Logger } from '@qv/services/logging/Logger'
import { useContext, useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, useWindowDimensions } from 'react-native'
import { DialogContext } from '../overlay/dialog'
import { colors } from '../tokens/colors'
import { AgreementForm } from './AgreementForm'
import { peltoAgreementEnum, useAgreementContent } from './agreementContent'
import { type Choices, recordAppTerms, reloadAgreements } from './recordConsents'
import { BusyLayer, SheetFailure, SheetPanel, SheetWaiting } from './SheetParts'
import { TermsPicture } from './TermsPicture'

type Props = {
  /** Where in the app the consent is given. */
  eventSoruce?: string
  /** Closes the sheet when its content has failed. */
  onCancel?: () => void
}

/** In a lower window the picture is smaller. */
const shortWindow = 700

/**
 * The app's terms with what was agreed to. Where nobody knows them, because the last answer failed,
 * the service is asked again. Answers on another phone come in until a box is pressed here: the next
 * one shall not change under the finger.
 */
function useTerms(hasPressed: boolean) {
  const stored = usePrivacyCenterStore(s => s.peltoAgreement)
  // Kept here too, since the store is empty while the terms are loaded anew.
  const [terms, setTerms] = useState(stored)
  const isOther = stored.guid !== terms.guid
  if (stored.guid && stored !== terms && (isOther || !hasPressed)) setTerms(stored)
  const { keepPeltoChoicesOpen } = usePrivacyCenterStore.getState()
  useEffect(() => {
    keepPeltoChoicesOpen(hasPressed)
    return () => keepPeltoChoicesOpen(false)
  }, [hasPressed, keepPeltoChoicesOpen])
  const [hasAsked, setAsked] = useState(false)

  async function load() {
    // A failure reports itself.
    await reloadAgreements().catch(() => {})
    setAsked(true)
  }
  const loadFirst = useEffectEvent(load)
  const isKnown = Boolean(terms.guid)
  useEffect(() => {
    if (!isKnown) void loadFirst()
  }, [isKnown])

  return { terms: isKnown ? (terms as UserAgreement) : undefined, hasAsked, load }
}

/** Asks for the consents to the app's own terms, as the content of an alert overlay. */
export function PeltoAgreement({ eventSoruce = 'pelto', onCancel }: Props) {
  const { height } = useWindowDimensions()
  const dialog = useContext(DialogContext)
  // Whatever else waits on the stack, such as the busy page behind it, stays there.
  const close = () => dialog?.remove()
  const content = useAgreementContent(peltoAgreementEnum.PELTO_AGREEMENT_KEY)
  const { page } = content
  const [choices, setChoices] = useState<Choices>({})
  const hasPressed = Object.keys(choices).length > 0
  const { terms, hasAsked, load } = useTerms(hasPressed)
  const [busy, setBusy] = useState(false)
  const [saveFailed, setSaveFailed] = useState(false)

  async function proceed() {
    if (busy || !terms) return
    setBusy(true)
    try {
      await recordAppTerms(terms, choices, eventSoruce, close)
    } catch (failure) {
      Logger.error('PeltoAgreement::Error saving pelto agreements: ', 'PeltoAgreement', failure)
      setSaveFailed(true)
    } finally {
      setBusy(false)
    }
  }

  async function refresh() {
    if (content.status === 'failed') content.refresh()
    if (!terms) {
      setBusy(true)
      await load()
      setBusy(false)
    }
    setSaveFailed(false)
  }

  const failed = content.status === 'failed' || (!terms && hasAsked) || saveFailed
  if (!failed && !(terms && page)) return <SheetWaiting color={colors.primaryBlack} />

  return (
    <SheetPanel style={[styles.panel, { maxHeight: height * 0.8 }, failed && styles.failed]}>
      {failed || !page ? (
        <SheetFailure
          closeTestId="pelto-agreement-close-modal-btn"
          onClose={onCancel ?? close}
          refresh={refresh}
        />
      ) : (
        <>
          <TermsPicture height={height < shortWindow ? 56 : 96} style={styles.picture} />
          <AgreementForm
            id="pelto-agreement"
            content={page}
            isTicked={key =>
              choices[key] ?? terms?.conditions.find(it => it.key === key)?.state ?? false
            }
            onCheck={({ key, state }) => setChoices({ ...choices, [key]: state })}
            // The app's own terms have no such notice.
            onAIModal={() => {}}
            onContinue={proceed}
          />
        </>
      )}
      {(busy || (content.status === 'failed' && content.reloading)) && <BusyLayer />}
    </SheetPanel>
  )
}

const styles = StyleSheet.create({
  panel: { width: '100%', backgroundColor: colors.white },
  failed: { backgroundColor: colors.greybackground },
  picture: { alignSelf: 'center', flexShrink: 0, marginTop: 16, marginBottom: 8 },
})
