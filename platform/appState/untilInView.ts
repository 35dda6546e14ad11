import { appState } from '.'

/** Resolves as soon as the app is in view, at once if it is. */
export const untilInView = () =>
  new Promise<void>(resolve => {
    if (appState.current === 'active') return resolve()
    const changes = appState.onChange(state => {
      if (state !== 'active') return
      changes.remove()
      resolve()
    })
  })
