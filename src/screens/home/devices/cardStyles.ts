import { colors, textStyles } from '@qv/mobile-ui'
import { StyleSheet } from 'react-native'

/** The look that the cards of the device row share. */
export const cardStyles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    marginLeft: 15,
    marginVertical: 18,
    minHeight: 92,
    padding: 16,
    backgroundColor: colors.white,
  },
  name: { ...textStyles.headlineSmall_H6, maxWidth: 105 },
})
