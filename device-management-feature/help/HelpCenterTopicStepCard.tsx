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
  const [isPlaying, setIsPlaying] = useState(false)
  return (
    <View style={styles.step}>
      <View style={styles.row}>
        <Text numberOfLines={1} adjustsFontSizeToFit style={styles.number}>
          {stepNumber + 1}.
        </Text>
        <Text style={styles.text}>{topicStep.text}</Text>
      </View>
      <View style={styles.media}>
        {topicStep.imageUrl && <HelpPicture address={topicStep.imageUrl} />}
        <HelpVideo
          media={topicStep}
          title={topicStep.text}
          isPlaying={isPlaying}
          onPlayingChange={setIsPlaying}
          playSize={60}
        />
      </View>
    </View>
  )
}

const column = 25
const text = { ...textStyles.bodyMedium, color: colors.primaryBlack }

const styles = StyleSheet.create({
  step: { gap: 12, backgroundColor: colors.white },
  row: { flexDirection: 'row' },
  number: { ...text, width: column },
  text: { ...text, flex: 1 },
  media: { gap: 12, marginLeft: column },
})
