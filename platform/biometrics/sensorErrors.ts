/** Why a phone says that its sensor cannot be used. */
export const sensorErrors = {
  ios: {
    noHardware: 'Biometry is not available on this device.',
    noneEnrolled: 'No identities are enrolled.',
    denied: 'User has denied the use of biometry for this app.',
  },
  android: {
    noHardware: 'BIOMETRIC_ERROR_NO_HARDWARE',
    noneEnrolled: 'BIOMETRIC_ERROR_NONE_ENROLLED',
    denied: 'BIOMETRIC_ERROR_PERMISSION_DENIED',
  },
}

/**
 * Reaches the caller as the `error` of a prompt that resolves with `success: false`.
 */
export const userCancellation = 'User cancellation'
/**
 * In the played sensor this is the message of a thrown error, not a result.
 */
export const lockedOut = 'Too many attempts. Try again later.'
