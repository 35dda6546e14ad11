// Starts the app's phone bundle in `build/`, goes on to Home as a visitor would, and tells the stories there:
//   node scripts/startPhone.ts android
// `phone/openApp.ts` says how to write others.
import { openApp, type Phone } from './phone/openApp.ts'
import { reachHome } from './phone/steps.ts'
import {
  answerOverPage,
  signInThoughEnded,
  signInWhereAsked,
  signOutOverPage,
  turnOnScreenReader,
} from './phone/stories.ts'

/** What the app loads on demand, such as its other pages, has to load as well. */
function loadRest({ app, bundle, device, linked }: Phone) {
  if (device.platform === 'ios') linked.add('LocationModuleNext') // Only Android gets to ask for it.
  let loaded = 0
  for (const [, code = '', used = ''] of bundle.matchAll(/^__d\((.*?)^\},\d+,\[(.*?)\]\)/gms))
    for (const [, index] of code.matchAll(/_dependencyMap\[(\d+)\], _dependencyMap\.paths/g)) {
      app().global.__r(Number(used.split(',')[Number(index)]))
      loaded++
    }
  if (loaded === 0) throw new Error('The bundle shows nothing that is loaded on demand')
  if (app().failure()) throw app().failure()
}

const platform = process.argv[2] === 'ios' ? 'ios' : 'android'
const phone = await openApp(platform)
await reachHome(phone)
await signInWhereAsked(phone)
await answerOverPage(phone)
await signOutOverPage(phone)
if (platform === 'android') await signInThoughEnded(phone)
await turnOnScreenReader(phone)
loadRest(phone)
process.exit()
