/*
 * Shows one help topic as a title that opens on a press, with its texts, picture, video and steps
 * below in a fixed order. Whether it is open belongs to the owner, which hears of presses through
 * onToggle; whether its video plays is kept here. The body is mounted only while the card is open
 * and leaves its media to the picture, video and step components.
 */
import { ChevronDownIcon } from '@qv/mobile-ui/icons/arrowIcons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useState } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { HelpCenterTopicStepCard } from './HelpCenterTopicStepCard'
import { HelpPicture } from './HelpPicture'
import { HelpVideo } from './HelpVideo'
import type { HelpTopic } from './helpTopics'

type Props = {
  /**
   * Apart from the title its parts may be missing, and a missing one is left out of the body.
   */
  topic: HelpTopic
  /** Of its row; ends the test identifiers */
  idx: number
  /** Of its heading */
  level: 2 | 3
  /**
   * Decided by the list; the card cannot open itself.
   */
  isOpen: boolean
  onToggle: () => void
}

/** One topic: its title, and after a press on it all that it says. */
export function HelpCenterTopicCard({ topic, idx, level, isOpen, onToggle }: Props) {
  // Kept while the card is closed
  const [isPlaying, setIsPlaying] = useState(false)
  // Matches the condition under which HelpVideo draws something. Without a video its wrapper stays
  // in the tree but is taken out of the layout, or the column would show a double gap there.
  const hasVideo = topic.videoUrl || topic.youTubeVideoId
  // In row 4 the part "step" gives "devices-help-center-topic-step-4". The steps of one topic
  // share that identifier.
  const identify = (part: string) => accessibility(`devices-help-center-topic-${part}-${idx}`)
  // Closing unmounts the player while isPlaying survives, so a card closed during its video mounts
  // the player again when reopened. The heading role sits around the button rather than on it,
  // which lets a screen reader find the title as a heading and still announce a button with its
  // expanded state.
  return (
    <View style={styles.card} {...identify('container')}>
      <View role="heading" aria-level={level}>
        <Pressable
          accessibilityRole="button"
          aria-expanded={isOpen}
          onPress={onToggle}
          style={({ pressed }) => [styles.head, pressed && styles.pressed]}
          {...identify('expand-btn')}
        >
          <Text style={styles.title} {...identify('title')}>
            {topic.title}
          </Text>
          <ChevronDownIcon size={24} color={colors.primaryBlack} style={isOpen && styles.turned} />
        </Pressable>
      </View>
      {isOpen && (
        <View style={styles.content}>
          {topic.preText && (
            <Text style={styles.text} {...identify('pretext')}>
              {topic.preText}
            </Text>
          )}
          {topic.imageUrl && <HelpPicture address={topic.imageUrl} {...identify('image')} />}
          <View style={!hasVideo && styles.nothing} {...identify('video')}>
            <HelpVideo
              media={topic}
              title={topic.title}
              isPlaying={isPlaying}
              onPlayingChange={setIsPlaying}
              playSize={64}
            />
          </View>
          {topic.steps?.map((step, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: steps keep their places
            <View key={index} {...identify('step')}>
              <HelpCenterTopicStepCard stepNumber={index} topicStep={step} />
            </View>
          ))}
          {topic.postText && (
            <Text style={styles.text} {...identify('post')}>
              {topic.postText}
            </Text>
          )}
        </View>
      )}
    </View>
  )
}

/**
 * The title's flex of 1 pushes the arrow to the edge and lets a long title wrap.
 */
const styles = StyleSheet.create({
  card: { backgroundColor: colors.white },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingVertical: 12,
    paddingHorizontal: 20,
  },
  pressed: { opacity: 0.6 },
  title: { ...textStyles.bodyMediumBold, flex: 1, color: colors.primaryBlack },
  turned: { transform: [{ rotate: '180deg' }] },
  content: { gap: 16, paddingHorizontal: 20, paddingBottom: 24 },
  /** Takes no part in the gaps. */
  nothing: { position: 'absolute' },
  text: { ...textStyles.bodyMedium, color: colors.primaryBlack },
})
