import type { ApolloClient } from '@apollo/client'
import type { MarketCommerceSettings } from '@qv/dralm-api/search/searchRecords'
import { ActivityIndicator } from '@qv/mobile-ui/overlay/ActivityIndicator'
import { storage } from '@qv/platform/storage'
import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react'
import { type ColorValue, StyleSheet, View } from 'react-native'
import { RecentSearchList } from './RecentSearchList'
import { SearchBox } from './SearchBox'
import { SuggestionList } from './SuggestionList'
import { type SearchLabels, searchTexts } from './searchTexts'
import { useRecentSearches } from './useRecentSearches'
import { useSuggestions } from './useSuggestions'

type Props = {
  maraltConfig?: MarketCommerceSettings
  graphQlClient?: ApolloClient
  showCancelBtn?: boolean
  contentStackData?: SearchLabels
  searchBoxBgColor?: ColorValue
  isLightTheme?: boolean
  onSearchCancelBtnClick: () => void
  /** Somebody wants to see what there is for a text. */
  onSearchCompleted: (text: string) => void
  /** Whether something is open below the field, which then has the page to itself */
  setIsFocus: (isOpen: boolean) => void
  onSearchTextClick?: (text: string) => void
  /** A change of it empties the field. */
  clearSearchOnCancel?: unknown
  onSuggestionClick?: (sku: string) => void
}

/** The search field, with what was looked for before and what might be meant now */
export function ProductSearch({
  maraltConfig,
  graphQlClient,
  showCancelBtn,
  contentStackData,
  searchBoxBgColor = '#FFFFFF',
  isLightTheme,
  onSearchCancelBtnClick,
  onSearchCompleted,
  setIsFocus,
  onSearchTextClick,
  clearSearchOnCancel,
  onSuggestionClick,
}: Props) {
  const [text, setText] = useState('')
  const [isOpen, setIsOpen] = useState(false)
  const recent = useRecentSearches()
  const { suggested, isTyping, suggest } = useSuggestions(graphQlClient, maraltConfig)
  const texts = searchTexts(contentStackData)
  const hasRecent = recent.terms.length > 0
  const hasText = text !== ''
  // The page must not give way to nothing, as when another person's searches go.
  const isShown = isOpen && (hasText || hasRecent)

  const report = useEffectEvent((isShown: boolean) => setIsFocus(isShown))
  useLayoutEffect(() => {
    if (!isShown) return
    report(true)
    return () => report(false)
  }, [isShown])

  // biome-ignore lint/correctness/useExhaustiveDependencies: its changes are what counts
  useEffect(() => setText(''), [clearSearchOnCancel])

  function change(next: string) {
    onSearchTextClick?.(next)
    setText(next)
    // Who has searched for nothing yet keeps the page in view with the first letter.
    setIsOpen(hasRecent || hasText)
    suggest(next)
    // The filters that are kept there belong to the search before.
    storage.removeItem('modifiedSearchFilter').catch(() => {})
  }

  function search(term: string) {
    setText(term)
    recent.remember(term)
    setIsOpen(false)
    onSearchCompleted(term)
  }

  function cancel() {
    setText('')
    setIsOpen(false)
    onSearchCancelBtnClick()
  }

  return (
    <View
      testID="search-box"
      style={[styles.box, isShown && styles.open, { backgroundColor: searchBoxBgColor }]}
    >
      <SearchBox
        searchBoxValue={text}
        showCancelBtn={showCancelBtn}
        ContentStackLabel={contentStackData}
        onSearchTextChange={change}
        onSearchTextSelected={search}
        onSearchCancelBtnClick={cancel}
        isLightTheme={isLightTheme}
        clearSearchOnCancel={clearSearchOnCancel}
      />
      {isShown && !hasText && (
        <RecentSearchList
          recentSearchList={recent.terms}
          clearAllItem={() => {
            recent.clear()
            setIsOpen(false)
          }}
          setSearchPhrase={setText}
          onSearch={search}
          RecentSearchLabel={texts.your_recent_searches}
          contentStackData={contentStackData}
          isLightTheme={isLightTheme}
        />
      )}
      {isShown && hasText && !suggested && <ActivityIndicator style={styles.busy} />}
      {isShown && hasText && suggested && (
        <SuggestionList
          searchPhrase={text}
          suggestionDidYouMeanList={suggested}
          setSearchPhrase={setText}
          onSearch={search}
          onSuggestionClick={onSuggestionClick}
          useSuggestionsViewMore={maraltConfig?.useSuggestionsViewMore}
          didYouMeanLabel={texts.did_you_mean}
          viewAllSearchLabel={texts.view_all_search_results}
          productSuggestionsLabel={texts.product_suggestions}
          noProductFoundLable={texts.no_suggestions_found}
          isTyping={isTyping}
          isLightTheme={isLightTheme}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { flexShrink: 1 },
  open: { flexGrow: 1 },
  busy: { paddingVertical: 24 },
})
