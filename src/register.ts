/*
 * Runs the platform's set-up calls, looks at analytics and registers one root component under two
 * names, all as soon as the module is loaded.
 */
import { analytics } from '@qv/platform/analytics'
import { installArrayCopies } from '@qv/platform/arrayCopies'
import { pressWithKeys } from '@qv/platform/pressKeys'
import { installRandomSource } from '@qv/platform/random'
import { fadeStartPicture } from '@qv/platform/startPicture'
import { registerRootComponent } from 'expo'
import { AppRegistry } from 'react-native'
import { App } from './App'

const registration = { name: 'com_orvanta_pelto2', displayName: 'Pelto' }

installRandomSource()
installArrayCopies()
pressWithKeys()
fadeStartPicture()

// An error thrown here and not caught would stop the module before the registrations below, and no
// app would start.
try {
  if (analytics.apps().length === 0) console.log('Firebase initialized')
} catch (error) {
  console.warn('Firebase initialization skipped:', error)
}

// The name has no capitals, so toLowerCase leaves it as it is.
AppRegistry.registerComponent(registration.name.toLowerCase(), () => App)
// The name that Expo's own native projects and its web page start.
registerRootComponent(App)
