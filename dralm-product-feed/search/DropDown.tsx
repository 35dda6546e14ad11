import { FormScroll } from '@qv/mobile-ui/form/FormScroll'
import { type ScrollViewProps, StyleSheet } from 'react-native'

/** What opens below the search field. The phone's keyboard hides none of it and takes no touch. */
export const DropDown = (props: ScrollViewProps) => (
  <FormScroll
    keyboardDismissMode="on-drag"
    style={styles.list}
    contentContainerStyle={styles.content}
    {...props}
  />
)

const styles = StyleSheet.create({
  list: { flexShrink: 1 },
  content: { paddingHorizontal: 15, paddingBottom: 24 },
})
