import { colors } from '@qv/mobile-ui'
import type { ComponentType, ReactElement } from 'react'
import {
  FlatList,
  type RefreshControlProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'

export type SectionRow = {
  /** Also the test identifier of the row */
  key: string
  // biome-ignore lint/suspicious/noExplicitAny: each section has properties of its own
  component: ComponentType<any>
  props?: object
  customStyles?: StyleProp<ViewStyle>
}

export const TestID = { flatlist: 'alternating-flatlist' }

type Props = { components?: SectionRow[]; refreshControl?: ReactElement<RefreshControlProps> }

/** Sections under each other, on grey and white in turn. */
export const AlternatingFlatList = ({ components = [], refreshControl }: Props) => (
  <FlatList
    testID={TestID.flatlist}
    data={components}
    keyExtractor={({ key }) => key}
    refreshControl={refreshControl}
    renderItem={({ item: { key, component: Section, props, customStyles }, index }) => (
      <View
        testID={key}
        style={[
          styles.itemComponent,
          index % 2 === 0 ? styles.evenItem : styles.oddItem,
          customStyles,
        ]}
      >
        <Section {...props} />
      </View>
    )}
  />
)

export const styles = StyleSheet.create({
  evenItem: { backgroundColor: colors.primaryGrey },
  oddItem: { backgroundColor: colors.white },
  itemComponent: { minHeight: 0 },
})
