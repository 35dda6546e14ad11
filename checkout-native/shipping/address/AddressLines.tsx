import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, Text, View } from 'react-native'
import { themes } from '../../look/theme'

/** An address, each line in a row of its own */
export const AddressLines = ({ lines }: { lines: string[] }) => (
  <View>
    {lines.map((line, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: two lines may say the same
      <Text key={index} style={styles.line}>
        {line}
      </Text>
    ))}
  </View>
)

const styles = StyleSheet.create({
  line: {
    fontFamily: fontFamily.regular,
    fontSize: themes.fontSize.md,
    lineHeight: 20,
    color: themes.colors.eerieBlack,
  },
})
