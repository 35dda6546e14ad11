/*
 * Draws a failure as a scrolling page: logos and picture above, then title, description, button
 * and a way back. The look supplies layout, colour names and the keys of the built-in texts, while
 * the optional content props replace single parts of it or hide them. Sizes follow the window and
 * are worked out on each draw. Pictures from an address go through Picture, which falls back to
 * the drawing passed as its children. ErrorTexts is a plain object read during drawing, so a
 * change to it shows only once a parent draws this view again.
 */
import { accessibility } from '@qv/mobile-ui/accessibility'
import { MakerLogo } from '@qv/mobile-ui/artwork/logos'
import { type ReactNode, useState } from 'react'
import {
  Image,
  type ImageStyle,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native'
import { DRALM_Text } from '../look/DRALM_Text'
import { DRALMButton } from '../look/DRALMButton'
import { ErrorDarkTheme, ErrorLightTheme } from '../look/palettes'
import { ErrorTexts } from '../record/errorTexts'
import { BrivoLogo } from './BrivoLogo'
import type { ErrorLook } from './errorLooks'

/**
 * The address may be absent: an object without one counts the same as no source, so callers can
 * wrap a missing address without checking it.
 */
type PictureSource = { uri?: string }

/** What takes the place of a view's own texts, pictures and styles */
export type ErrorViewProps = {
  /**
   * An empty title, description, button or go-back text counts as not given, and the built-in text
   * is shown instead.
   */
  errorTitle?: string
  errorDescription?: string
  buttonTitle?: string
  goBackText?: string
  errorImageSource?: PictureSource
  iconImageSource?: PictureSource
  iconTitleImageSource?: PictureSource
  /**
   * These flags hide a part only when false; left undefined, they take the defaults set in
   * ErrorView. They cannot add what the look lacks: without logos in the look no logo appears, and
   * without hasGoBack there is no link back.
   */
  showErrorImage?: boolean
  showIconImage?: boolean
  showIconTitleImage?: boolean
  showErrorTitle?: boolean
  showErrorDescription?: boolean
  showButton?: boolean
  showGoBackText?: boolean
  /**
   * Each of these comes last in its style list, so it wins over both the fixed styles and the
   * sizes computed for the window.
   */
  mainContainerStyle?: StyleProp<ViewStyle>
  imageContentViewStyle?: StyleProp<ViewStyle>
  errorImageContainerStyle?: StyleProp<ViewStyle>
  errorImageStyle?: StyleProp<ImageStyle>
  iconImageStyle?: StyleProp<ImageStyle>
  iconTitleImageStyle?: StyleProp<ImageStyle>
  textContentViewStyle?: StyleProp<ViewStyle>
  errorTitleStyle?: StyleProp<TextStyle>
  errorDescriptionStyle?: StyleProp<TextStyle>
  buttonViewStyle?: StyleProp<ViewStyle>
  buttonStyle?: StyleProp<ViewStyle>
  buttonTitleStyle?: StyleProp<TextStyle>
  goBackStyle?: StyleProp<TextStyle>
}

type Props = ErrorViewProps & {
  look: ErrorLook
  isLight: boolean
  onPress?: () => void
  onGoBackTextPress?: () => void
}

/** Stands in place of what could not be loaded. */
export function ErrorView({ look, isLight, onPress, onGoBackTextPress, ...content }: Props) {
  // This hook draws the view again when the window changes, so turning the phone recomputes all
  // sizes below.
  const window = useWindowDimensions()
  const theme = isLight ? ErrorLightTheme : ErrorDarkTheme
  const { colors } = theme
  const { texts, logos } = look
  // The icon alone depends on the look: with hidesIcon it stays away until showIconImage is passed
  // as true.
  const {
    showErrorImage = true,
    showIconImage = !look.hidesIcon,
    showIconTitleImage = true,
    showErrorTitle = true,
    showErrorDescription = true,
    showButton = true,
    showGoBackText = true,
  } = content

  // The button is to be in view on a short phone, too.
  const isTight = window.height < 780
  // Below a height of 780 each gap shrinks to 45 percent: a room of 50 becomes 22.5.
  const gap = (room: number) => ({ marginTop: isTight ? room * 0.45 : room })
  const { width, height } = look.pictureSize
  // The picture may take 30 percent of the window's height, or 20 percent on a short one.
  const longest = window.height * (isTight ? 0.2 : 0.3)
  // One factor for both sides keeps the proportions, and the 1 stops a small picture from being
  // enlarged. A picture of 375 by 300 in a window of 390 by 800 may be 240 high, so the factor is
  // 0.8 and it is drawn at 300 by 240. In a window 700 high the limit is 140, which gives 175 by
  // 140.
  const scale = Math.min(1, window.width / width, longest / height)
  const pictureSize = { width: width * scale, height: height * scale }
  // A single icon is 40 high and each of two names 20; on a short window that becomes 28 and 14.
  const logoHeight = (logos === 'icon' ? 40 : 20) * (isTight ? 0.7 : 1)
  // The size is the box for a logo that comes from an address, while the drawing props go to the
  // built-in logo. Both share the style, so the room below stays the same whichever is shown.
  const logo = {
    size: { width: window.width - 32, height: logoHeight },
    drawing: { height: logoHeight, color: colors.primaryText },
    style: { marginBottom: isTight ? 6 : 20 },
  }

  // With logos set to "names" two logos are stacked, each with its own source and flag; with
  // "icon" only the second block draws, and it then falls back to BrivoLogo instead of MakerLogo.
  // The button takes the page's own background, so its border is what sets it apart.
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={[
        styles.page,
        { backgroundColor: colors[look.background] },
        content.mainContainerStyle,
      ]}
      contentContainerStyle={styles.content}
    >
      <View
        style={[
          styles.pictures,
          gap(look.gaps.picture),
          look.fillsPage && styles.upperPart,
          content.imageContentViewStyle,
        ]}
      >
        {logos === 'names' && showIconTitleImage && (
          <Picture
            source={content.iconTitleImageSource}
            size={logo.size}
            style={[logo.style, content.iconTitleImageStyle]}
          >
            <BrivoLogo {...logo.drawing} style={logo.style} />
          </Picture>
        )}
        {logos && showIconImage && (
          <Picture
            source={content.iconImageSource}
            size={logo.size}
            style={[logo.style, content.iconImageStyle]}
          >
            {logos === 'icon' ? (
              <BrivoLogo {...logo.drawing} style={logo.style} />
            ) : (
              <MakerLogo {...logo.drawing} style={logo.style} />
            )}
          </Picture>
        )}
        {showErrorImage && (
          <View style={content.errorImageContainerStyle}>
            <Picture
              source={content.errorImageSource}
              size={pictureSize}
              style={content.errorImageStyle}
            >
              <look.Picture {...pictureSize} dark={!isLight} />
            </Picture>
          </View>
        )}
      </View>
      <View
        style={[
          styles.texts,
          gap(look.gaps.title),
          look.fillsPage && styles.lowerPart,
          content.textContentViewStyle,
        ]}
      >
        {showErrorTitle && (
          <DRALM_Text
            role="heading"
            aria-level={2}
            theme={theme}
            text={content.errorTitle || ErrorTexts[texts.title]}
            style={[styles.title, isTight && styles.tightTitle, content.errorTitleStyle]}
            {...accessibility('dralm-error-title')}
          />
        )}
        {showErrorDescription && (
          <DRALM_Text
            theme={theme}
            text={content.errorDescription || ErrorTexts[texts.description]}
            style={[
              styles.description,
              {
                color: colors[look.descriptionColor ?? 'primaryText'],
                paddingHorizontal: isTight ? 16 : look.sidePadding,
              },
              gap(look.gaps.description),
              isTight && styles.tightDescription,
              content.errorDescriptionStyle,
            ]}
            {...accessibility('dralm-error-description')}
          />
        )}
        {showButton && (
          <View style={[styles.buttonRow, gap(look.gaps.button), content.buttonViewStyle]}>
            <DRALMButton
              type="secondary"
              label={content.buttonTitle || ErrorTexts[texts.button]}
              theme={theme}
              onPress={onPress}
              style={[
                styles.button,
                {
                  minWidth: look.buttonWidth ?? 231,
                  backgroundColor: colors[look.background],
                  borderColor: colors.primary,
                },
                content.buttonStyle,
              ]}
              textStyle={[styles.buttonTitle, content.buttonTitleStyle]}
              {...accessibility('dralm-error-button')}
            />
          </View>
        )}
        {look.hasGoBack && showGoBackText && (
          <TouchableOpacity
            accessibilityRole="button"
            onPress={onGoBackTextPress}
            style={[styles.goBack, gap(12)]}
            {...accessibility('dralm-error-go-back')}
          >
            <DRALM_Text
              theme={theme}
              text={content.goBackText || ErrorTexts.goBackToPreviousPage}
              style={[styles.goBackText, content.goBackStyle]}
            />
          </TouchableOpacity>
        )}
      </View>
    </ScrollView>
  )
}

