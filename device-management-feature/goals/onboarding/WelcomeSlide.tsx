/*
 * Shows the welcome message with a button that starts a video over the slide. The state `video`
 * ties the parts together: a press sets it to `shown`, the end or closing of the video to
 * `hidden`, and a failure to `failed`, which adds a message below the button. The slide stays
 * mounted under the running video, but is wrapped in `OutOfReach` and hidden from assistive
 * technology meanwhile.
 */
import type { DeviceColors } from '@qv/device-records/palette/deviceColors'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { PlayIcon } from '@qv/mobile-ui/icons/treatmentIcons'
import { FailureMessage } from '@qv/mobile-ui/page/FailureMessage'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { OutOfReach } from '@qv/platform/outOfReach'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { pictureSource } from '@qv/services/content/picture'
import { Logger } from '@qv/services/logging/Logger'
import { Image } from 'expo-image'
import { type ReactNode, useState } from 'react'
import { Pressable, ScrollView, StyleSheet, View } from 'react-native'
import type { OnboardingTexts } from './corvessaOnboardingPage'
import { OnboardingSlide } from './OnboardingSlide'
import { WelcomeVideo } from './WelcomeVideo'

type Props = {
  texts: OnboardingTexts
  deviceColors: DeviceColors
  /**
   * When this turns false a running video is closed. Coming back does not start it again.
   */
  isInView: boolean
  foot: ReactNode
}

export function WelcomeSlide({ texts, deviceColors, isInView, foot }: Props) {
  const { welcome, assets } = texts
  // Spoken name of the button when the content brings no `video_label`.
  const play = useSharedText('playVideo', 'Play the video')
  const [video, setVideo] = useState<'shown' | 'hidden' | 'failed'>('hidden')
  // State set during rendering makes React render again at once, so the video does not linger
  // after the slide has left the view. The test for `shown` keeps this from looping and leaves
  // `failed` as it is.
  if (!isInView && video === 'shown') setVideo('hidden')
  // Undefined when the content has no video; then neither the button nor the player is rendered.
  const address = pictureSource(welcome.videoConnection)?.uri
  const icon = pictureSource(assets.play_icon_pngConnection)
  // Testing the address here also narrows its type, so it can be handed to `WelcomeVideo` as a
  // plain string.
  const isShown = video === 'shown' && address !== undefined

  return (
    <View style={styles.page}>
      <OutOfReach when={isShown}>
        <View aria-hidden={isShown} style={styles.page}>
          <OnboardingSlide
            label="corvessa-onboarding-welcome"
            headline={welcome.headline}
            background={welcome.background_imageConnection}
            deviceColors={deviceColors}
            foot={foot}
          >
            <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
              <ContentText style={styles.message}>{welcome.welcome_message_text}</ContentText>
              {address && (
                <Pressable
                  accessibilityRole="button"
                  accessibilityLabel={welcome.video_label || play}
                  onPress={() => setVideo('shown')}
                  style={styles.play}
                  {...accessibility('corvessa-onboarding-play')}
                >
                  <View style={styles.disc}>
                    {icon ? (
                      <Image
                        source={icon}
                        tintColor={deviceColors.primaryA}
                        contentFit="contain"
                        style={styles.icon}
                      />
                    ) : (
                      <PlayIcon size={32} color={deviceColors.primaryA} />
                    )}
                  </View>
                  <ContentText style={[styles.label, { color: deviceColors.primaryA }]}>
                    {welcome.video_label}
                  </ContentText>
                </Pressable>
              )}
              {video === 'failed' && <FailureMessage />}
            </ScrollView>
          </OnboardingSlide>
        </View>
      </OutOfReach>
      {isShown && (
        <WelcomeVideo
          address={address}
          poster={pictureSource(welcome.video_poster_imageConnection)}
          accessibilityLabel={welcome.video_label}
          onClose={() => setVideo('hidden')}
          onFailure={reason => {
            // The reason and the address go to the log only; `FailureMessage` is given neither.
            Logger.error(
              'The welcome video cannot be played',
              'CorvessaOnboardingScreen',
              new Error(reason),
              { address },
            )
            // Takes the player away and shows the message. The button remains, and another press
            // replaces `failed` with `shown`, which removes the message and mounts a new player.
            setVideo('failed')
          }}
        />
      )}
    </View>
  )
}

/**
 * The disc's radius is half its side, which makes it a circle. An icon from the content may fill
 * all 64 points of it, while the built-in one is 32 and leaves a rim.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, alignItems: 'center', gap: 28, paddingHorizontal: 20 },
  message: { ...textStyles.bodyLarge, textAlign: 'center', color: colors.primaryBlack },
  play: { alignItems: 'center', gap: 8 },
  disc: {
    width: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 32,
    backgroundColor: colors.white,
  },
  icon: { width: 64, height: 64 },
  label: textStyles.bodyMediumBold,
})
