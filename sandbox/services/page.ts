/*
 * Builds HTML pages as strings, all with the same frame, style and logo. A caller settles the
 * language with `pageLanguage`, takes its texts in that language, and hands title and content to
 * `page`; `messagePage` does the last two steps for a plain notice. `page` escapes the title but
 * inserts the content as it stands, because that is markup, so any plain text in it has to go
 * through `safe` beforehand. Nothing is remembered between calls.
 */
import { inLocale } from '../cms/content.ts'
import type { Localized } from '../cms/fields.ts'

/**
 * Only the first two letters are compared, so "zh-Hans" and "zh-TW" both find "zh-chs", and a
 * second entry with the same two letters would never be reached. A browser's "sv,fr-CA;q=0.9" is
 * split into "sv", "fr-ca" and "q=0.9"; the first and last match nothing, so the result is "fr".
 * The order of the tags decides, and the weights are not read. Where nothing matches, the answer
 * is "en".
 */
const languages = ['en', 'es', 'fr', 'de', 'ja', 'zh-chs']

/**
 * The first language that the pages know of all that were asked for, best first: what the app passes
 * ("zh-chs", "de en"), or what a browser sends ("fr-CA,fr;q=0.9").
 */
export const pageLanguage = (...asked: (string | null | undefined)[]): string =>
  asked
    .join(' ')
    .toLowerCase()
    .split(/[\s,;]+/)
    .map(tag => languages.find(language => tag.slice(0, 2) === language.slice(0, 2)))
    .find(language => language !== undefined) ?? 'en'

/** A page's texts in its language. */
export const inLanguage = <Name extends string>(texts: Record<Name, Localized>, language: string) =>
  inLocale(texts, language) as Record<Name, string>

/**
 * The keys have to be the same signs as in the pattern of `safe`; a sign that is only in the
 * pattern would come out unchanged.
 */
const escapes: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' }
/**
 * Turns `a < "b"` into `a &lt; &quot;b&quot;`. One pass handles all signs, so the "&" of an entity
 * just written is not escaped again; for the same reason text must not be passed through twice.
 * The apostrophe stays as it is, so an attribute that takes such text needs double quotes.
 */
