/*
 * Lists earlier searches below the field, with a button that clears them. It keeps no state: the
 * terms come from the caller, and a press on a row goes back through `setSearchPhrase` and
 * `onSearch`.
 */
import { Heading } from '@qv/mobile-ui/base/Heading'
import { SearchIcon } from '@qv/mobile-ui/icons/objectIcons'
import { Logger } from '@qv/services/logging/Logger'
import { Keyboard, Pressable, StyleSheet, Text, View } from 'react-native'
import { FontFamily } from '../look/FontFamily'
import { searchColors } from '../look/searchTheme'
import { DropDown } from './DropDown'
import { SearchRow } from './SearchRow'
import { type SearchLabels, searchTexts } from './searchTexts'

type Props = {
  /**
   * Must hold no term twice, as the term is the key of its row.
   */
  recentSearchList: string[]
  /**
   * Does the clearing itself; nothing is removed or hidden here.
   */
  clearAllItem: (isCleared: true) => void
  setSearchPhrase: (text: string) => void
  onSearch: (text: string) => void
  /**
   * The heading comes as finished text, while the label of the button is looked up in
   * `contentStackData`.
   */
  RecentSearchLabel: string
  contentStackData?: SearchLabels
  isLightTheme?: boolean
}

export function RecentSearchList({
  recentSearchList,
  clearAllItem,
  setSearchPhrase,
  onSearch,
  RecentSearchLabel,
  contentStackData,
  isLightTheme,
}: Props) {
  const colors = searchColors(isLightTheme)

  // Fills the field before searching, so that it shows the term that was pressed. `onSearch` comes
  // last because `ProductSearch` closes this list in it.
  function search(term: string) {
    setSearchPhrase(term)
    Keyboard.dismiss()
    Logger.event('recentSearch', 'RecentSearchList', { searchKeyword: term })
    onSearch(term)
  }

  // The header is drawn for an empty list too; `ProductSearch` avoids that by showing this only
  // when there are terms.
  return (
    <DropDown testID="recent-search-list">
      <View style={styles.header}>
        <Heading style={[styles.title, { color: colors.primaryText }]}>{RecentSearchLabel}</Heading>
        <Pressable
          accessibilityRole="button"
          testID="clear-recent-search"
          style={styles.clear}
          onPress={() => clearAllItem(true)}
        >
          <Text style={[styles.clearText, { color: colors.primaryText }]}>
            {searchTexts(contentStackData).clear_all}
          </Text>
        </Pressable>
      </View>
      {recentSearchList.map(term => (
        <SearchRow
          key={term}
          picture={<SearchIcon size={20} color={colors.secondaryText} />}
          isLightTheme={isLightTheme}
          onPress={() => search(term)}
        >
          {term}
        </SearchRow>
      ))}
    </DropDown>
  )
}

/**
 * The title may shrink, so a long one wraps and leaves room for the button.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  title: { flexShrink: 1, fontFamily: FontFamily.primary_bold, fontSize: 16, lineHeight: 24 },
  clear: { minHeight: 44, justifyContent: 'center' },
  clearText: {
    fontFamily: FontFamily.primary_regular,
    fontSize: 14,
    lineHeight: 20,
    textDecorationLine: 'underline',
  },
})
