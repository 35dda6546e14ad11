import { type ComponentType, createElement } from 'react'

// Not an import: the export object itself is needed, to put other components into it.
const reactNative = require('react-native') as Record<
  'Text' | 'TextInput',
  ComponentType<Record<string, unknown>>
>

const withoutScaling = (Scaling: ComponentType<Record<string, unknown>>) =>
  Object.assign(
    (props: Record<string, unknown>) =>
      createElement(Scaling, { allowFontScaling: false, ...props }),
    Scaling,
  )

/**
 * Keeps the system's font-size setting from enlarging the app's texts.
 * Runs before any module takes `Text` out of React Native, so it belongs at the very start.
 * React Native has no setting for this, and components no longer have default properties.
 */
export function turnOffTextScaling() {
  for (const name of ['Text', 'TextInput'] as const) {
    Object.defineProperty(reactNative, name, {
      configurable: true,
      enumerable: true,
      value: withoutScaling(reactNative[name]),
    })
  }
}
