import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { setTimeout as wait } from 'node:timers/promises'
import { parseArgs } from 'node:util'
import { makeCall } from './call.ts'
import { cmsDeliveryService } from './cms/delivery.ts'
import { cmsService } from './cms/index.ts'
import { describeRefusal } from './describeRefusal.ts'
import { pictureService } from './pictures/index.ts'
import { type Answer, type Call, Refusal, Router, type Service } from './router.ts'
import { accountGatewayService } from './services/accountGateway.ts'
import { appFile, isForApp } from './services/app.ts'
import { cartControlService } from './services/cartControl.ts'
import { cartPageService } from './services/cartPages.ts'
import { cardTokenizerService } from './services/checkout/cardTokenizer.ts'
import { checkoutControlService } from './services/checkout/checkoutControl.ts'
import { extendedAccountService } from './services/checkout/extendedAccount.ts'
import { orderService } from './services/checkout/orders.ts'
import { paymentPageService } from './services/checkout/paymentPage.ts'
import { paymentProfileService } from './services/checkout/paymentProfiles.ts'
import { postalAddressService } from './services/checkout/postalAddresses.ts'
import { shippingProfileService } from './services/checkout/shippingProfiles.ts'
import { subscriptionService } from './services/checkout/subscriptions.ts'
import { waitingRoomService } from './services/checkout/waitingRoom.ts'
import { cloudCartService } from './services/cloudCarts.ts'
import { commerceAccountService } from './services/commerceAccounts.ts'
import { configurationService } from './services/configuration.ts'
import { connectedDevicesService } from './services/connectedDevices.ts'
import { consultationProfileService } from './services/consultationProfile.ts'
import { controlService } from './services/control.ts'
import { customerAccountService } from './services/customerAccounts.ts'
import { customerService } from './services/customers.ts'
import { deviceLogService } from './services/deviceLogs.ts'
import { eidService } from './services/eid.ts'
import { identityService } from './services/identity.ts'
import { koreanCartService } from './services/koreanCart.ts'
import { orderingService } from './services/ordering.ts'
import { platformCartService } from './services/platformCart.ts'
import { privacyCentreService } from './services/privacyCentre.ts'
import { privacyPreferenceService } from './services/privacyPreferences.ts'
import { productService } from './services/products.ts'
import { promotionService } from './services/promotions.ts'
import { salesEventService } from './services/salesEvents.ts'
import { searchService } from './services/search.ts'
import { shopControlService } from './services/shopControl.ts'
import { signUpService } from './services/signUp.ts'
import { skinProfileService } from './services/skinProfile.ts'
import { skinRecommendationService } from './services/skinRecommendations.ts'
import { toggleService } from './services/toggles.ts'
import { webSiteService } from './services/webSite.ts'
import { wellnessProfileService } from './services/wellnessProfile.ts'
import { soundService } from './sounds/index.ts'
import { videoService } from './videos/index.ts'
import { type Fault, takeFault } from './world/faults.ts'
import {
  type LoggedRequest,
  logRequest,
  pathWithoutSecrets,
  withoutSecrets,
} from './world/requests.ts'
import { World } from './world/world.ts'

const services: Service[] = [
  configurationService,
  toggleService,
  cmsService,
  cmsDeliveryService,
  pictureService,
  soundService,
  videoService,
  identityService,
  eidService,
  accountGatewayService,
  customerService,
  customerAccountService,
  commerceAccountService,
  privacyCentreService,
  privacyPreferenceService,
  consultationProfileService,
  skinProfileService,
  skinRecommendationService,
  wellnessProfileService,
  connectedDevicesService,
  deviceLogService,
  productService,
  searchService,
  salesEventService,
  promotionService,
  cloudCartService,
  platformCartService,
  koreanCartService,
  cartPageService,
  orderingService,
  shippingProfileService,
  paymentProfileService,
  postalAddressService,
  orderService,
  subscriptionService,
  paymentPageService,
  waitingRoomService,
  cardTokenizerService,
  extendedAccountService,
  signUpService,
  webSiteService,
  controlService,
  shopControlService,
  cartControlService,
  checkoutControlService,
]

export type RunningSandbox = { origin: string; close(): Promise<void> }

/** Starts every service on one port (0 picks a free one), with a world of its own. */
export async function startSandbox(options: {
  port: number
  /** Folder of the app's browser build. */
  app?: string
  /** Hears in one line of each call that is not answered as it asked, and why. */
  onRefusal?: (refusal: string) => void
}): Promise<RunningSandbox> {
  const router = new Router()
  const world = new World()
  const server = createServer((request, response) => {
    ready
      .then(() => answer({ router, world, ...options }, request, response))
      .catch(error => {
        // Else the caller has only gone away in the middle of its request.
        if (error.code !== 'ECONNRESET') console.error(`${request.method} ${request.url}`, error)
        response.destroy()
      })
  })
  // A busy caller could send its next request just as an idle connection ends.
  server.keepAliveTimeout = 0
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject)
    server.listen(options.port, resolve)
  })
  const origin = `http://localhost:${(server.address() as AddressInfo).port}`
  const ready = Promise.all(services.map(service => service({ origin, world }))).then(routes => {
    for (const each of routes) router.add(each)
  })
  await ready
  return {
    origin,
    close: () =>
      new Promise(resolve => {
        server.close(() => resolve())
        server.closeAllConnections()
      }),
  }
}

