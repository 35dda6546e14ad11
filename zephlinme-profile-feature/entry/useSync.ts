import { inTime } from '@qv/services/inTime'
import { Logger } from '@qv/services/logging/Logger'
import { type IAuthStore, useAuthStore } from '@qv/services/signIn/authStore'
import { useEffect, useReducer, useRef, useState } from 'react'
import { consultationActions } from '../store/consultationActions'
import type { OpenQuestionnaireId } from './ConsultationSection'

const visitor = ''
/** Somebody has signed in, and the record about them is still to come. */
const newcomer = 'newcomer'

const whoIsHere = ({ isAuthenticated, user }: IAuthStore) =>
  user?.user_profile?.sapId ?? (isAuthenticated ? newcomer : visitor)

const isComplete = ({ user }: IAuthStore) => Boolean(user?.qjData)

/** Waits for the details of the person's account, but not for ever: the answers come without them. */
async function waitForAccount() {
  let end = () => {}
  const complete = new Promise<void>(resolve => {
    const look = (state: IAuthStore) => isComplete(state) && resolve()
    end = useAuthStore.subscribe(look)
    look(useAuthStore.getState())
  })
  await inTime(complete).catch(() => {})
  end()
}

/**
 * Keeps the answers those of whoever is here: at each opening, and when a person comes or goes.
 * `visits` counts the people who have left, whose pages go with them.
 */
export function useSync(id: OpenQuestionnaireId) {
  const person = useAuthStore(whoIsHere)
  const [attempt, retry] = useReducer((count: number) => count + 1, 0)
  const [ended, setEnded] = useState<{ run: string; hasFailed: boolean }>()
  const run = `${person} ${attempt}`
  const isOpening = useRef(true)

  useEffect(() => {
    let isLatest = true
    // Who leaves takes their answers along. Those of a visitor stay when a sign-in has come to nothing.
    const wasOpening = isOpening.current
    isOpening.current = false
    const { syncStore } = consultationActions(id)
    async function sync() {
      if (person === visitor) return wasOpening ? syncStore() : undefined
      await waitForAccount()
      if (!isLatest) return
      if (person !== newcomer) return syncStore(person)
      // Once it has come, the next run is about that person.
      const user = await useAuthStore.getState().getUser()
      if (!user?.user_profile?.sapId) throw new Error('The person has no account number')
    }
    const end = (hasFailed: boolean) => isLatest && setEnded({ run, hasFailed })
    sync().then(
      () => end(false),
      error => {
        if (isLatest)
          Logger.error('skinV3::The answers are not those of the person', 'useSync', error)
        end(true)
      },
    )
    return () => {
      isLatest = false
    }
  }, [id, person, run])

  const [visit, setVisit] = useState({ person, number: 0 })
  if (visit.person !== person) {
    const hasLeft = visit.person !== visitor && visit.person !== newcomer
    setVisit({ person, number: visit.number + (hasLeft ? 1 : 0) })
  }

  const isEnded = ended?.run === run
  return {
    // A visitor's is done at once.
    isSyncing: person !== visitor && !isEnded,
    hasFailed: isEnded && ended.hasFailed,
    visit: visit.number,
    retry,
  }
}
