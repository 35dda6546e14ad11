const escapes: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' }
export const safe = (text: string) => text.replace(/[&<>"]/g, sign => escapes[sign] ?? sign)

const style = `
  :root { color-scheme: light }
  * { box-sizing: border-box }
  body { margin: 0; font: 16px/1.45 Inter, system-ui, -apple-system, "Segoe UI", sans-serif;
    color: #22272c; background: #f4f1ee; min-height: 100vh }
  main { max-width: 430px; min-height: 100vh; margin: 0 auto; padding: 40px 24px 32px;
    background: #fff; display: flex; flex-direction: column }
  .mark { width: 44px; height: 44px; margin-bottom: 20px }
  h1 { font: 500 28px/1.2 Lora, Georgia, serif; margin: 0 0 6px }
  h2 { font-size: 14px; font-weight: 600; margin: 28px 0 10px }
  p { margin: 0; color: #5c666f }
  ul { list-style: none; margin: 22px 0 0; padding: 0; border-top: 1px solid #e4e0db }
  li { border-bottom: 1px solid #e4e0db }
  .person { width: 100%; display: flex; gap: 14px; align-items: center; padding: 12px 4px;
    border: 0; background: none; font: inherit; color: inherit; text-align: left; cursor: pointer }
  .person:hover { background: #faf8f6 }
  .face { flex: none; width: 42px; height: 42px; border-radius: 50%; background: #dfe9e6;
    color: #1f5a52; font-weight: 600; font-size: 14px; display: grid; place-items: center }
  .person strong { display: block; font-weight: 600 }
  .person small { display: block; font-size: 13px; color: #5c666f }
  label { display: block; font-size: 13px; color: #5c666f; margin-bottom: 12px }
  input { display: block; width: 100%; height: 48px; margin-top: 4px; padding: 0 14px; font: inherit;
    font-size: 16px; color: #22272c; border: 1px solid #b9c0c6; border-radius: 6px; background: #fff }
  .action { width: 100%; height: 50px; border: 0; border-radius: 25px; font: inherit;
    font-weight: 600; cursor: pointer; background: #1f5a52; color: #fff }
  .action.quiet { margin-top: 10px; background: none; color: #1f5a52 }
  :focus-visible { outline: 2px solid #1f5a52; outline-offset: 2px }
  .alert { margin: 0 0 14px; padding: 10px 14px; border-radius: 6px; background: #fbeae7;
    color: #8c2717; font-size: 14px }
`

const mark = `<svg class="mark" viewBox="0 0 44 44" aria-hidden="true"><circle cx="22" cy="22" r="22"
  fill="#1f5a52"/><path d="M22 9c6 7.5 9 12 9 16.500a9 9 0 0 1-18 0C13 21 16 16.500 22 9z"
  fill="#fff"/></svg>`

/** A page in the maker's looks, as a phone shows it. */
export const page = (title: string, content: string) => `<!doctype html>
<html lang="en"><head><meta charset="utf-8"><title>${title}</title>
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>${style}</style></head><body><main>${mark}${content}</main></body></html>`

export const messagePage = (title: string, message: string) =>
  page(title, `<h1>${safe(title)}</h1><p>${safe(message)}</p>`)
