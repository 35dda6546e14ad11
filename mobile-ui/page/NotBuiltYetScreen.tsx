/*
 * Shows a centred "coming soon" message in one of two frames, chosen by the kind of navigator the
 * route sits in. The texts come from the shared CMS texts, with English defaults.
 */
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useNavigation, useRoute } from '@react-navigation/native'
import { StyleSheet, Text, View } from 'react-native'
import { Heading } from '../base/Heading'
import { BackArrow } from '../header/HeaderButtons'
import { PeltoHeader } from '../header/PeltoHeader'
import { SafeArea } from '../safeArea/SafeArea'
import { colors } from '../tokens/colors'
import { textStyles } from '../tokens/typography'
import { TabPage } from './TabPage'

/** Stands in for every feature that does not exist yet, in the frame that its place has. */
export function NotBuiltYetScreen() {
  // Goes into the test identifier, which tells the places apart: a route "Rewards" gives
  // `not-built-yet-Rewards`.
  const { name } = useRoute()
  // Asks the navigator that holds this screen; without a state it counts as no tab.
  const isTab = useNavigation().getState()?.type === 'tab'
  const title = useSharedText('comingSoon', 'Coming soon')
  const text = useSharedText('comingSoonMessage', 'We’re getting this part of Pelto ready for you.')
  const message = (
    <View style={styles.message} {...accessibility(`not-built-yet-${name}`)}>
      <Heading level={1} style={styles.title}>
        {title}
      </Heading>
      <Text style={styles.text}>{text}</Text>
    </View>
  )
  // A tab gets the tab frame, without the back arrow that the other frame adds. The hooks stay
  // above this return, since React needs them in the same order on each render.
  if (isTab) return <TabPage>{message}</TabPage>
  return (
    <SafeArea style={styles.screen}>
      <PeltoHeader left={<BackArrow />} />
      {message}
    </SafeArea>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  message: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 40, gap: 12 },
  title: { ...textStyles.headlineLarge_H4, textAlign: 'center', color: colors.primaryBlack },
  text: { ...textStyles.bodyLarge, textAlign: 'center', color: colors.neutral70 },
})
