/*
 * Lays out one slide of the introduction: three rows of icon, title and subtitle, then a button.
 * Each kind in the fixed list is also the prefix of the text keys its row reads, so `restore`
 * leads to `restore_imageConnection`, `restore_title` and `restore_subtitle`; the content query
 * must keep that pattern. The slide holds no state: the caller decides whether the button works
 * and what it does.
 */
import type { DeviceColors } from '@qv/device-records/palette/deviceColors'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { OnboardingTexts } from './corvessaOnboardingPage'
import { OnboardingSlide } from './OnboardingSlide'

type Props = {
  /**
   * The headline and the button text have defaults from `onboardingTexts`. The pictures, titles
   * and subtitles of the rows have none and may be missing.
   */
  texts: OnboardingTexts['routine']
  deviceColors: DeviceColors
  foot: ReactNode
  /**
   * Only disables the button. It is drawn either way, so the layout stays the same.
   */
  canTry: boolean
  onTry: () => void
}

/** The three kinds of routines, and one to try. */
export const RoutineSlide = ({ texts, deviceColors, foot, canTry, onTry }: Props) => (
  <OnboardingSlide
    label="corvessa-onboarding-routine"
    headline={texts.headline}
    background={texts.background_imageConnection}
    deviceColors={deviceColors}
    foot={foot}
  >
    <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
      {(['restore', 'revitalize', 'recover'] as const).map(kind => (
        <View key={kind} style={styles.row}>
          <Image
            source={pictureSource(texts[`${kind}_imageConnection`])}
            tintColor={deviceColors.primaryA}
            contentFit="contain"
            style={styles.icon}
          />
          <View style={styles.texts}>
            <Heading style={styles.title}>{texts[`${kind}_title`]}</Heading>
            <ContentText style={styles.subtitle}>{texts[`${kind}_subtitle`]}</ContentText>
          </View>
        </View>
      ))}
      <QVButton
        block
        btnText={texts.try_routine_button_text}
        btnAccessibilityLabel="corvessa-onboarding-try"
        btnStyles={styles.button}
        disabled={!canTry}
        onPress={onTry}
      />
    </ScrollView>
  </OnboardingSlide>
)

/**
 * `flexGrow` lets short content fill the scroll view, which gives `justifyContent` room to centre
 * it; taller content scrolls.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'center', gap: 28, padding: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  icon: { width: 60, height: 60 },
  texts: { flex: 1, gap: 4 },
  title: { ...textStyles.bodyLargeBold, color: colors.primaryBlack },
  subtitle: { ...textStyles.bodyMedium, color: colors.primaryBlack },
  button: { marginTop: 12 },
})
