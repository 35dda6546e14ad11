/*
 * Shows a video's thumbnail with a play button and puts the player in its place after a press. The
 * owner holds whether it plays; readiness and failure are kept here. A press on play resets both,
 * the player then reports that it is ready, has ended or has failed, and the last two return to
 * the thumbnail. After a failure a link offers the same video outside the app.
 */
import { TextLink } from '@qv/mobile-ui/alerts/TextLink'
import { Spinner } from '@qv/mobile-ui/base/Spinner'
import { vectorIcon } from '@qv/mobile-ui/icons/vectorIcon'
import { FailureMessage } from '@qv/mobile-ui/page/FailureMessage'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { openAddress } from '@qv/platform/openAddress'
import { Video } from '@qv/platform/video'
import { YouTubeVideo } from '@qv/platform/youtubeVideo'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { Logger } from '@qv/services/logging/Logger'
import { useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { HelpPicture } from './HelpPicture'
import type { HelpMedia } from './helpTopics'

type Props = {
  media: HelpMedia
  /** What the video is about */
  title: string
  /**
   * Kept by the owner, so it can outlive this component.
   */
  isPlaying: boolean
  onPlayingChange: (isPlaying: boolean) => void
  /** Of the play button */
  playSize: number
}

const PlayIcon = vectorIcon({
  solid: 'M8.5 6.2v11.6c0 .6.7 1 1.2.6l8.4-5.8c.4-.3.4-.9 0-1.2L9.7 5.6c-.5-.4-1.2 0-1.2.6z',
})

/** A picture of the video, and the video after a press on it. */
export function HelpVideo({ media, title, isPlaying, onPlayingChange, playSize }: Props) {
  const { videoThumbnailUrl, videoUrl, youTubeVideoId } = media
  const play = useSharedText('playVideo', 'Play the video')
  const watchOutside = useSharedText('openVideo', 'Open the video in the browser')
  // Matters only while playing: until it is true a spinner shows.
  const [isReady, setIsReady] = useState(false)
  const [hasFailed, setHasFailed] = useState(false)
  // A file address wins over a YouTube id, and the player below is chosen in the same order. The
  // id is encoded so that odd characters cannot alter the address.
  const address =
    videoUrl ??
    (youTubeVideoId && `https://www.youtube.com/watch?v=${encodeURIComponent(youTubeVideoId)}`)
  // Stands after the hooks, whose order must not change if the media do.
  if (!address) return null

  const disc = [styles.disc, { width: playSize, height: playSize }]
  // Clears what the last attempt left behind; otherwise an old failure message would stay under
  // the new player and the spinner would be skipped.
  const start = () => {
    setIsReady(false)
    setHasFailed(false)
    onPlayingChange(true)
  }
  // Shared by both kinds of player, so a file and a YouTube video end and fail alike.
  const player = {
    accessibilityLabel: title,
    onReady: () => setIsReady(true),
    onEnd: () => onPlayingChange(false),
    // The reason goes to the log only; the reader sees a general message and the link.
    onFailure(reason: string) {
      Logger.error('A help video cannot be played', 'HelpVideo', new Error(reason), { address })
      setHasFailed(true)
      onPlayingChange(false)
    },
  }
  // A rejection is caught and logged here, as the press handler has nobody to pass it to.
  const open = () =>
    openAddress(address).catch((error: unknown) =>
      Logger.error('A help video cannot be opened', 'HelpVideo', error, { address }),
    )

  // The player is mounted at once, above the spinner, because only it can report that it is ready.
  return (
    <View>
      <HelpPicture address={videoThumbnailUrl}>
        {isPlaying ? (
          <>
            {!isReady && (
              <View style={[StyleSheet.absoluteFill, styles.centred]}>
                <View style={disc}>
                  <Spinner size="m" />
                </View>
              </View>
            )}
            <View style={StyleSheet.absoluteFill}>
              {videoUrl ? (
                <Video address={videoUrl} {...player} />
              ) : (
                youTubeVideoId && <YouTubeVideo videoId={youTubeVideoId} {...player} />
              )}
            </View>
          </>
        ) : (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`${play}: ${title}`}
            onPress={start}
            style={[StyleSheet.absoluteFill, styles.centred]}
          >
            <View style={disc}>
              <PlayIcon size={playSize / 2} color={colors.primaryBlack} />
            </View>
          </Pressable>
        )}
      </HelpPicture>
      {hasFailed && (
        <>
          <FailureMessage />
          <TextLink
            text={watchOutside}
            onPress={open}
            textStyle={textStyles.bodyMedium}
            label="devices-help-center-open-video"
          />
        </>
      )}
    </View>
  )
}

/**
 * The radius of 32 is half of the largest play size in use, 64; at 60 it exceeds the half and
 * still gives a circle. The last two digits of the colour make it about 90% opaque.
 */
const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 32,
    backgroundColor: '#FFFFFFE6',
  },
})
