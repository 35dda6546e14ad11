const withUnit = (count: number, one: string, many: string) => `${count} ${count > 1 ? many : one}`

/** Whole seconds in words, such as "1 minute 30 seconds". */
export function formatDuration(
  seconds: number,
  minuteWord: string,
  minutesWord: string,
  secondWord: string,
  secondsWord: string,
) {
  const minutes = Math.floor(seconds / 60)
  const rest = seconds % 60
  const parts = [
    minutes > 0 && withUnit(minutes, minuteWord, minutesWord),
    rest > 0 && withUnit(rest, secondWord, secondsWord),
  ].filter(Boolean)
  return parts.join(' ') || `0 ${secondsWord}`
}

/** Whole seconds as on a clock, such as "1:05". */
export const formatNumericDuration = (seconds: number) =>
  `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`
