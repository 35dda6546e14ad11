import { setOptions } from 'expo-splash-screen'

/**
 * Has the system's start picture fade into the app's first one. It goes by itself once the app has
 * drawn something; an iPhone would take it away at once.
 */
export const fadeStartPicture = () => setOptions({ duration: 400, fade: true })
