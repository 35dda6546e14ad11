import { create } from 'zustand'

export type AgreementCondition = {
  key: string
  state: boolean
  /** Present once the service has recorded a consent or a refusal. */
  updateDate?: string
}

/** What a person has consented to in a market. */
export type UserAgreement = {
  key: string
  guid: string
  market: string
  conditions: AgreementCondition[]
}

type PrivacyCenterStore = {
  agreements: Record<string, UserAgreement>
  /** The app's own terms; empty until they are loaded. */
  peltoAgreement: Partial<UserAgreement>
  showPeltoAgreement: boolean
  /** Somebody has pressed boxes of their sheet, which are not saved yet. */
  arePeltoChoicesOpen: boolean
  addAgreement: (agreements: Record<string, UserAgreement>) => void
  clearAgreement: () => void
  addPeltoAgreement: (agreement: Partial<UserAgreement>) => void
  clearPeltoAgreement: () => void
  updateShowPeltoAgreement: (show: boolean) => void
  keepPeltoChoicesOpen: (areOpen: boolean) => void
}

export const usePrivacyCenterStore = create<PrivacyCenterStore>()(set => ({
  agreements: {},
  peltoAgreement: {},
  showPeltoAgreement: true,
  arePeltoChoicesOpen: false,
  addAgreement: added => set(({ agreements }) => ({ agreements: { ...agreements, ...added } })),
  clearAgreement: () => set({ agreements: {} }),
  addPeltoAgreement: agreement => set({ peltoAgreement: { ...agreement } }),
  clearPeltoAgreement: () => set({ peltoAgreement: {} }),
  updateShowPeltoAgreement: show => set({ showPeltoAgreement: show }),
  keepPeltoChoicesOpen: areOpen => set({ arePeltoChoicesOpen: areOpen }),
}))
