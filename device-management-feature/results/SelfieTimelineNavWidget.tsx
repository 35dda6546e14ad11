/*
 * Draws a card whose words and picture come from editable content, and opens the selfie timeline
 * when it is pressed. The content alone decides whether the card appears, so a page can place it
 * without a condition of its own.
 */
import { usePartContent } from '@qv/device-records/partContent'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { ChevronRightIcon } from '@qv/mobile-ui/icons/arrowIcons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { pictureSource } from '@qv/services/content/picture'
import { useNavigation } from '@react-navigation/native'
import { Image } from 'expo-image'
import { Pressable, StyleSheet, View } from 'react-native'
import { logDeviceEvent } from '../deviceLog'
import { SELFIE_CARD } from './treatmentCompletePage'

/** Invites to a selfie, which shows over time what the treatments do. */
export function SelfieTimelineNavWidget() {
  const navigation = useNavigation()
  const { fields } = usePartContent(SELFIE_CARD, 'SelfieTimelineNavigationWidget')
  // One of the two texts is enough for a card; without both there would be only an arrow to press.
  // The return has to stay below the hooks, which must run in the same order on each render.
  if (!fields.header_text && !fields.body_text) return null

  function open() {
    const source = 'SelfieTimelineNavigationWidget'
    // No device is passed, as the card does not know which one the treatment was done with.
    logDeviceEvent('Selfie_Timeline_Navigation_Widget_Press', source, {})
    navigation.navigate('SELFIE_TIMELINE_STACK', {})
  }

  // May be empty, in which case the texts take up the room of the picture.
  const picture = pictureSource(fields.display_imageConnection)
  return (
    <Pressable
      role="button"
      onPress={open}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
      {...accessibility('selfie-timeline-card')}
    >
      {picture && <Image source={picture} contentFit="cover" style={styles.picture} />}
      <View style={styles.texts}>
        <ContentText style={styles.header}>{fields.header_text}</ContentText>
        <ContentText style={styles.body}>{fields.body_text}</ContentText>
      </View>
      <ChevronRightIcon size={24} color={colors.black} />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    backgroundColor: colors.white,
  },
  pressed: { opacity: 0.6 },
  picture: { width: 80, height: 80, borderRadius: 4 },
  texts: { flex: 1, gap: 4 },
  header: { ...textStyles.bodyXLargeBold, color: colors.primaryBlack },
  body: { ...textStyles.bodyMedium, color: colors.primaryBlack },
})
