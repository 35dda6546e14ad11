/*
 * Tells how many sections of each consultation a person has finished, and lets the control route
 * set those counts. Both routes share the counts behind finishedSectionsOf. The GET finds the
 * person by token, compares the account number with the path and adds percentages; the PATCH finds
 * them by username and answers with the bare counts.
 */
import { Refusal, type Service } from '../router.ts'
import { settings } from '../settings.ts'
import {
  type Consultation,
  consultations,
  finishedSectionsOf,
  finishSections,
} from '../world/profileProgress.ts'
import { expectOwn } from './access.ts'
import { eidOfHeader, expectEid } from './eid.ts'
import { expectHeaders, expectPerson } from './expect.ts'

const names = Object.keys(consultations) as Consultation[]

/** How far a person has come in the consultations. */
export const consultationProfileService: Service = ({ world }) => ({
  'GET /cloud/zephlinme/v1/profile/:accountNumber'(call) {
    expectHeaders(call, { client_id: settings.customerClientId })
    const person = expectEid(world, eidOfHeader(call))
    expectOwn(person.accountNumber, call.params.accountNumber)
    const finished = finishedSectionsOf(world, person)
    const progress = names.map(name => {
      const numberOfSections = consultations[name]
      const completedSections = finished[name]
      // Rounded to whole percent: 1 of 3 sections gives 33, 2 of 3 give 67.
      const percentageProgress = Math.round((completedSections / numberOfSections) * 100)
      return [name, { percentageProgress, completedSections, numberOfSections }]
    })
    return { json: { profilePercentageProgress: Object.fromEntries(progress) } }
  },

  async 'PATCH /control/consultations/:username'(call) {
    const person = expectPerson(world, { username: call.params.username })
    const changes = Object.entries(await call.json())
    // All entries are checked before the second loop stores any, so one wrong entry leaves every
    // count as it was.
    for (const [name, count] of changes) {
      // An unknown name gets a total of -1, which no count from 0 upwards can meet, so the check
      // below refuses it too.
      const total = names.includes(name as Consultation) ? consultations[name as Consultation] : -1
      if (!Number.isInteger(count) || Number(count) < 0 || Number(count) > total)
        throw new Refusal(400, { error: `"${name}" is no consultation with ${count} sections` })
    }
    for (const [name, count] of changes)
      finishSections(world, person, name as Consultation, Number(count))
    return { json: finishedSectionsOf(world, person) }
  },
})
