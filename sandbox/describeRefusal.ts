import type { Answer, Call } from './router.ts'
import { pathWithoutSecrets } from './world/requests.ts'

type Body = { errors?: unknown } | null | undefined

/** What GraphQL finds wrong with a query, which it may say under any status */
function mistakesIn(json: unknown): string {
  const errors = (json as Body)?.errors
  if (!Array.isArray(errors)) return ''
  return errors.map(error => error?.message ?? JSON.stringify(error)).join('; ')
}

/**
 * One line about a call that was not answered as it asked, such as
 * `POST /cms/stacks/pelto 200: Cannot query field "price" on "AllProduct"`.
 */
export function describeRefusal(
  { method, path, response: { statusCode } }: Call,
  answer: Answer | 'sent',
): string | undefined {
  const { json, html } = answer === 'sent' ? ({} as Answer) : answer
  const mistakes = mistakesIn(json)
  if (statusCode < 400 && !mistakes) return undefined
  const reason = mistakes || (json ? JSON.stringify(json) : html)
  return `${method} ${pathWithoutSecrets(path)} ${statusCode}${reason ? `: ${reason}` : ''}`
}
