// Starts the app's phone bundle in `build/` and goes on to Home, as a visitor would:
//   node scripts/startPhone.ts android
// `phone/openApp.ts` tells how to write other stories.
import { openApp, type Phone } from './phone/openApp.ts'
import { reachHome } from './phone/steps.ts'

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
}

const phone = await openApp(process.argv[2] === 'ios' ? 'ios' : 'android')
await reachHome(phone)
await phone.see('Your progress')
loadRest(phone)
process.exit()
