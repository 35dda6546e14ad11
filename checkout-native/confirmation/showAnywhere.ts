import { type Answer, createQuestion } from '@qv/mobile-ui/overlay/showOverlay'
import { onTabsShown } from '@qv/services/navigation/firstPage'
import { forgetWithPerson } from '@qv/services/signIn/session'
import type { ReactNode } from 'react'

/**
 * What lies over the app until its person closes it. It goes with them: the next one would read the
 * number of an order that is not theirs.
 */
const unread = new Map<object | string, ReturnType<typeof createQuestion>>()
forgetWithPerson(() => {
  for (const { close } of unread.values()) close()
})
// What takes the place of the whole app has taken it away, perhaps before anybody has read it.
onTabsShown(() => {
  for (const { show } of unread.values()) show()
})

export const findUnread = () => [...unread.keys()]

/**
 * Puts something about an order over whatever page is in view. The same is there once; where a change of
 * country or the like has taken it away unread, it comes again.
 */
export function showAnywhere(about: object | string, draw: (answer: Answer) => ReactNode) {
  const question =
    unread.get(about) ??
    createQuestion(draw, { isLasting: true, closed: () => void unread.delete(about) })
  unread.set(about, question)
  question.show()
}
