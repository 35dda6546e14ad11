const months = 'Jan Feb Mar Apr May Jun Jul Aug Sep Oct Nov Dec'.split(' ')

/** When goods are expected ("2024-01-02"), as people of a language write it */
export function backorderDate(date: string, language: string): string {
  const [year = 0, month = 1, day = 1] = date.split('-').map(Number)
  if (!year || !month || !day) return ''
  if (language === 'en') return `${months[month - 1]}.${String(day).padStart(2, '0')},${year}`
  return new Date(year, month - 1, day).toLocaleDateString(language.split('-')[0], {
    year: 'numeric',
    month: 'long',
    day: 'numeric',
  })
}
