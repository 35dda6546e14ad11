import { Loader } from '@qv/mobile-ui/alerts/Loader'
import { colors } from '@qv/mobile-ui/tokens/colors'
import type { ReactNode } from 'react'
import { type ColorValue, StyleSheet, View } from 'react-native'

type Props = {
  header: ReactNode
  isLoading: boolean
  /** Of what turns meanwhile */
  color: ColorValue
  /** Nothing where there is nothing to suggest: the header then goes as well. */
  children: ReactNode
}

export function SuggestionSection({ header, isLoading, color, children }: Props) {
  if (!isLoading && !children) return null
  return (
    <View style={styles.section}>
      {header}
      {isLoading ? (
        <View style={styles.loader}>
          <Loader color={color} />
        </View>
      ) : (
        children
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  section: { backgroundColor: colors.white },
  loader: { width: 40, height: 40, margin: 16, alignSelf: 'center' },
})
