// What people do with a finger
import { setTimeout as pause } from 'node:timers/promises'
import type { Device, Dialog } from './device.ts'
import { type Eyes, last, type Wanted } from './eyes.ts'
import type { App } from './startJavaScript.ts'
import { allViews, nameOf, type View } from './views.ts'

export function createHands(device: Device, app: () => App, { find, findPaths, until }: Eyes) {
  const middle = (view: View) => {
    const { x = 0, y = 0, width = 0, height = 0 } = app().layout.boxOf(view) ?? {}
    return { x: x + width / 2, y: y + height / 2 }
  }

  /** Scrolls until a view lies where a finger can reach it. */
  function bringIntoView(path: View[]) {
    for (const frame of path.filter(({ name }) => /ScrollView$/.test(name))) {
      const box = app().layout.boxOf(frame)
      const inner = frame.children.at(-1)
      const content = inner && app().layout.boxOf(inner)
      const { x, y } = middle(last(path))
      if (!box || !content) continue
      const { width, height } = box
      if (x > box.x && y > box.y && x < box.x + width && y < box.y + height) continue
      const to = { x: x - content.x - width / 2, y: y - content.y - height / 2 }
      app().layout.scrollTo(frame, to)
    }
  }

  /** A view that takes no touch leaves it to the one around it. */
  function isMeant(hit: View, path: View[]) {
    const between = path.slice(path.indexOf(hit) + 1)
    return (
      allViews([last(path)]).includes(hit) ||
      (path.includes(hit) && between.some(({ props }) => props.pointerEvents !== undefined))
    )
  }

  /** Where a view's own points begin */
  const cornerOf = (view: View) => app().layout.boxOf(view) ?? { x: 0, y: 0 }

  function touch(view: View) {
    const { x, y } = middle(view)
    const path = app().layers.pathTo(view)
    // A gesture ends the touch that the app itself would have got.
    if (app().gestures.tap(path, { x, y }, cornerOf(view))) return
    const place = { pageX: x, pageY: y, locationX: 0, locationY: 0 }
    const finger = { ...place, identifier: 1, target: view.tag, timestamp: performance.now() }
    const { send } = app().views
    send(view, 'topTouchStart', { ...finger, touches: [finger], changedTouches: [finger] })
    send(view, 'topTouchEnd', { ...finger, touches: [], changedTouches: [finger] })
    // These answer touches by themselves.
    if (/Switch$/.test(view.name)) send(view, 'topChange', { value: !view.props.value })
    if (/TextInput/.test(view.name)) app().keyboard.focus(view)
  }

  /** Waits until a finger can get to what is meant, and gives what it touches there. */
  async function reach(wanted: Wanted) {
    let cover = 'It is not in view'
    const find = (): View | Dialog['buttons'][number] | undefined => {
      if (device.appState === 'background') return undefined
      const dialog = device.dialogs.at(-1)
      if (dialog) return dialog.buttons.find(({ text }) => text === wanted)
      for (const found of findPaths(wanted).reverse()) {
        // Parts of a text have no place of their own.
        const path = found.slice(
          0,
          found.findLastIndex(({ name }) => name !== 'RCTVirtualText') + 1,
        )
        bringIntoView(path)
        const hit = app().layers.touchedAt(middle(last(path)), app().layout.boxOf)
        if (hit && isMeant(hit, path)) return hit === last(path) ? last(found) : hit
        cover = `A finger there touches ${hit ? nameOf(hit) : 'nothing of the app'}`
      }
      return undefined
    }
    return until(() => `Nobody can press ${wanted}. ${cover}.`, find)
  }

  async function press(wanted: Wanted) {
    const target = await reach(wanted)
    if ('press' in target) target.press()
    else touch(target)
  }

  /** Moves a finger from the middle of a view. Where no gesture takes that, what can be scrolled is. */
  async function drag(wanted: Wanted, way: { x?: number; y?: number }) {
    const view = await reach(wanted)
    if ('press' in view) return
    const moved = { x: way.x ?? 0, y: way.y ?? 0 }
    const path = app().layers.pathTo(view)
    if (app().gestures.drag(path, middle(view), moved, cornerOf(view))) return
    const frame = path.findLast(({ name }) => /ScrollView$/.test(name))
    const content = frame?.children.at(-1)
    if (!frame || !content) return
    const [outer, inner] = [cornerOf(frame), cornerOf(content)]
    app().layout.scrollTo(frame, { x: outer.x - inner.x - moved.x, y: outer.y - inner.y - moved.y })
  }

  let changes = 0
  /** Writes into a field, letter by letter, what takes the place of its text. */
  async function type(wanted: Wanted, text: string) {
    await press(wanted)
    const field = find(wanted).at(-1)
    for (let length = 1; field && length <= text.length; length++) {
      changes++
      const detail = { text: text.slice(0, length), eventCount: changes }
      app().views.send(field, 'topChange', detail)
      await pause(0)
    }
  }

  return { press, drag, type }
}
