import type { RefreshControlProps as PhoneProps } from 'react-native'

/** For the `refreshControl` of a list, which draws itself inside of it. */
export type RefreshControlProps = Pick<PhoneProps, 'refreshing' | 'onRefresh' | 'tintColor'>
