import { readOwnAgreementsAgain } from '@qv/services/agreements/loadOwnAgreements'
import { privacyCenter } from '@qv/services/agreements/privacyCenter'
import { Logger } from '@qv/services/logging/Logger'
import { useReturns } from '@qv/services/useReturns'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, useWindowDimensions } from 'react-native'
import { SafeArea } from '../safeArea/SafeArea'
import { colors } from '../tokens/colors'
import { AgreementForm } from './AgreementForm'
import { AIModal } from './AIModal'
import { useAgreementContent } from './agreementContent'
import { findAgreement, recordConsents, toAnswers } from './recordConsents'
import { BusyLayer, CloseCross, SheetFailure, SheetPanel, SheetWaiting } from './SheetParts'
import { userAgreementStore } from './userAgreementStore'

type Props = {
  /** The key of the agreement. */
  identifier: string
  /** Where in the app the consent is given. */
  eventSoruce?: string
  /** Every required condition is agreed to, now or already before. */
  onContinue: () => void
  onCancel: () => void
}

/**
 * Asks for the consents that a feature needs, as the content of a full-width overlay at the bottom.
 * The caller takes the overlay away when either function is called.
 */
export const Agreement = (props: Props) => <Sheet key={props.identifier} {...props} />

function Sheet({ identifier, eventSoruce = 'pelto', onContinue, onCancel }: Props) {
  const { height } = useWindowDimensions()
  const content = useAgreementContent(identifier)
  const { page } = content
  const { agreementData, loadingData, disabled, updatedConditions, ...store } = userAgreementStore()
  const { loadAgreement, resetUserAgreementState } = store
  const [showNotice, setShowNotice] = useState(false)
  const [busy, setBusy] = useState(false)
  const [saveFailed, setSaveFailed] = useState(false)
  /** What a failed save has sent: the service may hold it all the same. */
  const sent = useRef<string[]>([])

  // All sheets share one store, so an answer that comes after this one has closed must not change it.
  const isOpen = useRef(false)
  useEffect(() => {
    isOpen.current = true
    return () => {
      isOpen.current = false
      // Whatever takes the sheet away, the next one must not send what was ticked here.
      resetUserAgreementState()
    }
  }, [resetUserAgreementState])

  async function load() {
    // `loadAgreement` asks no service: it reads what `findAgreement` has loaded.
    await findAgreement(identifier)
    if (isOpen.current) await loadAgreement(page, identifier, onContinue)
  }
  const loadFirst = useEffectEvent(load)
  useEffect(() => {
    if (page) void loadFirst()
  }, [page])

  /** Who has agreed on another phone goes on here; what is ticked by then stays in hand. */
  useReturns(async () => {
    await readOwnAgreementsAgain()
    const isPressed = () => Object.keys(userAgreementStore.getState().updatedConditions).length > 0
    const known = await privacyCenter.getAgreement(identifier)
    if (isOpen.current && known?.guid && !isPressed())
      await loadAgreement(page, identifier, onContinue)
  })

  function close() {
    resetUserAgreementState()
    onCancel()
  }

  async function proceed() {
    if (!agreementData) return
    setBusy(true)
    const answers = toAnswers(agreementData, Object.values(updatedConditions), sent.current)
    sent.current = Object.keys(answers)
    try {
      await recordConsents(agreementData, answers, eventSoruce)
      if (!isOpen.current) return
      resetUserAgreementState()
      onContinue()
    } catch (failure) {
      Logger.error('Agreement::Error saving Agreements: ', 'Agreement', failure)
      setSaveFailed(true)
    } finally {
      setBusy(false)
    }
  }

  async function refresh() {
    if (content.status === 'failed') content.refresh()
    else if (!agreementData?.guid) {
      setBusy(true)
      await load()
      setBusy(false)
    }
    setSaveFailed(false)
  }

  const failed = content.status === 'failed' || (!loadingData && !agreementData?.guid) || saveFailed
  if (!failed && (loadingData || !page)) return <SheetWaiting />

  return (
    <SheetPanel style={[styles.panel, { maxHeight: height * 0.85 }, failed && styles.failed]}>
      <SafeArea edges={['bottom']} style={styles.content}>
        {failed || !page ? (
          <SheetFailure closeTestId={closeTestId} onClose={close} refresh={refresh} />
        ) : (
          <>
            <AIModal aiModal={showNotice} onCancel={() => setShowNotice(false)} />
            <CloseCross testId={closeTestId} onPress={close} />
            <AgreementForm
              id="agreement"
              content={page}
              isTicked={key =>
                updatedConditions[key]?.state ??
                agreementData?.conditions.find(it => it.key === key)?.state ??
                false
              }
              onCheck={store.updateConditionState}
              onAIModal={() => setShowNotice(true)}
              disabled={disabled}
              onContinue={proceed}
            />
          </>
        )}
      </SafeArea>
      {(busy || (content.status === 'failed' && content.reloading)) && <BusyLayer />}
    </SheetPanel>
  )
}

const closeTestId = 'agreement-close-modal-btn'

const styles = StyleSheet.create({
  panel: {
    width: '100%',
    overflow: 'hidden',
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: colors.white,
  },
  failed: { backgroundColor: colors.greybackground },
  content: { flexShrink: 1 },
})
