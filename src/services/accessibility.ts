import { phone } from '@qv/platform/phone'

/**
 * The test identifier of an element on the app's own screens.
 * Android's test driver finds elements by their accessible label, so there the label carries it.
 */
export const accessibility = (label: string) =>
  phone.platform === 'android'
    ? { accessible: true, accessibilityLabel: label }
    : { accessible: false, testID: label }