/** The picture at an address, or the view's own where there is none or it does not come */
function Picture({
  source,
  size,
  style,
  children,
}: {
  source?: PictureSource
  /**
   * Goes before the style, which can therefore override it. An image from an address has no size
   * of its own in React Native and would not show without one.
   */
  size: { width: number; height: number }
  /**
   * Reaches only the image from the address; the fallback drawing has to bring its own style.
   */
  style?: StyleProp<ImageStyle>
  children: ReactNode
}) {
  // Holds the address that failed rather than a flag, so a different address is tried at once.
  // After "a" fails, "b" is still loaded, but "a" is not asked for again while this stays the last
  // failure.
  const [broken, setBroken] = useState<string>()
  const uri = source?.uri
  if (!uri || uri === broken) return children
  return (
    <Image
      source={{ uri }}
      resizeMode="contain"
      onError={() => setBroken(uri)}
      style={[size, style]}
    />
  )
}

/**
 * The content grows to at least the height of the page, which gives upperPart and lowerPart free
 * room to share 55 to 45. Only the room left over is shared, so on a window that is too short
 * nothing is added and the page scrolls.
 */
const styles = StyleSheet.create({
  page: { flex: 1, width: '100%' },
  content: { flexGrow: 1, paddingBottom: 16 },
  pictures: { alignItems: 'center' },
  upperPart: { flexGrow: 55, justifyContent: 'center' },
  texts: { alignItems: 'center' },
  lowerPart: { flexGrow: 45 },
  title: { fontSize: 26, lineHeight: 32, textAlign: 'center', paddingHorizontal: 16 },
  tightTitle: { fontSize: 22, lineHeight: 26 },
  description: { fontSize: 16, lineHeight: 22, textAlign: 'center' },
  tightDescription: { fontSize: 14, lineHeight: 18 },
  buttonRow: { width: '100%', alignItems: 'center', paddingHorizontal: 16 },
  button: { maxWidth: '100%', height: undefined, minHeight: 40, paddingVertical: 8 },
  buttonTitle: { paddingHorizontal: 32, letterSpacing: 0.5 },
  goBack: { paddingHorizontal: 16, paddingVertical: 8 },
  goBackText: { textAlign: 'center', textDecorationLine: 'underline' },
})
