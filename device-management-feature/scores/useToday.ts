import { localDay } from '@pelto/services/localDay'
import { useEffect, useState } from 'react'

const minute = 60_000

/** The day on the phone's calendar, also on a page that is left open over midnight. */
export function useToday() {
  const [today, setToday] = useState(() => localDay())
  useEffect(() => {
    const timer = setInterval(() => setToday(localDay()), minute)
    return () => clearInterval(timer)
  }, [])
  return today
}
