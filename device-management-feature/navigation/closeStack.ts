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

/** Runs `action` once the screen is in front: at once, or when the page over it has gone. */
export function whenInFront(screen: Screen, action: () => void) {
  if (screen.isFocused()) return action()
  const stop = screen.addListener('focus', () => {
    stop()
    action()
  })
}
