/*
 * Puts the comparison screen alone into a selfie stack of its own.
 */
import { SelfieStack } from './SelfieStack'

export const SelfieTimelineCompareNavigator = () => <SelfieStack names={['SELFIE_COMPARE']} />
