/*
 * Wraps the kit's error view, giving it the app's own test labels and its own answer to whether
 * somebody is signed in. That answer is asked for asynchronously and starts as no.
 */
import { ErrorScreen as KitErrorScreen } from '@qv/mobile-ui'
import { accessibility } from '@qv/services/accessibility'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { useEffect, useState } from 'react'

export const errorType = {
  ERROR_404: 'ERROR_404',
  INVALID_LOCALE: 'INVALID_LOCALE',
  DEFAULT_ERROR: 'DEFAULT_ERROR',
} as const
export type errorType = (typeof errorType)[keyof typeof errorType]

/**
 * Two of the kit's labels share one name here; a label that isn't listed passes through unchanged.
 */
const ownNames: Record<string, string> = {
  'error-screen-404-image': 'error-screen-first-image',
  'error-screen-default-image': 'error-screen-first-image',
  'error-screen-oops-image': 'error-screen-second-image',
}
const identify = (label: string) => accessibility(ownNames[label] ?? label)

type Props = { errorCode?: errorType; refresh?: () => void }

/** The app's own error view; unlike the kit's, it takes a held access token for signed in. */
export const ErrorScreen = ({ errorCode, refresh }: Props) => (
  <KitErrorScreen
    errorCode={errorCode}
    refresh={refresh}
    identify={identify}
    signedIn={useSignedIn()}
  />
)

function useSignedIn() {
  const isAuthenticated = useAuthStore(s => s.isAuthenticated)
  const [signedIn, setSignedIn] = useState(false)
  // biome-ignore lint/correctness/useExhaustiveDependencies: asks again whenever the state changes
  useEffect(() => {
    // Turns false on unmount or before the next request, so a late answer can't overwrite a newer
    // one. A rejected request counts as signed out.
    let current = true
    const tell = (value: boolean) => current && setSignedIn(value)
    useAuthStore
      .getState()
      .getAccessToken()
      .then(
        access => tell(Boolean(access?.token)),
        () => tell(false),
      )
    return () => {
      current = false
    }
  }, [isAuthenticated])
  return signedIn
}
