import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'

type Presentation = NativeStackNavigationOptions['presentation']

/**
 * Whether the last of the open pages is an ordinary one over a modal. iPhones can push nothing there,
 * and would make a sheet of it: a pull from the top would close the checkout.
 */
export const isOverModal = (open: Presentation[]) => !open.at(-1) && open.some(Boolean)
