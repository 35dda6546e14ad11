/*
 * Puts the camera screen alone into a selfie stack of its own.
 */
import { SelfieStack } from './SelfieStack'

export const SelfieTimelinePhotoNavigator = () => <SelfieStack names={['SELFIE_PHOTO']} />
