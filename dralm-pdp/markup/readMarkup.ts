/** A stretch of a text that looks the same throughout */
export type Run = {
  text: string
  isBold?: boolean
  isItalic?: boolean
  /** Of a link */
  address?: string
}

const tokens = /\[.*?\]\(.*?\)|\*\*.*?\*\*|_\*\*.*?\*\*_?|_.*?_|[^_*[\]]+/g

const linkPart = /\[([^\]]+)\]\(([^)]+)\)/
const italicPair = /(?<![*_])_[^_[\]]+_/
const boldPair = /\*\*[^*]+\*\*/
const italicAroundBold = /\[_\*\*.*\*\*/
const boldAroundItalic = /\[\*\*_[^_[\]]+_/

const withoutItalic = (text: string) => text.replace(/_([^_]+)_/g, '$1')
const withoutBold = (text: string) => text.replaceAll('*', '')
const withoutBoldInItalic = (text: string) => text.replace(/_?\*\*(.+?)\*\*_?/g, '$1')
const withoutItalicInBold = (text: string) => text.replace(/^\*\*_/, '').replace(/_\*\*$/, '')

/** A link whose label has marks of its own; without a label or an address it is shown as written. */
function linkRun(token: string, withoutMarks: (label: string) => string, look: Partial<Run>): Run {
  const [, label, address] = linkPart.exec(token) ?? []
  return label && address ? { text: withoutMarks(label), address, ...look } : { text: token }
}

function runOf(token: string): Run {
  const both = { isBold: true, isItalic: true }
  if (/^\*\*_.+_\*\*$/.test(token)) return { text: withoutItalicInBold(token), ...both }
  if (/(?:^|[^[\]])_?\*\*[^*_]+\*\*_(?!\])/.test(token))
    return { text: withoutBoldInItalic(token), ...both }

  const isItalicAroundBold = italicAroundBold.test(token)
  const isBoldAroundItalic = boldAroundItalic.test(token)
  if (italicPair.test(token) && !isItalicAroundBold) {
    const look = { isItalic: true }
    return token.startsWith('[_')
      ? linkRun(token, withoutItalic, look)
      : { text: withoutItalic(token), ...look }
  }
  if (boldPair.test(token) && !isItalicAroundBold && !isBoldAroundItalic) {
    const look = { isBold: true }
    return token.startsWith('[**')
      ? linkRun(token, withoutBold, look)
      : { text: withoutBold(token), ...look }
  }
  if (isBoldAroundItalic) return linkRun(token, withoutItalicInBold, both)
  if (isItalicAroundBold) return linkRun(token, withoutBoldInItalic, both)
  return linkRun(token, label => label, {})
}

/**
 * Reads links, "**bold**" and "_italic_" text, also within each other. Marks without a partner are
 * shown as written. Of italics with a link in them only the link is left.
 */
export function readMarkup(text: string): Run[] {
  const runs: Run[] = []
  let end = 0
  const keepBetween = (next: number) => {
    if (next > end) runs.push({ text: text.slice(end, next) })
  }
  for (const { 0: token, index } of text.matchAll(tokens)) {
    keepBetween(index)
    runs.push(runOf(token))
    end = index + token.length
  }
  keepBetween(text.length)
  return runs
}
