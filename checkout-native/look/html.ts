/** A piece of text that looks the same throughout */
export type Run = {
  text: string
  isBold?: true
  isItalic?: true
  isUnderlined?: true
  href?: string
}

/**
 * Names are looked up in lower case as they stand here; one that is missing stays in the text as
 * written, with its "&" and ";".
 */
const entities: Record<string, string> = {
  amp: '&',
  lt: '<',
  gt: '>',
  quot: '"',
  apos: "'",
  nbsp: '\u00a0',
  copy: '©',
  reg: '®',
  trade: '™',
  euro: '€',
  hellip: '…',
  ndash: '–',
  mdash: '—',
  lsquo: '‘',
  rsquo: '’',
  ldquo: '“',
  rdquo: '”',
  bull: '•',
}

/**
 * Both "&#8364;" and "&#x20AC;" become "€". A number above 0x10ffff gives nothing, since
 * `String.fromCodePoint` would throw on it.
 */
function decode(text: string) {
  return text.replace(/&(?:#(\d{1,7})|#x([\da-f]{1,6})|(\w+));/gi, (entity, decimal, hex, name) => {
    if (name) return entities[name] ?? entity
    const code = decimal ? Number(decimal) : Number.parseInt(hex, 16)
    return code <= 0x10ffff ? String.fromCodePoint(code) : ''
  })
}

const marks: Record<string, Omit<Run, 'text'>> = {
  b: { isBold: true },
  strong: { isBold: true },
  i: { isItalic: true },
  em: { isItalic: true },
  u: { isUnderlined: true },
}
const blocks = /^(p|div|h[1-6]|li|ul|ol|table|tr|section|blockquote)$/

/** The paragraphs of a piece of HTML as the editors write it. Anything but text and its marks goes. */
export function readHtml(html: string): Run[][] {
  const paragraphs: Run[][] = [[]]
  // The inline tags open at this point, innermost last. Each new run gets all their looks merged.
  const open: { name: string; look: Omit<Run, 'text'> }[] = []
  const add = (text: string) => {
    const look = Object.assign({}, ...open.map(tag => tag.look))
    paragraphs.at(-1)?.push({ text, ...look })
  }
  // These go first and with their content, or the code of a script would be read as text.
  const visible = html.replace(/<!--[\s\S]*?-->|<(script|style)\b[\s\S]*?<\/\1\s*>/gi, '')
  // A token is a tag, a stretch without "<", or a single "<" that begins no tag.
  for (const [token, end, tag, attributes = ''] of visible.matchAll(
    /<(\/?)([a-z][a-z\d]*)([^>]*)>|[^<]+|</gi,
  )) {
    const name = tag?.toLowerCase()
    if (!name) {
      const text = decode(token.replace(/[ \t\r\n]+/g, ' '))
      // A blank at the start of a paragraph is only the layout of the source; elsewhere it
      // separates words.
      const isAtStart = !paragraphs.at(-1)?.length
      add(isAtStart ? text.replace(/^ /, '') : text)
    } else if (name === 'br') add('\n')
    else if (blocks.test(name)) {
      // Start and end tags both begin a paragraph. The empty ones this leaves are dropped at the
      // end.
      paragraphs.push([])
      if (name === 'li' && !end) add('•\u00a0')
    } else if (end) {
      // Closes the nearest open tag of that name, even if others were opened after it. An end
      // without a start is ignored.
      const index = open.findLastIndex(it => it.name === name)
      if (index >= 0) open.splice(index, 1)
    } else if (name === 'a') {
      const href = /\bhref\s*=\s*(?:"([^"]*)"|'([^']*)')/i.exec(attributes)
      open.push({ name, look: { href: decode(href?.[1] ?? href?.[2] ?? '') } })
    } else if (marks[name]) open.push({ name, look: marks[name] })
  }
  // `trim` also takes hard spaces, so a paragraph of nothing else goes.
  return paragraphs
    .map(runs => runs.filter(({ text }) => text))
    .filter(runs => runs.some(({ text }) => text.trim()))
}
