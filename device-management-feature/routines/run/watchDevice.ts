import { WakeStatus } from '@qv/qde-engine/protocol/enumerations'
import type { RoutineSnapshot } from './routineRunPorts'

type Reactions = { onLost: () => void; onBack: () => void; onDocked: () => void }

/** Reports each change once. A device that is on its charger from the start has not been docked. */
export function watchDevice(
  read: () => RoutineSnapshot,
  { onLost, onBack, onDocked }: Reactions,
): () => void {
  const look = () => {
    const { isConnected, device } = read()
    return { isConnected, isDocked: device?.wakeStatus === WakeStatus.ChargerConnected }
  }
  let before = look()
  return () => {
    const { isConnected, isDocked } = before
    before = look()
    if (isConnected && !before.isConnected) onLost()
    if (!isConnected && before.isConnected) onBack()
    if (!isDocked && before.isDocked) onDocked()
  }
}
