import { privacyCenter, type UserAgreement } from '@pelto/services/agreements/privacyCenter'
import { describeError } from '@pelto/services/logging/describeError'
import { useCallback, useEffect, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { useOverlayStore } from '../overlay/overlayStore'
import { colors } from '../tokens/colors'
import { AgreementForm } from './AgreementForm'
import { peltoAgreementEnum, usePrivacyAgreementContentData } from './agreementContent'
import { type Choices, recordAppTerms, reloadAgreements } from './recordConsents'
import { BusyLayer, SheetFailure, SheetWaiting } from './SheetParts'
import { TermsPicture } from './TermsPicture'

type Props = {
  /** Where in the app the consent is given. */
  eventSoruce?: string
  /** Closes the sheet when its content has failed. */
  onCancel?: () => void
}

/** Here the picture leaves its room to the text. */
const shortWindow = 700

const clearOverlays = () => useOverlayStore.getState().clearOverlays()

/** Asks for the consents to the app's own terms, as the content of an alert overlay. */
export function PeltoAgreement({ eventSoruce = 'pelto', onCancel = clearOverlays }: Props) {
  const { height } = useWindowDimensions()
  const { contentData, loading, error, refetch } = usePrivacyAgreementContentData(
    peltoAgreementEnum.PELTO_AGREEMENT_KEY,
  )
  const [terms, setTerms] = useState<Partial<UserAgreement>>()
  const [choices, setChoices] = useState<Choices>({})
  const [busy, setBusy] = useState(false)
  const [saveFailed, setSaveFailed] = useState(false)

  const readTerms = useCallback(async () => setTerms(await privacyCenter.getPeltoAgreement()), [])
  useEffect(() => {
    if (contentData) void readTerms()
  }, [contentData, readTerms])

  async function proceed() {
    if (busy) return
    setBusy(true)
    try {
      await recordAppTerms(terms as UserAgreement, choices, eventSoruce, clearOverlays)
    } catch (failure) {
      const { message } = describeError(failure)
      console.log('PeltoAgreement::Error saving pelto agreements: ', message)
      setSaveFailed(true)
    } finally {
      setBusy(false)
    }
  }

  async function refresh() {
    setBusy(true)
    // Both report their failures themselves, and the sheet then stays as it is.
    if (error) await refetch().catch(() => {})
    if (!terms?.guid) {
      await reloadAgreements().catch(() => {})
      await readTerms()
    }
    setSaveFailed(false)
    setBusy(false)
  }

  const isWaiting = loading && !busy
  const failed = (!contentData && !isWaiting) || (terms && !terms.guid) || saveFailed
  if (!failed && !(terms && contentData)) return <SheetWaiting color={colors.primaryBlack} />

  return (
    <View style={[styles.panel, { maxHeight: height * 0.8 }, failed && styles.failed]}>
      {failed || !contentData ? (
        <SheetFailure
          closeTestId="pelto-agreement-close-modal-btn"
          onClose={onCancel}
          refresh={refresh}
        />
      ) : (
        <>
          <TermsPicture height={height < shortWindow ? 56 : 96} style={styles.picture} />
          <AgreementForm
            id="pelto-agreement"
            content={contentData}
            isTicked={key =>
              choices[key] ?? terms?.conditions?.find(it => it.key === key)?.state ?? false
            }
            onCheck={({ key, state }) => setChoices({ ...choices, [key]: state })}
            // The app's own terms have no such notice.
            onAIModal={() => {}}
            onContinue={proceed}
          />
        </>
      )}
      {busy && <BusyLayer />}
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { width: '100%', backgroundColor: colors.white },
  failed: { backgroundColor: colors.greybackground },
  picture: { alignSelf: 'center', flexShrink: 0, marginTop: 16, marginBottom: 8 },
})
