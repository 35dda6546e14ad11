import { getHostedOktaSignInActive } from '@qv/services/globalVariables/globalStore'
import { inTime } from '@qv/services/inTime'
import { Logger } from '@qv/services/logging/Logger'
import { type IAuthStore, useAuthStore } from '@qv/services/signIn/authStore'
import { currentSession } from '@qv/services/signIn/session'
import { usePersonKey } from '@qv/services/signIn/usePersonKey'
import { useEffect, useReducer, useState } from 'react'
import { consultationActions } from '../store/consultationActions'
import type { OpenQuestionnaireId } from './ConsultationSection'

const isSomebody = ({ isAuthenticated, user }: IAuthStore) => isAuthenticated || Boolean(user)

/** The account number of whoever is here */
async function findPerson(): Promise<string> {
  const { user, getUser } = useAuthStore.getState()
  const known = user?.user_profile?.sapId
  if (known) return known
  try {
    const found = (await getUser())?.user_profile?.sapId
    if (found) return found
    throw new Error('The person has no account number')
  } catch (error) {
    Logger.error('skinV3::Nobody knows who has signed in', 'SkinConsultationNavigator', error)
    throw error
  }
}

/** Waits for the details of the person's account, but not for ever: answers can do without them. */
async function waitForAccount() {
  const { subscribe, getState } = useAuthStore
  let end = () => {}
  const complete = new Promise<void>(resolve => {
    const look = ({ user }: IAuthStore) => user?.qjData && resolve()
    end = subscribe(look)
    look(getState())
  })
  await inTime(complete).catch(() => {})
  end()
}

/** It goes on without the page: who signs in on the way out wants their answers kept. */
async function sync(id: OpenQuestionnaireId) {
  const { syncStore } = consultationActions(id)
  // A visitor begins anew at once.
  if (!isSomebody(useAuthStore.getState())) return syncStore()
  const { isCurrent } = currentSession()
  const sapId = await findPerson()
  await waitForAccount()
  if (isCurrent()) await syncStore(sapId)
}

/**
 * Where a visitor was not asked whether to leave, as when the app begins anew, their answers go all the
 * same: whoever signs in next would get them. Only who is on the way to an account takes them along.
 */
function endVisit(id: OpenQuestionnaireId) {
  const { getState, subscribe } = useAuthStore
  if (isSomebody(getState())) return
  if (!getHostedOktaSignInActive()) return void consultationActions(id).syncStore()
  const end = subscribe(state => {
    if (!isSomebody(state)) return
    end()
    sync(id).catch(() => {})
  })
}

/**
 * Keeps the answers those of whoever is here: at each opening, and when a person comes or goes.
 * `departures` counts those who have left, since their pages go with them; `retry` is there when it
 * has failed.
 */
export function useSync(id: OpenQuestionnaireId) {
  const person = usePersonKey()
  const [attempt, retry] = useReducer((count: number) => count + 1, 0)
  const run = `${person} ${attempt}`
  const [ended, setEnded] = useState<{ run: string; hasFailed: boolean }>()

  useEffect(() => {
    let isLatest = true
    const end = (hasFailed: boolean) => isLatest && setEnded({ run, hasFailed })
    sync(id).then(
      () => end(false),
      () => end(true),
    )
    return () => {
      isLatest = false
    }
  }, [id, run])
  useEffect(() => () => endVisit(id), [id])

  const isHere = useAuthStore(isSomebody)
  const [last, setLast] = useState({ person, isHere, departures: 0 })
  if (last.person !== person)
    setLast({ person, isHere, departures: last.departures + (last.isHere ? 1 : 0) })

  const hasEnded = ended?.run === run
  return {
    isSyncing: isHere && !hasEnded,
    departures: last.departures,
    retry: hasEnded && ended.hasFailed ? retry : undefined,
  }
}
