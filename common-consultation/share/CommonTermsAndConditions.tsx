/*
 * Shows a page with a header and a scrolling list of terms, each a title with two paragraphs. It
 * holds no state: the terms come from the caller, and both ways out, the arrow and the back key,
 * call the same function.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { useBackKeyCloses } from '@qv/mobile-ui/overlay/dialog'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { Fields } from '../answers/ConsultationQuestion'

type Props = {
  /**
   * May be missing or null, in which case the page shows its header above an empty list.
   */
  data?: Fields<{ title: string; description1: string; description2: string }>[] | null
  title: string
  /**
   * Has to take this page away, as the page can't close itself.
   */
  navigateToMailModal: () => void
}

/** The terms of sharing by mail. */
export function CommonTermsAndConditions({ data, title, navigateToMailModal }: Props) {
  // Makes the back key do what the arrow does, so that the person returns to the mail and doesn't
  // leave the screen beneath.
  useBackKeyCloses(navigateToMailModal)
  return (
    <SafeArea style={styles.page}>
      <PeltoHeader title={title} left={<BackArrow pressHandler={() => navigateToMailModal()} />} />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.list}>
        {data?.map((term, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the terms keep their order
          <View key={index} style={styles.term}>
            <Heading style={styles.title}>{term.title}</Heading>
            <ContentText style={styles.text}>{term.description1}</ContentText>
            <ContentText style={styles.text}>{term.description2}</ContentText>
          </View>
        ))}
      </ScrollView>
    </SafeArea>
  )
}

/**
 * The colour follows the spread text style, so it wins over one set there.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  list: { gap: 24, padding: 20 },
  term: { gap: 8 },
  title: { ...textStyles.bodyLargeBold, color: colors.primaryBlack },
  text: { ...textStyles.bodyMedium, color: colors.primaryBlack },
})
