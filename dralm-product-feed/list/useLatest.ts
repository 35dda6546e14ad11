import { useLayoutEffect, useRef } from 'react'

/** For functions that live longer than the draw that made them: they find here what holds now. */
export function useLatest<Value>(value: Value) {
  const latest = useRef(value)
  useLayoutEffect(() => {
    latest.current = value
  })
  return latest
}
