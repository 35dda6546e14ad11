import { stripHtml } from '@qv/dralm-api/pricing/values'

const signs: Record<string, string> = {
  '&nbsp;': '\u00a0',
  '&quot;': '"',
  '&#39;': "'",
  '&lt;': '<',
  '&gt;': '>',
  '&amp;': '&',
}

const isText = (text: unknown) => typeof text === 'string' || typeof text === 'number'

/** The texts of products come with tags here and there. Of those only the ends of lines are kept. */
export const plainText = (text: unknown): string =>
  stripHtml(String(isText(text) ? text : '').replace(/<br\s*\/?>|<\/(p|li)>(?=.)/gi, '\n'))
    .replace(/&(nbsp|quot|#39|lt|gt|amp);/g, sign => signs[sign] ?? sign)
    .trim()
