import type { Answer } from './router.ts'

/** Players on iPhones ask for a file piece by piece, and play none that comes only as a whole. */
export function filePart(file: Buffer, type: string, range = ''): Answer {
  const headers = { 'content-type': type, 'accept-ranges': 'bytes' }
  const [, first, last] = /^bytes=(\d*)-(\d*)$/.exec(range) ?? []
  if (!first && !last) return { headers, body: file }
  const start = first ? Number(first) : Math.max(0, file.length - Number(last))
  const end = first && last ? Math.min(Number(last), file.length - 1) : file.length - 1
  if (start > end)
    return { status: 416, headers: { ...headers, 'content-range': `bytes */${file.length}` } }
  return {
    status: 206,
    headers: { ...headers, 'content-range': `bytes ${start}-${end}/${file.length}` },
    body: file.subarray(start, end + 1),
  }
}
