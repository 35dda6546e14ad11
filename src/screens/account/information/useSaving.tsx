import { lastingPanels } from '@qv/mobile-ui/alerts/lastingPanels'
import { useIsScreenInView } from '@qv/mobile-ui/navigation'
import { createTurns } from '@qv/services/createTurns'
import { hadNoAnswer } from '@qv/services/http/ServiceError'
import { takeInHand } from '@qv/services/inHand'
import { keepUnsent } from '@qv/services/signIn/brokenSession'
import { currentSession, forgetWithPerson } from '@qv/services/signIn/session'
import { useLayoutEffect, useRef } from 'react'
import { isSamePerson } from './isSamePerson'
import { NotSavedAlert } from './NotSavedAlert'
import { type SectionName, texts } from './texts'

type Saving = {
  send: () => Promise<void>
  /** Asks the service, where its answer was lost; missing for what it does not tell. */
  isSaved?: () => Promise<boolean>
  /** The log's part of a failure */
  log: (error: unknown) => void
  retry: () => void
}

/** How the savings of one section follow each other, whichever page they were begun on */
type Line = {
  inTurn: ReturnType<typeof createTurns>
  last?: Saving
  /** The service may hold something else than it did before, and refuse a new try for that. */
  isDoubtful?: boolean
  /** Takes the last message away, on whichever page it stands. */
  takeBack: () => void
  /** Shows a message that nobody has closed, to who has signed in again. */
  showAgain?: () => void
}

const lines = new Map<string, Line>()
// Who signs in again may save something else before the last answer, and has not read every message.
keepUnsent(() => {
  const held = [...lines]
  if (held.length === 0) return undefined
  return () => {
    for (const [name, line] of held) {
      lines.set(name, line)
      line.showAgain?.()
    }
  }
})
forgetWithPerson(() => lines.clear())

function lineOf(name: string) {
  const line = lines.get(name) ?? { inTurn: createTurns(), takeBack() {} }
  lines.set(name, line)
  return line
}

type Result = 'saved' | 'not saved' | 'not known'

const messageOf = (section: SectionName, result: Result) =>
  result === 'not saved'
    ? texts[section === 'password' ? 'passwordNotSaved' : 'accountChangeNotSaved']
    : texts[section === 'password' ? 'passwordNotKnown' : 'accountChangeNotKnown']

async function attempt({ send, isSaved, log }: Saving): Promise<Result> {
  try {
    await send()
    return 'saved'
  } catch (failure) {
    log(failure)
    if (!hadNoAnswer(failure)) return 'not saved'
  }
  try {
    if (isSaved) return (await isSaved()) ? 'saved' : 'not saved'
  } catch {
    // The same network or service has failed again, which is logged already.
  }
  return 'not known'
}

/**
 * Saves a section of the account, and gives back whether it is saved. A failure is told under the
 * section, or over the app to whoever has gone on. Of several savings the last one is told of, or the
 * last of each choice, where a section has several.
 */
export function useSaving(
  section: SectionName,
  setError: (message?: string) => void,
  choice: string = section,
) {
  const isInView = useIsScreenInView()
  const isSeen = useRef(false)
  useLayoutEffect(() => {
    isSeen.current = isInView
    return () => {
      isSeen.current = false
    }
  }, [isInView])

  return async function save(saving: Saving): Promise<boolean> {
    const { isCurrent } = currentSession()
    const isHere = isSamePerson()
    const line = lineOf(choice)
    line.last = saving
    line.takeBack()
    // A page that is drawn anew meanwhile would not hear how it ends.
    const letGo = takeInHand()
    const outcome = await line.inTurn(() => attempt(saving))
    letGo()
    line.isDoubtful = outcome === 'not known' || (outcome === 'not saved' && line.isDoubtful)
    if (outcome === 'saved') return true
    const mayResend = isCurrent()
    // Who has signed out and in again may have begun another line.
    const isLast = line.last === saving && (lines.get(choice) ?? line) === line
    if (!isLast || !isHere()) return false
    // What else the service tells has been asked for by then.
    const result = section === 'password' && line.isDoubtful ? 'not known' : outcome
    const message = messageOf(section, result)
    setError(result === 'not saved' ? texts.accountNotSaved : message)
    let closeAlert = () => {}
    function show(mayRetry: boolean) {
      const close = () => {
        line.showAgain = undefined
      }
      closeAlert = lastingPanels().show(answer => (
        <NotSavedAlert
          section={section}
          message={message}
          onClose={answer(close)}
          // A password is mostly refused for what was typed.
          onRetry={mayRetry && section !== 'password' ? answer(saving.retry) : undefined}
        />
      ))
      line.showAgain = () => show(false)
    }
    if (!isSeen.current) show(mayResend)
    line.takeBack = () => {
      setError()
      closeAlert()
      line.showAgain = undefined
    }
    return false
  }
}
