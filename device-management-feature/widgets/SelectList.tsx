import { partQuery, usePartContent } from '@qv/device-records/partContent'
import { AlertPanel } from '@qv/mobile-ui/alerts/AlertPanel'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { CloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { from, text } from '@qv/services/content/fields'
import { StyleSheet, View } from 'react-native'
import { RadioRow } from './RadioRow'

const UNDEFINED_STRING = partQuery('fetchAllDMStrings', {
  common: from('all_common_strings', { undefined_string: text }),
})

type Props = {
  title?: string
  /** -1 marks none. */
  selectedIndex: number
  items: ({ label?: string; onPress: () => void } | undefined)[]
  onClosePress: () => void
}

/** A choice of one among several, over the page. Whoever puts it up takes it away. */
export function SelectList({ title, selectedIndex, items, onClosePress }: Props) {
  const { fields } = usePartContent(UNDEFINED_STRING, 'SelectList')
  return (
    <AlertPanel>
      <View style={styles.header}>
        <Heading style={styles.title}>{title}</Heading>
        <View style={styles.close}>
          <CloseButton pressHandler={() => onClosePress()} />
        </View>
      </View>
      <View accessibilityRole="radiogroup" aria-label={title}>
        {items.map((item, index) => (
          <RadioRow
            // biome-ignore lint/suspicious/noArrayIndexKey: two rows may say the same
            key={index}
            label={item?.label || fields.undefined_string}
            isChosen={index === selectedIndex}
            onPress={() => item?.onPress()}
          />
        ))}
      </View>
    </AlertPanel>
  )
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', marginBottom: 8 },
  title: { ...textStyles.bodyMediumBold, flex: 1, color: colors.primaryBlack },
  // The cross itself stands at the panel's edge, its touch area around it.
  close: { marginVertical: -12, marginLeft: 'auto', marginRight: -12 },
})
