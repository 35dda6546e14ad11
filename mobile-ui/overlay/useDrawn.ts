import { useEffect, useState } from 'react'

/** Whether to draw something that takes its time to leave. */
export function useDrawn(open: boolean, leavingMs: number) {
  const [drawn, setDrawn] = useState(open)
  if (open && !drawn) setDrawn(true)
  useEffect(() => {
    if (open) return
    const timer = setTimeout(() => setDrawn(false), leavingMs)
    return () => clearTimeout(timer)
  }, [open, leavingMs])
  return drawn
}
