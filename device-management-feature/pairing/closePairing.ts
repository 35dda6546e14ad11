type Navigation = { goBack: () => void; getParent: () => Pick<Navigation, 'goBack'> | undefined }

/** Leaves all screens of the pairing at once. */
export const closePairing = (navigation: Navigation) =>
  (navigation.getParent() ?? navigation).goBack()
