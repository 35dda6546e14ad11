/*
 * Turns a tree of views into text, a line for each view and its children indented below it. Places
 * come from the caller's `boxOf`.
 */
import type { Box } from './layout.ts'
import type { View } from './views.ts'

const telling = [
  'testID',
  'accessibilityLabel',
  'pointerEvents',
  'display',
  'text',
  'stackPresentation',
]

/** All views as an indented text, to find out what a story needs: `console.log(phone.outline())` */
export function outlineOf(
  views: View[],
  boxOf: (view: View) => Box | undefined,
  depth = 0,
): string {
  return views
    .map(view => {
      // Views without a box are shown at 0,0 with no size.
      const { x, y, width, height } = boxOf(view) ?? { x: 0, y: 0, width: 0, height: 0 }
      const place = `${[x, y].map(Math.round)} ${[width, height].map(Math.round).join('x')}`
      const props = telling
        .filter(name => view.props[name] !== undefined && view.props[name] !== null)
        .map(name => `${name}=${JSON.stringify(view.props[name])}`)
      // Gives lines such as `RCTView (0,12 390x44) testID="home"`.
      const line = `${'  '.repeat(depth)}${view.name} (${place}) ${props.join(' ')}`.trimEnd()
      // Without children the inner text is empty and dropped, which avoids blank lines.
      return [line, outlineOf(view.children, boxOf, depth + 1)].filter(Boolean).join('\n')
    })
    .join('\n')
}
