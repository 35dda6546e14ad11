import { phone } from '@qv/platform/phone'

/**
 * The test identifier of an element of the kit.
 * Unlike the app's own function of this name, it sets the identifier on Android too.
 */
export const accessibility = (label?: string) =>
  phone.platform === 'android' && !phone.screenReader
    ? { accessible: true, accessibilityLabel: label, testID: label }
    : { testID: label }
