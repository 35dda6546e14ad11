/*
 * Lays out the help page: a header with a close button, the topics, and a foot if there is a note.
 * The route's parameters say what is shown, and the list does its own loading, so the header stays
 * usable while topics load or fail.
 */
import { CloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { PageFoot } from '@qv/mobile-ui/page/PageFoot'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { StyleSheet, Text, View } from 'react-native'
import { closeStack } from '../navigation/closeStack'
import { HelpCenterCategory } from './HelpCenterCategory'
import type { HelpRoutes } from './helpRoutes'

/** Help topics, above the page that they were opened from. */
export function HelpScreen({ navigation, route }: NativeStackScreenProps<HelpRoutes, 'HELP'>) {
  // Each parameter may be missing, as may the whole object. Without categories the list is simply
  // empty.
  const { title, helpCategories = [], footerText, grouped = false } = route.params ?? {}
  return (
    <SafeArea edges={['top', 'bottom']} style={styles.page} {...accessibility('help-center')}>
      <PeltoHeader
        title={title}
        left={<CloseButton pressHandler={() => closeStack(navigation)} />}
      />
      <View style={styles.topics}>
        <HelpCenterCategory categoryNames={helpCategories} grouped={grouped} />
      </View>
      {!!footerText && (
        <PageFoot>
          <Text style={styles.note}>{footerText}</Text>
        </PageFoot>
      )}
    </SafeArea>
  )
}

/**
 * The flex of 1 on topics gives the list the height left between header and foot.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  topics: { flex: 1, backgroundColor: colors.primaryGray },
  note: { ...textStyles.bodySmall, color: colors.primaryBlack },
})
