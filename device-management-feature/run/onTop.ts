import type { RunBusy } from './RunBusyPanel'

/** An alert of a run, with what its buttons do. Each also closes it. */
export type RunAlert<Kind extends string> = {
  kind: Kind
  /** Try again, or resume */
  goOn?: () => void
  /** Cancel, close or end */
  giveUp: () => void
}

/** What lies over the page of a run */
export type OnTop<Kind extends string> = {
  alert?: RunAlert<Kind>
  /** What takes so long */
  busy?: RunBusy
}

/** A command that is answered sooner shows no busy panel. */
const busyDelayMs = 250

/** One alert at a time, and a busy panel for what takes longer than a moment. */
export function createOnTop<Kind extends string>(
  get: () => OnTop<Kind>,
  set: (changes: OnTop<Kind>) => void,
) {
  let busyDelay: ReturnType<typeof setTimeout> | undefined

  function showAlert({ kind, goOn, giveUp }: RunAlert<Kind>) {
    const closing = (action: () => void) => () => {
      if (get().alert !== shown) return
      set({ alert: undefined })
      action()
    }
    const shown: RunAlert<Kind> = {
      kind,
      goOn: goOn && closing(goOn),
      giveUp: closing(giveUp),
    }
    set({ alert: shown })
  }

  function showBusy(busy: RunBusy) {
    hideBusy()
    busyDelay = setTimeout(() => set({ busy }), busyDelayMs)
  }

  function hideBusy() {
    clearTimeout(busyDelay)
    set({ busy: undefined })
  }

  return { showAlert, showBusy, hideBusy }
}
