import { drawAnew } from '@pelto/navigation/drawAnew'
import { useDowntimeConfigStore } from '@qv/services/downtime/downtimeStore'
import { whenNothingInHand } from '@qv/services/inHand'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import type { Session } from '@qv/services/signIn/session'
import type { NavigationProp, ParamListBase } from '@react-navigation/native'

export const currentCountry = () => getLocalization(LocalizationFormat.JUST_COUNTRY)

/** The country of the open pages, from its change until they begin anew */
let formerCountry: string | undefined
let session: Session | undefined
let stopWaiting = () => {}

/**
 * Before each change, with the session in which it was chosen: what an earlier one still waits to do is part
 * of what follows this one.
 */
export function beginMarketChange(chosenIn: Session) {
  stopWaiting()
  formerCountry ??= currentCountry()
  session = chosenIn
}

/** The open pages have gone, and with them all that was still to be done. */
export function endMarketChange() {
  stopWaiting()
  formerCountry = undefined
}

function rootOf(screen: NavigationProp<ParamListBase>) {
  let root = screen
  for (let next = root.getParent(); next; next = next.getParent()) root = next
  return root
}

/**
 * Brings the open pages into the new language as soon as nobody loses anything by it. Another country
 * makes the app start over, unless somebody else has come meanwhile.
 */
export function followMarketChange(screen: NavigationProp<ParamListBase>) {
  const root = rootOf(screen)
  stopWaiting = whenNothingInHand(() => {
    const isOtherCountry = formerCountry !== currentCountry()
    endMarketChange()
    const startOver = (name: string) => root.reset({ index: 0, routes: [{ name }] })
    if (useDowntimeConfigStore.getState().isAppInMaintenance()) return startOver('Maintenance')
    // Without them the app waits for a sign-in or for its first choices, and has just begun.
    const hasTabs = root.getState().routes.some(({ name }) => name === 'TabNavEntry')
    if (!hasTabs) return
    if (isOtherCountry && session?.isCurrent()) startOver('TabNavEntry')
    else drawAnew()
  })
}
