import { settings } from '@qv/services/settings'
import { Image, StyleSheet } from 'react-native'
import { imageUrlOf } from '../services/profiles/paymentLogos'

/** Klarna is no payment type of the profile service. */
const klarna = 136

/** The address of a payment type's logo; some have none. */
export const paymentTypeLogoUrls = (paymentTypeId: number): string | undefined =>
  paymentTypeId === klarna ? `${settings.paymentLogos}/cc-klarna.png` : imageUrlOf(paymentTypeId)

type Props = {
  paymentTypeId: number | null | undefined
  /** For screen readers, where no text beside it says the same */
  name?: string | null
}

export function PaymentLogo({ paymentTypeId, name }: Props) {
  const uri = paymentTypeLogoUrls(paymentTypeId ?? -1)
  return uri ? (
    <Image
      source={{ uri }}
      resizeMode="contain"
      accessible={Boolean(name)}
      accessibilityLabel={name ?? undefined}
      style={styles.logo}
    />
  ) : null
}

const styles = StyleSheet.create({ logo: { width: 48, height: 30 } })
