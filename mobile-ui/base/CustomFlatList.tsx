/*
 * Passes one object of props on to FlatList and keeps the type of its items.
 */
import { FlatList, type FlatListProps } from 'react-native'

export const CustomFlatList = <T,>({ flatListProps }: { flatListProps: FlatListProps<T> }) => (
  <FlatList {...flatListProps} />
)
