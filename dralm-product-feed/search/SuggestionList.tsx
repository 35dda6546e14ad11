/*
 * Shows what a typed phrase may lead to: the phrase itself, other terms, likely corrections and
 * products. `readEntries` splits the answer into terms and products; terms start a search, while
 * products go to `onSuggestionClick` by SKU. Without a usable answer only the row for the phrase
 * is left, so there is always a way to search.
 */
import type { SearchSuggestions } from '@qv/dralm-api/search/searchRecords'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { AlertText } from '@qv/mobile-ui/base/LiveText'
import { SearchIcon } from '@qv/mobile-ui/icons/objectIcons'
import { Keyboard, StyleSheet } from 'react-native'
import { FontFamily } from '../look/FontFamily'
import { PS_Image } from '../look/PS_Image'
import { searchColors } from '../look/searchTheme'
import { DropDown } from './DropDown'
import { SearchRow } from './SearchRow'
import type { Suggested } from './useSuggestions'

type Props = {
  searchPhrase: string
  /**
   * May also be an array, which counts as no answer here.
   */
  suggestionDidYouMeanList: Suggested | undefined
  setSearchPhrase: (text: string) => void
  onSearch: (text: string) => void
  onSuggestionClick?: (sku: string) => void
  /** The way to all results says what it does. */
  useSuggestionsViewMore?: boolean
  didYouMeanLabel: string
  viewAllSearchLabel: string
  productSuggestionsLabel: string
  noProductFoundLable: string
  isTyping: boolean
  isLightTheme?: boolean
}

/** The lists of an answer tell of the same product in the same place; one without a SKU is a term. */
function readEntries({ suggestion, skuProps, imageURL }: SearchSuggestions) {
  // A single picture and a list of them both become a list: 'a' gives ['a'].
  const pictures = [imageURL].flat()
  // Must be joined by place before anything is filtered, or names would get the SKU and picture of
  // a neighbour. A place that the shorter lists do not reach gets undefined.
  const entries = suggestion.map((name, place) => ({
    name,
    sku: skuProps[place]?.sku,
    picture: pictures[place],
  }))
  // For the names ['milk', 'Oat drink'] where only the second has a SKU, 'milk' becomes a term and
  // 'Oat drink' a product. An empty SKU counts as none.
  return {
    terms: entries.filter(({ sku }) => !sku).map(({ name }) => name),
    products: entries.filter(({ sku }) => sku),
  }
}

/**
 * Read when there is no answer, so the lists below are empty rather than undefined.
 */
const nothing: SearchSuggestions = {
  suggestion: [],
  didYouMean: [],
  searchTerm: '',
  skuProps: [],
  imageURL: [],
}

/** What somebody may mean who is typing a term */
export function SuggestionList({
  searchPhrase,
  suggestionDidYouMeanList: suggested,
  setSearchPhrase,
  onSearch,
  onSuggestionClick,
  useSuggestionsViewMore = false,
  didYouMeanLabel,
  viewAllSearchLabel,
  productSuggestionsLabel,
  noProductFoundLable,
  isTyping,
  isLightTheme,
}: Props) {
  const colors = searchColors(isLightTheme)
  const answer = !suggested || Array.isArray(suggested) ? undefined : suggested
  const { didYouMean } = answer ?? nothing
  const { terms, products } = readEntries(answer ?? nothing)
  // Stays undefined without an answer, so no message claims that nothing was found. The terms are
  // counted before the phrase itself is left out: an answer holding just that phrase is not empty.
  // The message also waits until `isTyping` is false.
  const isEmpty = answer && didYouMean.length + terms.length + products.length === 0

  function search(term: string) {
    Keyboard.dismiss()
    setSearchPhrase(term)
    onSearch(term)
  }
  // The row may read differently from what it searches for: the first one can say
  // `viewAllSearchLabel` and the phrase in quotes, yet a press searches for the bare phrase.
  const termRow = (term: string, text = term) => (
    <SearchRow
      key={term}
      picture={<SearchIcon size={20} color={colors.secondaryText} />}
      isLightTheme={isLightTheme}
      onPress={() => search(term)}
    >
      {text}
    </SearchRow>
  )
  // The phrase already has the first row, and a second one would repeat its key. The comparison is
  // exact, so 'Milk' stays in the list for 'milk'.
  const isOther = (term: string) => term !== searchPhrase
  const title = [styles.title, { color: colors.primaryText }]

  return (
    <DropDown>
      {termRow(
        searchPhrase,
        useSuggestionsViewMore ? `${viewAllSearchLabel} "${searchPhrase}"` : searchPhrase,
      )}
      {terms.filter(isOther).map(term => termRow(term))}
      {didYouMean.length > 0 && <Heading style={title}>{didYouMeanLabel}</Heading>}
      {didYouMean.map(term => termRow(term))}
      {products.length > 0 && <Heading style={title}>{productSuggestionsLabel}</Heading>}
      {products.map(({ name, sku = '', picture }) => (
        <SearchRow
          key={sku}
          picture={
            <PS_Image
              source={picture}
              contentFit="contain"
              imageStyles={[styles.picture, { backgroundColor: colors.grey04 }]}
            />
          }
          isLightTheme={isLightTheme}
          onPress={() => {
            Keyboard.dismiss()
            // Opens the product without touching the phrase; with no handler given, a press just
            // closes the keyboard.
            onSuggestionClick?.(sku)
          }}
        >
          {name}
        </SearchRow>
      ))}
      {isEmpty && !isTyping && (
        <AlertText role="status" style={[styles.nothing, { color: colors.secondaryText }]}>
          {noProductFoundLable}
        </AlertText>
      )}
    </DropDown>
  )
}

/**
 * `picture` replaces the default size of 200 by 200 in `PS_Image`.
 */
const styles = StyleSheet.create({
  title: { marginTop: 12, fontFamily: FontFamily.primary_bold, fontSize: 16, lineHeight: 24 },
  picture: { width: 48, height: 48, borderRadius: 4 },
  nothing: {
    paddingVertical: 12,
    fontFamily: FontFamily.primary_regular,
    fontSize: 14,
    lineHeight: 20,
  },
})
