// What people see on the phone
import { setTimeout as pause } from 'node:timers/promises'
import type { Device } from './device.ts'
import { outlineOf } from './outline.ts'
import type { App } from './startJavaScript.ts'
import { textOf, type View } from './views.ts'

/** A text, an accessibility label or a test identifier, or what the view must be like */
export type Wanted = string | RegExp | ((view: View) => boolean)

export const withRole =
  (role: string) =>
  ({ props }: View) =>
    props.role === role || props.accessibilityRole === role

export const last = (path: View[]) => path.at(-1) as View

function isWanted(view: View, wanted: Wanted) {
  if (view.name === 'RCTRawText') return false
  if (typeof wanted === 'function') return wanted(view)
  const { testID, accessibilityLabel } = view.props
  return [textOf(view), testID, accessibilityLabel]
    .filter(Boolean)
    .some(name => (typeof wanted === 'string' ? name === wanted : wanted.test(String(name))))
}

export function createEyes(device: Device, app: () => App, patience: number) {
  /** What can be read of each layer, from the lowest to the highest */
  const says = () =>
    [
      ...app()
        .layers.layers()
        .map(layer => `${layer.kind}: ${app().layers.textsIn(layer).join(' | ')}`),
      ...device.dialogs.map(({ title, message, buttons }) =>
        ['dialog:', title, message, ...buttons.map(({ text }) => `| ${text}`)].join(' '),
      ),
    ].join('\n')

  async function until<T>(describe: () => string, look: () => T | undefined | false): Promise<T> {
    const end = Date.now() + patience
    for (;;) {
      const failure = app().failure()
      if (failure) throw failure
      const found = look()
      if (found) return found
      if (Date.now() > end) {
        const words = app().log.slice(-5).join('\n')
        throw new Error(`${describe()}\n${says()}\n\nThe app's last words:\n${words}`)
      }
      await pause(20)
    }
  }

  /** The innermost views that are meant, from the lowest layer to the highest, each with the way to it */
  function findPaths(wanted: Wanted): View[][] {
    const { layers, pathsIn } = app().layers
    const found = layers()
      .flatMap(pathsIn)
      .filter(path => isWanted(last(path), wanted))
    return found.filter(path => !found.some(it => it !== path && it.includes(last(path))))
  }
  const find = (wanted: Wanted) => findPaths(wanted).map(last)

  return {
    says,
    until,
    findPaths,
    find,
    /** Waits for a view, and gives it. */
    see: (wanted: Wanted) =>
      until(
        () => `${wanted} does not come`,
        () => find(wanted).at(-1),
      ),
    seeGone: (wanted: Wanted) =>
      until(
        () => `${wanted} stays`,
        () => find(wanted).length === 0,
      ),
    /** All views, to find out what a story needs */
    outline: () => outlineOf(app().views.roots(), app().layout.boxOf),
  }
}
export type Eyes = ReturnType<typeof createEyes>
