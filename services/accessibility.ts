import { phone } from '@qv/platform/phone'

/**
 * The test identifier of an element on the app's own screens.
 * Android's test driver finds elements by their accessible label, so there the label carries it,
 * except while a screen reader is on: people hear what the element says or is named by itself.
 */
export const accessibility = (label: string) => {
  if (phone.screenReader) return { testID: label }
  return phone.platform === 'android'
    ? { accessible: true, accessibilityLabel: label }
    : { accessible: false, testID: label }
}
