import { Refusal, type Service } from '../router.ts'
import { messagePage } from './page.ts'

const stores: Record<string, string> = { ios: 'App Store', android: 'Play Store' }

/** Pages that the app opens in the browser. */
export const webSiteService: Service = () => ({
  'GET /site/terms': () => ({
    html: messagePage(
      'Terms of use',
      'Your account lives in the sandbox on this computer. It is gone when the sandbox ends, and nothing that you enter leaves the computer.',
    ),
  }),

  'GET /site/app/:platform'({ params }) {
    const store = stores[params.platform ?? '']
    if (!store) throw new Refusal(404, { error: `No store for "${params.platform}"` })
    const message = `On a phone, the ${store} opens here with the newest version of the app.`
    return { html: messagePage('Pelto', message) }
  },
})
