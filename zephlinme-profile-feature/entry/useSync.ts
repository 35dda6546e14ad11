import { inTime } from '@qv/services/inTime'
import { Logger } from '@qv/services/logging/Logger'
import { type IAuthStore, useAuthStore } from '@qv/services/signIn/authStore'
import { useEffect, useReducer, useState } from 'react'
import { consultationActions } from '../store/consultationActions'
import type { OpenQuestionnaireId } from './ConsultationSection'

const visitor = ''
/** Somebody has signed in, and it is not known yet who. */
const newcomer = 'newcomer'

const whoIsHere = ({ isAuthenticated, user }: IAuthStore) =>
  user?.user_profile?.sapId ?? (isAuthenticated ? newcomer : visitor)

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

/** Finds out who it is, upon which the answers are asked for anew. */
async function findNewcomer() {
  try {
    const user = await useAuthStore.getState().getUser()
    if (!user?.user_profile?.sapId) throw new Error('The person has no account number')
  } catch (error) {
    Logger.error('skinV3::Nobody knows who has signed in', 'SkinConsultationNavigator', error)
    throw error
  }
}

/**
 * Keeps the answers those of whoever is here: at each opening, and when a person comes or goes.
 * `departures` counts those who have left, since their pages go with them.
 */
export function useSync(id: OpenQuestionnaireId) {
  const person = useAuthStore(whoIsHere)
  const [attempt, retry] = useReducer((count: number) => count + 1, 0)
  const run = `${person} ${attempt}`
  const [ended, setEnded] = useState<{ run: string; hasFailed: boolean }>()

  useEffect(() => {
    let isLatest = true
    async function sync() {
      if (person === newcomer) return findNewcomer()
      if (person !== visitor) await waitForAccount()
      if (isLatest) await consultationActions(id).syncStore(person)
    }
    const end = (hasFailed: boolean) => isLatest && setEnded({ run, hasFailed })
    sync().then(
      () => end(false),
      () => end(true),
    )
    return () => {
      isLatest = false
    }
  }, [id, person, run])

  const [last, setLast] = useState({ person, departures: 0 })
  if (last.person !== person) {
    const hasLeft = last.person !== visitor && last.person !== newcomer
    setLast({ person, departures: last.departures + (hasLeft ? 1 : 0) })
  }

  const hasEnded = ended?.run === run
  return {
    // A visitor begins anew at once.
    isSyncing: person !== visitor && !hasEnded,
    hasFailed: hasEnded && ended.hasFailed,
    departures: last.departures,
    retry,
  }
}
