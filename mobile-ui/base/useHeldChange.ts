import { useInHand } from '@qv/services/inHand'
import { useState } from 'react'

/**
 * For a field: what the person has made of its value is in hand until the field goes. Gives what is
 * to be called before each change of theirs.
 */
export function useHeldChange(value: unknown): () => void {
  const [former, setFormer] = useState<{ value: unknown }>()
  // Of an empty field it does not matter how it is empty.
  useInHand(former !== undefined && (former.value || '') !== (value || ''))
  return () => setFormer(now => now ?? { value })
}
