import { readFile, stat } from 'node:fs/promises'
import path from 'node:path'
import { promisify } from 'node:util'
import { brotliCompress, constants, gzip } from 'node:zlib'
import { type Answer, type Call, decode } from '../router.ts'

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.otf': 'font/otf',
  '.woff2': 'font/woff2',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.wav': 'audio/wav',
  '.mp3': 'audio/mpeg',
}
const compressed = /\.(html|js|css|json|map|svg|ttf|otf|ico|wav)$/
/** A file whose name holds a hash of its content never changes. */
const hashed = /[.-][0-9a-f]{16,}\./

type Encoding = 'br' | 'gzip' | 'identity'

const encoders: Record<Encoding, (data: Buffer) => Promise<Buffer>> = {
  // The best quality takes seconds for a whole app and saves a tenth.
  br: data => promisify(brotliCompress)(data, { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } }),
  gzip: data => promisify(gzip)(data),
  identity: async data => data,
}

/** Shared by all sandboxes of the process, so that a file is compressed once for many tests. */
const kept = new Map<string, { version: string; data: Promise<Buffer> }>()

function load(file: string, version: string, encoding: Encoding): Promise<Buffer> {
  const key = `${encoding} ${file}`
  const known = kept.get(key)
  if (known?.version === version) return known.data
  const data = readFile(file).then(encoders[encoding])
  kept.set(key, { version, data })
  return data
}

const services =
  /^\/(cloud|site|shop|korea|commerce|PaymentPaypal|api|cms|pictures|identity|control|card-vendor|map-pins|mexican-postal-codes)\//

/** Whether a browser asks for a page or file of the app, rather than the app for an answer. */
export const isForApp = ({ method, path: address, headers }: Call) =>
  (method === 'GET' || method === 'HEAD') &&
  !services.test(address) &&
  (path.extname(address) !== '' || Boolean(headers.accept?.includes('text/html')))

/**
 * The browser build of the app in `folder`. An address that is no file belongs to the app's own
 * navigation and gives the page; anything else that is not there gives nothing.
 */
export async function appFile(folder = 'build/web', call: Call): Promise<Answer | undefined> {
  if (!isForApp(call)) return undefined
  if (call.path === '/phone') return { html: phonePage }
  const isPage = path.extname(call.path) === ''
  const root = path.resolve(folder)
  const file = path.join(root, isPage ? 'index.html' : decode(call.path))
  if (!file.startsWith(root + path.sep)) return undefined
  const found = await stat(file).catch(() => undefined)
  if (!found?.isFile()) return isPage ? { status: 404, html: noBuildPage(folder) } : undefined

  const accepted = call.headers['accept-encoding'] ?? ''
  const encoding = !compressed.test(file)
    ? 'identity'
    : ((['br', 'gzip'] as const).find(name => accepted.includes(name)) ?? 'identity')
  const version = `${found.mtimeMs.toString(36)}-${found.size.toString(36)}`
  const headers: Record<string, string> = {
    'cache-control': hashed.test(file) ? 'public, max-age=31536000, immutable' : 'no-cache',
    etag: `"${version}-${encoding}"`,
    vary: 'accept-encoding',
  }
  if (call.headers['if-none-match'] === headers.etag) return { status: 304, headers }
  headers['content-type'] = types[path.extname(file)] ?? 'application/octet-stream'
  if (encoding !== 'identity') headers['content-encoding'] = encoding
  return { headers, body: await load(file, version, encoding) }
}

const noBuildPage = (
  folder: string,
) => `<!doctype html><meta charset="utf-8"><title>No build</title>
<p>There is no browser build of the app in <code>${folder}</code>. <code>npm start</code> makes one;
so does <code>npm run build</code>.</p>`

const phonePage = `<!doctype html>
<html lang="en"><head><meta charset="utf-8"><title>Pelto on a phone</title>
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>
  body { margin: 0; min-height: 100vh; display: grid; place-items: center; background: #e9e5e0 }
  iframe { width: 390px; height: min(844px, calc(100vh - 90px)); border: 10px solid #22272c;
    border-block-width: 30px; border-radius: 40px; background: #fff; box-shadow: 0 18px 50px #0003 }
</style></head>
<body><iframe src="/" title="Pelto" allow="camera; microphone; clipboard-write"></iframe>
<script>
  // So that "bench" works in the console of this page too.
  Object.defineProperty(window, 'bench', { get: () => frames[0].bench })
</script></body></html>`
