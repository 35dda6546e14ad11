import { Heading } from '@qv/mobile-ui/base/Heading'
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native'
import { FontFamily } from '../look/FontFamily'
import { searchColors } from '../look/searchTheme'
import { type SearchLabels, searchTexts } from './searchTexts'

type Props = {
  searchText: string
  onShoppingBtnClick: () => void
  contentStackData?: SearchLabels
  isLightTheme?: boolean
}

/** Nothing was found. */
export function ZeroResult({
  searchText,
  onShoppingBtnClick,
  contentStackData,
  isLightTheme,
}: Props) {
  const colors = searchColors(isLightTheme)
  const texts = searchTexts(contentStackData)
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <View role="alert">
        <Heading style={[styles.title, { color: colors.primaryText }]}>
          {`${texts.we_could_not_find_anything} "${searchText}"`}
        </Heading>
      </View>
      <Text style={[styles.message, { color: colors.secondaryText }]}>
        {texts.try_search_for_different_term}
      </Text>
      <Pressable
        accessibilityRole="button"
        style={[styles.button, { backgroundColor: colors.black }]}
        onPress={onShoppingBtnClick}
      >
        <Text style={[styles.buttonText, { color: colors.white01 }]}>{texts.keep_shopping}</Text>
      </Pressable>
    </ScrollView>
  )
}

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
