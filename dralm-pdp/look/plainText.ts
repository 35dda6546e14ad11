/** Signs that editors paste along with a text */
const signs: Record<string, string> = {
  nbsp: '\u00a0',
  quot: '"',
  apos: "'",
  lt: '<',
  gt: '>',
  amp: '&',
  reg: '®',
  trade: '™',
  copy: '©',
  deg: '°',
  ndash: '–',
  mdash: '—',
  lsquo: '‘',
  rsquo: '’',
  ldquo: '“',
  rdquo: '”',
  hellip: '…',
}

const readSign = (written: string, name: string) => {
  if (!name.startsWith('#')) return signs[name] ?? written
  const code = Number(name.replace('#', '').replace(/^x/i, '0x'))
  return code > 0 && code <= 0x10ffff ? String.fromCodePoint(code) : written
}

const isText = (text: unknown) => typeof text === 'string' || typeof text === 'number'

/** The texts of products come with tags here and there. Of those only the ends of lines are kept. */
export const plainText = (text: unknown): string =>
  String(isText(text) ? text : '')
    .replace(/<(script|style)\b.*?(<\/\1>|$)/gis, '')
    .replace(/<br\s*\/?>|<\/(p|li)>(?=.)/gi, '\n')
    .replace(/<\/?[a-z][^<>]*>/gi, '')
    .replace(/&(#x?[\da-f]+|[a-z]+);/gi, readSign)
    .trim()
