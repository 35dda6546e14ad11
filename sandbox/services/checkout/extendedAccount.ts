/*
 * Answers with the name, contacts and home address of an account, in the nested form of the
 * account service, to the person whose eid is in the query.
 */
import type { Service } from '../../router.ts'
import { homeAddress } from '../../world/homeAddress.ts'
import { expectOwn } from '../access.ts'
import { expectEid } from '../eid.ts'
import { expectHeaders } from '../expect.ts'
import { client } from './buyer.ts'

/** An account as somebody sees it who has just become a member */
export const extendedAccountService: Service = ({ world }) => ({
  'GET /cloud/account/v1/extended/:id'(call) {
    expectHeaders(call, client)
    const person = expectEid(world, call.query.get('eid'))
    // Has to come before anything is read out: an eid that belongs to one account gets a 403 for
    // another.
    expectOwn(person.accountNumber, call.params.id)
    const { firstName, lastName, phone, email, country } = person
    // There may be no home address; the fields are then null but still present, whereas a missing
    // phone leaves its contact out entirely.
    const home = homeAddress(person)
    const contact = (Type: string, value: string) => ({ Country: country, Value: { Type, value } })
    return {
      json: {
        BeReadResponse: {
          ID: person.accountNumber,
          Name: [{ Given: firstName, Family: lastName }],
          Contact: [...(phone ? [contact('MOBILEPHONE', phone)] : []), contact('EMAIL', email)],
          Address: {
            Street1: home?.line1 ?? null,
            Street2: home?.line2 ?? null,
            District: null,
            Region: home?.region ?? null,
            PostalCode: home?.postalCode ?? null,
            City: home?.city ?? null,
          },
        },
      },
    }
  },
})
