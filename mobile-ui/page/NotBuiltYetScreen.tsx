import { accessibility } from '@pelto/services/accessibility'
import { useRoute } from '@react-navigation/native'
import { StyleSheet, Text, View } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import { BackArrow } from '../header/HeaderButtons'
import { PeltoHeader } from '../header/PeltoHeader'
import { colors } from '../tokens/colors'
import { textStyles } from '../tokens/typography'

/** Stands in for every feature that does not exist yet. */
export function NotBuiltYetScreen() {
  const { name } = useRoute()
  return (
    <SafeAreaView style={styles.screen} {...accessibility('not-built-yet')}>
      <PeltoHeader left={<BackArrow />} />
      <View style={styles.message}>
        <Text style={styles.title}>Not here yet</Text>
        <Text style={styles.text}>“{name}” is still being built.</Text>
      </View>
    </SafeAreaView>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  message: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 40, gap: 12 },
  title: { ...textStyles.headlineLarge_H4, color: colors.primaryBlack },
  text: { ...textStyles.bodyLarge, color: colors.neutral70, textAlign: 'center' },
})
