/*
 * Asks the account service for the name, username and address of whoever is signed in, and
 * flattens its nested answer into one record. The hook sends the request once the account number,
 * the service's address and the market are all there, and again when one of them changes.
 * getDetails waits for signedIn before it calls the service, and readDetails shapes what comes
 * back. Until the first answer, or if it fails, the caller has at most an id.
 */
import { callService } from '@qv/services/http/callService'
import { describeError } from '@qv/services/logging/describeError'
import { AuthError } from '@qv/services/signIn/authErrors'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { signedIn } from '@qv/services/signIn/signedIn'
import { useEffect, useState } from 'react'
import { headersOf } from '../services/client/callForPerson'
import { useClientMarket } from '../services/client/clientMarket'
import { pathSegment } from '../services/client/pathSegment'
import { useConfigStore } from '../services/configuration/configStore'
import type { Market } from '../services/configuration/market'

type AddressField = 'street1' | 'street2' | 'district' | 'region' | 'postalCode' | 'city'

/** What somebody has told who becomes a member; empty until it has come */
export type SignupDetailsData = {
  [Name in 'id' | 'username' | 'givenName' | 'familyName' | AddressField]?: string | null
}

type Text = string | null
type Answer = {
  BeReadResponse: {
    ID: Text
    Name: [{ Given: Text; Family: Text }]
    Contact: { Value?: { Type?: Text; value?: Text } | null }[]
    Address: {
      [Name in 'Street1' | 'Street2' | 'District' | 'Region' | 'PostalCode' | 'City']: Text
    }
  }
}

function readDetails({ BeReadResponse: account }: Answer): SignupDetailsData {
  const { ID, Name, Contact, Address } = account
  // The last contact of type EMAIL counts: of EMAIL a, another type b and EMAIL c, the username is
  // c. Without one it is an empty text.
  const email = Contact.findLast(({ Value }) => Value?.Type === 'EMAIL')
  return {
    id: ID,
    username: email?.Value?.value ?? '',
    givenName: Name[0].Given,
    familyName: Name[0].Family,
    street1: Address.Street1,
    street2: Address.Street2,
    district: Address.District,
    region: Address.Region,
    postalCode: Address.PostalCode,
    city: Address.City,
  }
}

async function getDetails(service: string, market: Market) {
  const { accountNumber, eid, whileSignedIn } = await signedIn()
  return whileSignedIn(
    callService({
      address: `${service}/extended/${pathSegment(accountNumber)}`,
      headers: headersOf(market),
      // The service takes the token in no other way. Logs have no queries.
      params: { eid },
      read: readDetails,
    }),
  )
}

/** The account of whoever is signed in, as its service knows it. Its number is known without that. */
export function useSignUpDetailsData(): SignupDetailsData {
  const [details, setDetails] = useState<SignupDetailsData>({})
  const accountNumber = useAuthStore(s => s.isAuthenticated && s.user?.user_profile?.sapId)
  const service = useConfigStore(s => s.url?.accountServiceUrl)
  const market = useClientMarket()
  useEffect(() => {
    if (!accountNumber || !service || !market) return
    // Belongs to this run of the effect alone. The cleanup turns it off, so that a late answer for
    // an earlier account or market cannot replace the details of the present one.
    let isOpen = true
    getDetails(service, market).then(
      found => isOpen && setDetails(found),
      (error: unknown) => {
        const what = error instanceof AuthError ? 'user eid' : 'signupDetails'
        console.error(`Failed to get ${what}`, describeError(error))
      },
    )
    return () => {
      isOpen = false
    }
  }, [accountNumber, service, market])
  // An id that is null or empty gives way to the account number, and the false of somebody not
  // signed in becomes undefined.
  return { ...details, id: details.id || accountNumber || undefined }
}