export const safe = (text: string) => text.replace(/[&<>"]/g, sign => escapes[sign] ?? sign)

/**
 * `weight` is one value or a range: "600 700" lets a single file serve both weights. With `swap`,
 * text shows in a fallback font until the file has loaded.
 */
const face = (family: string, weight: string, file: string) =>
  `@font-face { font-family: ${family}; font-weight: ${weight}; font-display: swap;
    src: url(/site/fonts/${file}-normal.woff2) }`

/** The app's own colours, type and corners (`mobile-ui/tokens`). */
const style = `
  ${face('Inter', '400', 'inter-latin-400')}
  ${face('Inter', '600 700', 'inter-latin-700')}
  :root { color-scheme: light; --black: #252525; --grey: #5f5f5f; --line: #e0e0e0 }
  * { box-sizing: border-box }
  [hidden] { display: none !important }
  body { margin: 0; font: 16px/22px Inter, system-ui, -apple-system, "Segoe UI", sans-serif;
    color: var(--black); background: #fff; overflow-wrap: break-word }
  main { max-width: 430px; margin: 0 auto; padding: 32px 24px }
  .logo { display: block; margin: 0 auto 20px }
  h1 { font-size: min(26px, 7.4vw); line-height: 1.25; font-weight: 400; margin: 0 0 6px;
    text-align: center; hyphens: auto }
  h1, p { text-wrap: pretty }
  h2 { font-size: 16px; line-height: 22px; font-weight: 700; margin: 32px 0 12px }
  p { margin: 0; font-size: 14px; line-height: 20px; text-align: center }
  .article { font-size: 16px; line-height: 24px; text-align: left; margin-top: 12px }
  ul { list-style: none; margin: 0; padding: 0; border-top: 1px solid var(--line) }
  li { border-bottom: 1px solid var(--line) }
  button { font: inherit; color: inherit; cursor: pointer }
  .person { width: 100%; display: flex; gap: 14px; align-items: center; padding: 12px 0; border: 0;
    background: none; text-align: left }
  .person:hover { background: #f5f5f5 }
  .face { flex: none; width: 40px; height: 40px; border-radius: 50%; background: #e5edf6;
    font-weight: 700; font-size: 14px; display: grid; place-items: center }
  .person strong, .person small { display: block }
  .person small { font-size: 12px; line-height: 16px; color: var(--grey) }
  p + form { margin-top: 24px }
  form + form { margin-top: 12px }
  label { display: block; font-size: 14px; line-height: 20px; color: var(--grey); margin-bottom: 14px }
  input { display: block; width: 100%; height: 48px; margin-top: 6px; padding: 0 12px; font: inherit;
    font-size: 16px; color: var(--black); background: #fff; border: 1px solid #b2b2b2;
    border-radius: 4px }
  .action { width: 100%; min-height: 50px; padding: 12px 14px; font-weight: 700; font-size: 14px;
    line-height: 18px; letter-spacing: .5px; text-transform: uppercase; color: #fff;
    background: var(--black); border: 1px solid var(--black); border-radius: 4px }
  .action:disabled { opacity: .5 }
  .action.quiet { background: none; color: var(--black) }
  .links { display: grid; justify-items: center; gap: 16px; margin-top: 24px; font-size: 14px }
  a { color: var(--black); text-decoration: underline }
  :focus-visible { outline: 2px solid #0086a5; outline-offset: 2px }
  .alert { margin-bottom: 14px; color: #c81d1d }
`

/**
 * The letters are drawn as paths and hold no text, so `aria-label` gives screen readers the name.
 * The colour is written out here and does not follow `--black` in the style, so a change of one
 * needs the other.
 */
const logo = `<svg class="logo" width="126" height="60" viewBox="0 0 101 48" role="img" aria-label="Pelto"
  fill="none" stroke="#252525" stroke-linecap="round" stroke-linejoin="round"><path stroke-width="2.3"
  d="M2 21a10 10 0 1 1 20 0A10 10 0 1 1 2 21Zm0 0V41M27 21H47a10 10 0 1 0-2.34 6.43M52 2V25.5A5.5 5.5 0 0 0 57.5 31m10-27V25.5A5.5 5.5 0 0 0 73 31h1M62.5 11H74m5 10a10 10 0 1 1 20 0 10 10 0 1 1-20 0Z"/><path
  stroke-width="1.15" d="M27.6 42.2a3.57 3.57 0 1 1 7.14 0 3.57 3.57 0 1 1-7.14 0Zm12.57 3.4V38.8h2.04a1.87 1.87 0 0 1 0 3.74H40.17m2.04 0 2.04 3.06m5.42-6.8 2.89 6.8 2.89-6.8m5.43 6.8 2.89-6.8 2.89 6.8m5.42 0V38.8l4.93 6.8V38.8m5.43 0H87.2m-2.38 0v6.8m7.8 0 2.89-6.8 2.89 6.8"/><path
  fill="#252525" stroke="none" d="M89 16.4l2.6 4.5a3 3 0 1 1-5.2 0Z"/></svg>`

/** For a page's script: hands a message to the web view or frame that shows the page. */
export const tellApp = `
  const inApp = window.ReactNativeWebView || window.parent !== window
  // Where another page came before this one, the referrer is that page.
  const app = location.ancestorOrigins?.[0] ??
    (document.referrer ? new URL(document.referrer).origin : location.origin)
  function tell(message) {
    const text = JSON.stringify(message)
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text)
    else window.parent.postMessage(text, app)
  }
`

/** A page in the app's looks, as a phone shows it. */
export const page = (language: string, title: string, content: string) => `<!doctype html>
<html lang="${language.replace('chs', 'Hans')}"><head><meta charset="utf-8"><title>${safe(title)}</title>
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>${style}</style></head><body><main>${logo}${content}</main></body></html>`

/** A page that only says something. */
export function messagePage(
  language: string,
  message: { title: Localized | string; text: Localized | string },
) {
  // Each of the two may be a plain string or a localized text; the cast relies on `inLocale`
  // giving strings for both.
  const { title, text } = inLocale(message, language) as Record<keyof typeof message, string>
  // The title goes to `page` unescaped, since `page` escapes it for the `title` element. The
  // heading and the text are part of the content, which `page` does not escape, so that happens
  // here.
  return page(language, title, `<h1>${safe(title)}</h1><p class="article">${safe(text)}</p>`)
}
