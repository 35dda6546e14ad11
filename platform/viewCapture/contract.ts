import type { ComponentRef } from 'react'
import type { View } from 'react-native'

/**
 * Draws a view with all that lies in it, and gives the path of the JPEG. Whoever asked deletes that
 * once it has served; what is left goes when the app starts again.
 */
export type CaptureView = (view: ComponentRef<typeof View>) => Promise<string>
