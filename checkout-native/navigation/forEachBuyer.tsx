import { useLocalization } from '@qv/services/localization/localization'
import { usePersonKey } from '@qv/services/signIn/usePersonKey'
import type { ComponentType } from 'react'

/** A screen that begins anew for another person or country: what was entered is not for them. */
export const forEachBuyer = (Screen: ComponentType) =>
  function BuyersScreen() {
    const person = usePersonKey()
    const { country } = useLocalization().locale
    return <Screen key={`${person} ${country}`} />
  }
