type Navigation = {
  isFocused: () => boolean
  goBack: () => void
  getParent: () => Pick<Navigation, 'goBack'> | undefined
}

/** Leaves all screens of a stack at once. A second press must not close the page below as well. */
export function closeStack(navigation: Navigation) {
  if (navigation.isFocused()) (navigation.getParent() ?? navigation).goBack()
}

type Screen = Pick<Navigation, 'isFocused'> & {
  addListener: (event: 'focus', listener: () => void) => () => void
}

/** At once, or when what lies over the screen has gone: what it follows may end meanwhile. */
export function whenInFront(screen: Screen, action: () => void) {
  if (screen.isFocused()) return action()
  const stop = screen.addListener('focus', () => {
    stop()
    action()
  })
}