type Running = {
  router: Router
  world: World
  app?: string
  onRefusal?: (refusal: string) => void
}

async function answer(running: Running, request: IncomingMessage, response: ServerResponse) {
  allowOtherPorts(request, response)
  if (request.method === 'OPTIONS') return send(response, { status: 204 })
  const address = `http://${request.headers.host ?? 'localhost'}${request.url}`
  if (!URL.canParse(address)) return send(response, { status: 400 })
  const call = makeCall(request, response, new URL(address))
  let given: Answer | 'sent' = 'sent'
  const reply = (result: Answer | 'sent') => {
    given = result
    send(response, result)
  }
  response.once('finish', () => {
    const refusal = describeRefusal(call, given)
    if (refusal) running.onRefusal?.(refusal)
  })

  if (call.path.startsWith('/control/')) return reply(await handle(running, call))
  const fault = await takeFault(running.world, call)
  const entry = logEntry(running, call)
  const done = fault?.after ? await handle(running, call) : undefined
  if (fault?.later) {
    // The connection is gone by then, and its body with it.
    await call.text()
    setTimeout(() => void handle(running, call), fault.later).unref()
  }
  if (fault?.delay) await wait(fault.delay)
  if (fault?.drop) return request.socket.destroy()
  const broken = fault && (fault.status !== undefined || fault.body !== undefined)
  const result = broken ? faultAnswer(fault) : (done ?? (await handle(running, call)))
  if (result === 'sent') return
  entry.body = withoutSecrets(readable(await call.text()))
  entry.errors = (result.json as { errors?: unknown } | undefined)?.errors
  reply(result)
}

async function handle({ router, app }: Running, call: Call): Promise<Answer | 'sent'> {
  try {
    const found = router.find(call.method, call.path)
    if (found && 'handler' in found) return await found.handler({ ...call, params: found.params })
    if (found) throw new Refusal(405, { error: `${call.method} is not allowed here` })
    const file = await appFile(app, call)
    if (!file) throw new Refusal(404, { error: `Nothing at ${call.path}` })
    return file
  } catch (error) {
    if (error instanceof Refusal) return refused(error)
    console.error(`${call.method} ${call.path} failed`, error)
    return { status: 500, json: { error: 'The sandbox itself failed; its output says why' } }
  }
}

const refused = ({ status, body }: Refusal): Answer =>
  typeof body === 'string' ? { status, html: body } : { status, json: body }

const faultAnswer = ({ status, body }: Fault): Answer => ({
  status,
  json: body === undefined ? { error: 'Broken through /control/faults' } : body,
})

/** Files of the app itself would only hide what the services were asked. */
function logEntry({ router, world }: Running, call: Call): LoggedRequest {
  const entry: LoggedRequest = {
    method: call.method,
    path: pathWithoutSecrets(call.path),
    query: withoutSecrets(Object.fromEntries(call.query)) as Record<string, string>,
    headers: withoutSecrets(call.headers) as Record<string, unknown>,
    status: 0,
    at: new Date().toISOString(),
  }
  call.response.once('finish', () => {
    entry.status = call.response.statusCode
  })
  if (router.find(call.method, call.path) || !isForApp(call)) logRequest(world, entry)
  return entry
}

function readable(body: string): unknown {
  if (body === '') return undefined
  try {
    return JSON.parse(body)
  } catch {
    return Object.fromEntries(new URLSearchParams(body))
  }
}

/** The app may be served from another port of this machine, as it is while it reloads itself. */
function allowOtherPorts(request: IncomingMessage, response: ServerResponse) {
  const { origin, host } = request.headers
  if (!origin || !URL.canParse(origin)) return
  const name = new URL(origin).hostname
  if (name !== 'localhost' && name !== host?.replace(/:\d+$/, '')) return
  response.setHeader('access-control-allow-origin', origin)
  response.setHeader('access-control-allow-methods', 'GET, POST, PUT, PATCH, DELETE')
  response.setHeader(
    'access-control-allow-headers',
    request.headers['access-control-request-headers'] ?? '*',
  )
  response.setHeader('access-control-expose-headers', '*')
  response.setHeader('access-control-max-age', '600')
  response.setHeader('vary', 'origin')
}

function send(response: ServerResponse, answer: Answer | 'sent') {
  if (answer === 'sent') return
  const { status = 200, headers = {}, json, html, body } = answer
  response.statusCode = status
  if (json !== undefined) response.setHeader('content-type', 'application/json; charset=utf-8')
  if (html !== undefined) response.setHeader('content-type', 'text/html; charset=utf-8')
  for (const [name, value] of Object.entries(headers)) response.setHeader(name, value)
  response.end(json !== undefined ? JSON.stringify(json) : (html ?? body))
}

async function main() {
  const { values } = parseArgs({
    options: {
      port: { type: 'string', default: '4100' },
      app: { type: 'string', default: 'build/web' },
    },
  })
  const { origin, close } = await startSandbox({ port: Number(values.port), app: values.app })
  console.log(`Sandbox: ${origin}`)
  for (const signal of ['SIGTERM', 'SIGINT'] as const)
    process.once(signal, () => close().then(() => process.exit(0)))
}

// Not `import.meta.main`: the journeys load this file as a CommonJS module.
if (/[\\/]sandbox[\\/]server\.ts$/.test(process.argv[1] ?? '')) void main()
