import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet } from 'react-native'
import { Color } from '../selfies/Color'

/** The look of the buttons below a new picture */
export const cameraButton = StyleSheet.create({
  box: {
    minHeight: 44,
    paddingVertical: 10,
    borderWidth: 1,
    borderRadius: 0,
    borderColor: Color.PRIMARY_GHOST,
    backgroundColor: Color.PRIMARY_BLACK,
  },
  label: { ...textStyles.bodyMediumBold, textTransform: 'uppercase', color: Color.PRIMARY_GHOST },
})
