import { Distractor, type DistractorProps } from '@qv/mobile-ui/alerts/Distractor'
import { useSharedText } from '@qv/services/cms/useSharedText'

/** What the device has been told, with the keys of the shared texts that say so in other languages */
const keys = {
  'Starting Treatment': 'startingTreatment',
  'Pausing Treatment': 'pausingTreatment',
  'Resuming Treatment': 'resumingTreatment',
  'Starting Session': 'startingSession',
  'Stopping Session': 'stoppingSession',
}
export type RunBusy = keyof typeof keys

/** Shown while a device takes long to obey. */
export const RunBusyPanel = ({ busy, ...panel }: DistractorProps & { busy: RunBusy }) => (
  <Distractor {...panel} message={useSharedText(keys[busy], busy)} />
)
