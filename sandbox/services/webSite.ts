/*
 * Answers two kinds of GET: a page that stands in for the app store of a platform, in the language
 * of the browser, and the two font files. Both look the name from the address up in a fixed table
 * and answer 404 for anything else.
 */
import { readFile } from 'node:fs/promises'
import { text } from '../cms/fields.ts'
import { Refusal, type Service } from '../router.ts'
import { messagePage, pageLanguage } from './page.ts'

const stores: Record<string, string> = { ios: 'App Store', android: 'Play Store' }
const fonts = ['inter-latin-400-normal.woff2', 'inter-latin-700-normal.woff2']

/** Pages that the app opens in the browser, and the letters of all pages. */
export const webSiteService: Service = () => ({
  'GET /site/app/:platform'({ params, headers }) {
    const store = stores[params.platform ?? '']
    if (!store) throw new Refusal(404, { error: `No store for "${params.platform}"` })
    const message = text({
      en: `On a phone, the ${store} opens here with the newest version of the app.`,
      es: `En un teléfono, aquí se abre ${store} con la versión más reciente de la app.`,
      fr: `Sur un téléphone, ${store} s’ouvre ici avec la dernière version de l’application.`,
      de: `Auf einem Telefon öffnet sich hier der ${store} mit der neuesten Version der App.`,
      ja: `スマートフォンでは、ここで${store}が開き、アプリの最新版が表示されます。`,
      'zh-chs': `在手机上，此处会打开 ${store} 并显示应用的最新版本。`,
    })
    const language = pageLanguage(headers['accept-language'])
    return { html: messagePage(language, { title: 'Pelto', text: message }) }
  },

  async 'GET /site/fonts/:file'({ params: { file = '' } }) {
    // The name must equal a listed one before it becomes part of a path, so no other file can be
    // read.
    if (!fonts.includes(file)) throw new Refusal(404, { error: `No font "${file}"` })
    // Browsers may keep a font for 86400 seconds, which is one day. The path is relative, so the
    // process has to run from the folder that holds node_modules.
    return {
      headers: { 'content-type': 'font/woff2', 'cache-control': 'public, max-age=86400' },
      body: await readFile(`node_modules/@fontsource/inter/files/${file}`),
    }
  },
})
