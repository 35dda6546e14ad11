import { privacyCenter } from '@qv/services/agreements/privacyCenter'
import type { AgreementCondition, UserAgreement } from '@qv/services/agreements/privacyCenterStore'
import { create } from 'zustand'
import type { AgreementContent } from './agreementContent'

/** A condition that was ticked or unticked. */
export type ConditionChange = { key: string; required: boolean; state: boolean }

type AgreementState = {
  agreementData: UserAgreement | null | undefined
  requiredConditionsKeys: string[]
  requiredAgreedConditions: Record<string, AgreementCondition | ConditionChange>
  /** What was ticked or unticked since the sheet opened, each as it was left. */
  updatedConditions: Record<string, ConditionChange>
  loadingData: boolean
  /** A required condition has not been agreed to. */
  disabled: boolean
}

type LoadedAgreement = Pick<AgreementState, 'agreementData' | 'disabled' | 'loadingData'>

type AgreementStore = AgreementState & {
  /** When nothing is left to agree to, it empties the store and calls `onContinue` a little later. */
  loadAgreement: (
    content: AgreementContent | null | undefined,
    key: string,
    onContinue?: () => void,
  ) => Promise<LoadedAgreement>
  updateConditionState: (change: ConditionChange) => void
  validateAgreedConditions: () => boolean
  resetUserAgreementState: () => void
}

const initial: AgreementState = {
  agreementData: null,
  requiredConditionsKeys: [],
  requiredAgreedConditions: {},
  updatedConditions: {},
  loadingData: true,
  disabled: true,
}

function without<T>(record: Record<string, T>, key: string): Record<string, T> {
  const { [key]: _, ...rest } = record
  return rest
}

/**
 * Which conditions of one agreement are agreed to. All sheets share it with the screens that check
 * beforehand whether a sheet is due, so only one may use it at a time.
 */
export const userAgreementStore = create<AgreementStore>()((set, get) => ({
  ...initial,

  async loadAgreement(content, key, onContinue) {
    if (!content) {
      set({ loadingData: false })
      return { agreementData: null, disabled: false, loadingData: false }
    }
    const agreementData = await privacyCenter.getAgreement(key)
    const required = (content.condition ?? []).filter(it => it.required)
    const requiredConditionsKeys = required.flatMap(({ key }) => key || [])
    const agreed = (agreementData?.conditions ?? []).filter(
      it => it.state && requiredConditionsKeys.includes(it.key),
    )
    set({
      agreementData,
      requiredConditionsKeys,
      requiredAgreedConditions: Object.fromEntries(agreed.map(it => [it.key, it])),
      loadingData: false,
    })
    const disabled = get().validateAgreedConditions()
    if (!disabled && onContinue) {
      get().resetUserAgreementState()
      setTimeout(onContinue, 0)
    }
    return { agreementData, disabled, loadingData: false }
  },

  updateConditionState(change) {
    const { agreementData, requiredAgreedConditions, updatedConditions } = get()
    if (!agreementData || !change) return
    const { key, required, state } = change
    const others = without(requiredAgreedConditions, key)
    set({
      updatedConditions: { ...updatedConditions, [key]: change },
      requiredAgreedConditions: state && required ? { ...others, [key]: change } : others,
    })
    get().validateAgreedConditions()
  },

  validateAgreedConditions() {
    const { requiredAgreedConditions, requiredConditionsKeys } = get()
    const disabled = Object.keys(requiredAgreedConditions).length < requiredConditionsKeys.length
    set({ disabled })
    return disabled
  },

  resetUserAgreementState: () => set(initial),
}))
