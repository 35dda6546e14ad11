/*
 * Shows one numbered step of a help topic: its text, and below it a picture or video if it has
 * one. The text is split off and the remaining fields go to the video component as they are.
 */
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { HelpPicture } from './HelpPicture'
import { HelpVideo } from './HelpVideo'
import type { HelpTopicStep } from './helpTopics'

type Props = {
  /** From 0 */
  stepNumber: number
  topicStep: HelpTopicStep
}

export function HelpCenterTopicStepCard({ stepNumber, topicStep }: Props) {
  // Each step has its own flag, so starting one video does not stop another.
  const [isPlaying, setIsPlaying] = useState(false)
  // What remains counts as media by its keys, so an absent field has to be left out of the step: a
  // key holding undefined would still draw the media block.
  const { text, ...media } = topicStep
  return (
    <View style={styles.step}>
      <View style={styles.row}>
        <Text numberOfLines={1} adjustsFontSizeToFit style={styles.number}>
          {stepNumber + 1}.
        </Text>
        <Text style={styles.text}>{text}</Text>
      </View>
      {Object.keys(media).length > 0 && (
        <View style={styles.media}>
          {media.imageUrl && <HelpPicture address={media.imageUrl} />}
          <HelpVideo
            media={media}
            title={text}
            isPlaying={isPlaying}
            onPlayingChange={setIsPlaying}
            playSize={60}
          />
        </View>
      )}
    </View>
  )
}

/**
 * Width of the number and left margin of the media, which keeps both in line with the text.
 */
const column = 25
const textStyle = { ...textStyles.bodyMedium, color: colors.primaryBlack }

const styles = StyleSheet.create({
  step: { gap: 12, backgroundColor: colors.white },
  row: { flexDirection: 'row' },
  number: { ...textStyle, width: column },
  text: { ...textStyle, flex: 1 },
  media: { gap: 12, marginLeft: column },
})
