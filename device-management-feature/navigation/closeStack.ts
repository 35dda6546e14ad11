type Navigation = {
  isFocused: () => boolean
  goBack: () => void
  getParent: () => Pick<Navigation, 'goBack'> | undefined
}

/** Leaves all screens of a stack at once. A second press must not close the page below as well. */
export function closeStack(navigation: Navigation) {
  if (navigation.isFocused()) (navigation.getParent() ?? navigation).goBack()
}
