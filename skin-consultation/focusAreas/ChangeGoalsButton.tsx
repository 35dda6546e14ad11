/*
 * A button that puts the goals screen on top of the page it stands on. The caller supplies the
 * content's picture and text and a label, from which the identifiers of the button, its text and
 * its icon are made. A press first makes sure that this page is still in front, then tells the
 * caller, then navigates.
 */
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { pictureSource } from '@qv/services/content/picture'
import { type NavigationProp, StackActions, useNavigation } from '@react-navigation/native'
import { Image } from 'expo-image'
import { StyleSheet, type TextStyle } from 'react-native'
import type { FocusAreaPage } from '../content/skinPages'
import type { SkinRoutes } from '../navigation/skinRoutes'

type Props = {
  content: FocusAreaPage['edit_button']
  /** Its test identifier */
  label: string
  textStyle?: TextStyle
  onPress?: () => void
}

/** Opens the questions about the focus areas above this page, beyond their welcome. */
export function ChangeGoalsButton({ content, label, textStyle, onPress }: Props) {
  const navigation = useNavigation<NavigationProp<SkinRoutes>>()
  // Stands in where the content has no text for the button, or an empty one.
  const edit = useSharedText('edit', 'Edit')
  const icon = pictureSource(content?.imageConnection)
  function open() {
    // The second press of a double one would open them twice.
    if (!navigation.isFocused()) return
    // It comes after the check, so a press that is ignored is not reported either.
    onPress?.()
    // `push` adds a new goals screen even if one already lies further down the stack, so going
    // back returns to this page.
    navigation.dispatch(StackActions.push('SkinGoals', { onGoBack: true }))
  }
  return (
    <QVButton
      block
      btnText={content?.text || edit}
      icon={
        icon && (
          <Image
            source={icon}
            contentFit="contain"
            style={styles.icon}
            {...accessibility(`${label}-icon`)}
          />
        )
      }
      onPress={open}
      btnTextStyles={textStyle}
      btnAccessibilityLabel={label}
      btnTextAccessibilityLabel={`${label}-text`}
    />
  )
}

const styles = StyleSheet.create({ icon: { width: 16, height: 16 } })
