/*
 * Puts a number of minutes into the store's remainingTime text and hands the other Text props on.
 */
import { Text, type TextProps } from 'react-native'
import { useConsultationStore } from '../store/consultationStore'

/** How long something takes, in minutes */
export function RemainingTime({ minutes, ...props }: TextProps & { minutes: number }) {
  // An empty or missing text falls back to the mark alone, so 5 minutes show as "5".
  const text = useConsultationStore(s => s.commonStrings.remainingTime) || '{time}'
  return <Text {...props}>{text.replace('{time}', String(minutes))}</Text>
}
