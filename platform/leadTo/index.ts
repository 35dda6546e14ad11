import type { ComponentRef } from 'react'
import type { View } from 'react-native'

/** Leads the keyboard, or on phones the screen reader, to an element. */
export const leadTo = (element: ComponentRef<typeof View> | null) => element?.focus()
