/** Something that ends as a whole, with all that waits in it. */
export type Scope = {
  isOpen: () => boolean
  end: () => void
  /** Does something at the end. Gives back what does it sooner. */
  atEnd: (action: () => void) => () => void
  /** Gives back what cancels it. */
  later: (ms: number, action: () => void) => () => void
  pause: (ms: number) => Promise<void>
  whileOpen: <T>(answer: Promise<T>) => Promise<T>
}

/** Never resolves: for a function that must not go on after the end. */
export const never = new Promise<never>(() => {})

/**
 * A part of a run, such as one step. Once it has ended, none of its timers fires and none of the
 * answers that it waited for arrives. One that lies within another ends with that.
 */
export function createScope(outer?: Scope): Scope {
  const endings = new Set<() => void>()
  let isOpen = true

  function atEnd(action: () => void) {
    const once = () => {
      if (endings.delete(once)) action()
    }
    endings.add(once)
    if (!isOpen) once()
    return once
  }

  function later(ms: number, action: () => void) {
    if (!isOpen) return () => {}
    const timer = setTimeout(() => {
      cancel()
      action()
    }, ms)
    const cancel = atEnd(() => clearTimeout(timer))
    return cancel
  }

  let leaveOuter: (() => void) | undefined
  function end() {
    if (!isOpen) return
    isOpen = false
    for (const action of endings) action()
    leaveOuter?.()
  }
  leaveOuter = outer?.atEnd(end)

  return {
    isOpen: () => isOpen,
    end,
    atEnd,
    later,
    pause: ms => new Promise(goOn => void later(ms, () => goOn())),
    whileOpen: answer =>
      new Promise((resolve, reject) => {
        answer.then(
          given => isOpen && resolve(given),
          error => isOpen && reject(error),
        )
      }),
  }
}
