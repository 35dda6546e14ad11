import {
  getHostedOktaSignInActive,
  state as globalVariables,
} from '@qv/services/globalVariables/globalStore'
import { inTime } from '@qv/services/inTime'
import { Logger } from '@qv/services/logging/Logger'
import { type IAuthStore, useAuthStore } from '@qv/services/signIn/authStore'
import { currentSession } from '@qv/services/signIn/session'
import { usePersonKey } from '@qv/services/signIn/usePersonKey'
import { useReturns } from '@qv/services/useReturns'
import { NavigationContainerRefContext } from '@react-navigation/native'
import { type ContextType, useContext, useEffect, useReducer, useState } from 'react'
import { subscribe } from 'valtio/vanilla'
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

type Container = ContextType<typeof NavigationContainerRefContext>

/** The pages on which a visitor gets an account, or into theirs */
const waysIn: unknown[] = ['PreSignIn', 'SignUp']

/** A push may have opened something above the way in, which is left for the tabs alone. */
function isOnWayIn(container: Container) {
  const { routes = [] } = container?.getRootState() ?? {}
  const last = routes.findLast(({ name }) => name === 'TabNavEntry' || waysIn.includes(name))
  return getHostedOktaSignInActive() || waysIn.includes(last?.name)
}

/**
 * Where a visitor was not asked whether to leave, as when the app begins anew, their answers go all the
 * same: whoever signs in next would get them. Only who is on the way to an account takes them along, and
 * gives them up with it.
 */
function endVisit(id: OpenQuestionnaireId, container: Container) {
  if (isSomebody(useAuthStore.getState())) return
  const ends: ((() => void) | undefined)[] = []
  function look() {
    if (!isSomebody(useAuthStore.getState()) && isOnWayIn(container)) return
    for (const end of ends.splice(0)) end?.()
    sync(id).catch(() => {})
  }
  ends.push(
    useAuthStore.subscribe(look),
    subscribe(globalVariables, look),
    container?.addListener('state', look),
  )
  look()
}

/**
 * Keeps the answers those of whoever is here: at each opening, at each return to the app, and when a
 * person comes or goes.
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
  // Nobody waits for it, and the log tells of a failure.
  useReturns(() =>
    consultationActions(id)
      .readAgain()
      .catch(() => {}),
  )
  const container = useContext(NavigationContainerRefContext)
  useEffect(() => () => endVisit(id, container), [id, container])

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
