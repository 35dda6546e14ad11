import { createEvents } from '@qv/platform/createEvents'

/** Long enough for the page's own texts and pictures to come first. */
const settleMs = 1000

let show: () => void = () => {}

/** Resolves behind the first page after the splash. What no first page needs waits for it. */
export const firstPage = new Promise<void>(resolve => {
  show = resolve
})

let pass: () => void = () => {}

/**
 * Resolves behind the first page on which the person's market and language are chosen and the
 * introduction is over. What is asked for by market or language waits for it, or it would come twice.
 */
export const pastFirstRun = new Promise<void>(resolve => {
  pass = resolve
})

export function pageShown({ isFirstRun = false } = {}) {
  setTimeout(show, settleMs)
  if (!isFirstRun) setTimeout(pass, settleMs)
}

let open: () => void = () => {}

/**
 * Resolves once the app's tabs are open. Before, a session may wait behind the phone's sensor, so
 * whatever speaks of a person over any page waits for this.
 */
export const tabs = new Promise<void>(resolve => {
  open = resolve
})

const openings = createEvents<undefined>()

/** Hears each time that the tabs open, as after a start, maintenance or a change of country. */
export const onTabsShown = openings.on

export function tabsShown() {
  open()
  openings.emit(undefined)
}
