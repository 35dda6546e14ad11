/*
 * Fills the page when a search has brought nothing to show, with a title, perhaps a hint, and one
 * button. Whether `onSearchAgain` is given decides everything: with it the page speaks of a
 * failure and offers another try, without it the page names the text that found nothing and leads
 * back to shopping.
 */
import { Heading } from '@qv/mobile-ui/base/Heading'
import { useAnnounced } from '@qv/mobile-ui/base/useAnnounced'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native'
import { FontFamily } from '../look/FontFamily'
import { searchColors } from '../look/searchTheme'
import { type SearchLabels, searchTexts } from './searchTexts'

type Props = {
  /**
   * Shown in the title only when nothing was found; after a failure it is left out.
   */
  searchText: string
  /**
   * Not reachable while `onSearchAgain` is given, since the one button then tries again.
   */
  onShoppingBtnClick: () => void
  /** Given when nobody knows whether there is anything, since the search has failed */
  onSearchAgain?: () => void
  contentStackData?: SearchLabels
  isLightTheme?: boolean
}

/** Nothing was found, or the search has failed. */
export function ZeroResult({
  searchText,
  onShoppingBtnClick,
  onSearchAgain,
  contentStackData,
  isLightTheme,
}: Props) {
  const colors = searchColors(isLightTheme)
  const texts = searchTexts(contentStackData)
  // Both shared texts are read on every render, even if unused, because hooks must not depend on a
  // condition.
  const failed = useSharedText('genericErrorMessage', 'That did not work. Please try again.')
  const tryAgain = useSharedText('tryAgain', 'Try again')
  // For 'milk' the title ends in "milk" within quotes. It must not say that nothing was found
  // after a failure, as that is not known then.
  const title = onSearchAgain ? failed : `${texts.we_could_not_find_anything} "${searchText}"`
  // Gets the very title that is drawn, so what is announced and what is seen agree.
  useAnnounced(title)
  // The button's label and its action hang on the same prop and must be changed together. Its two
  // colours change places in the dark theme, which keeps the label readable.
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <View role="alert" style={styles.heading}>
        <Heading style={[styles.title, { color: colors.primaryText }]}>{title}</Heading>
      </View>
      {!onSearchAgain && (
        <Text style={[styles.message, { color: colors.secondaryText }]}>
          {texts.try_search_for_different_term}
        </Text>
      )}
      <Pressable
        accessibilityRole="button"
        style={[styles.button, { backgroundColor: colors.black }]}
        onPress={onSearchAgain ?? onShoppingBtnClick}
      >
        <Text style={[styles.buttonText, { color: colors.white01 }]}>
          {onSearchAgain ? tryAgain : texts.keep_shopping}
        </Text>
      </Pressable>
    </ScrollView>
  )
}

/**
 * `flexGrow` lets short content sit in the middle of the page, while longer content grows past it
 * and scrolls.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    paddingHorizontal: 24,
    paddingVertical: 32,
  },
  // Breaks a word that is longer than the page.
  heading: { maxWidth: '100%' },
  title: { textAlign: 'center', fontFamily: FontFamily.primary_bold, fontSize: 18, lineHeight: 26 },
  message: {
    textAlign: 'center',
    fontFamily: FontFamily.primary_regular,
    fontSize: 14,
    lineHeight: 20,
  },
  button: {
    minHeight: 48,
    justifyContent: 'center',
    marginTop: 8,
    paddingHorizontal: 32,
    paddingVertical: 8,
    borderRadius: 4,
  },
  buttonText: {
    textAlign: 'center',
    textTransform: 'uppercase',
    fontFamily: FontFamily.primary_bold,
    fontSize: 14,
    lineHeight: 20,
  },
})
