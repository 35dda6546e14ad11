import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'

type Presentation = NativeStackNavigationOptions['presentation']

/**
 * Whether the last of the open pages is shown as a modal that does not cover the whole phone. So is an
 * ordinary one over any kind of modal, since iPhones can push nothing over those.
 */
export function isModal(open: Presentation[]): boolean {
  const own = open.at(-1)
  return open.length > 1 && (own ? own === 'modal' : open.some(Boolean))
}
