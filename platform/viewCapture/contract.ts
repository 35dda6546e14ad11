import type { ComponentRef } from 'react'
import type { View } from 'react-native'

/**
 * Draws a view with all that lies in it, and gives the path of the JPEG. The phone clears that away
 * some day.
 */
export type CaptureView = (view: ComponentRef<typeof View>) => Promise<string>
