// The views of Expo's libraries that stories need, by their modules: what the app is told by them.
import type { View, Views } from './views.ts'

/** Each event with what comes along */
const told: Record<string, Record<string, object>> = {
  ExpoCamera: { onCameraReady: {} },
  ExpoImage: { onLoad: { cacheType: 'none', source: { width: 100, height: 100 } } },
}

const topLevel = (event: string) => event.replace('on', 'top')

/** What React Native has to know of such a view */
export const expoViewConfig = (module: string) => ({
  validAttributes: { source: true },
  directEventTypes: Object.fromEntries(
    Object.keys(told[module] ?? {}).map(name => [topLevel(name), { registrationName: name }]),
  ),
})

/** A view that comes into the app begins its work: the camera is ready, a picture has loaded. */
export function startExpoView(
  view: View,
  views: Views,
  wait: (work: () => void, ms: number) => unknown,
) {
  const [, module = ''] = view.name.match(/^ViewManagerAdapter_([^_]+)/) ?? []
  for (const [event, detail] of Object.entries(told[module] ?? {}))
    wait(() => views.send(view, topLevel(event), detail), 50)
}
