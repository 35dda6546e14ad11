/*
 * Shows how many products a search or category gave, and a button that opens the filter dialog.
 * The dialog reports its number of filters back through setFilterCount, which colours the button
 * and fills its badge. Confirmed filters go straight to the caller through onFilterOptionChange;
 * this component does not search by itself.
 */
import type { ApolloClient } from '@apollo/client'
import type {
  MarketCommerceSettings,
  ProductSearchResult,
} from '@qv/dralm-api/search/searchRecords'
import { accessibility } from '@qv/mobile-ui/accessibility'
import { useAnnounced } from '@qv/mobile-ui/base/useAnnounced'
import { FilterIcon } from '@qv/mobile-ui/icons/objectIcons'
import { type ComponentProps, useState } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { FilterDialog } from '../filter/FilterDialog'
import { type FilterLabels, filterTexts } from '../filter/filterTexts'
import { FontFamily } from '../look/FontFamily'
import { searchColors } from '../look/searchTheme'

/**
 * What the component does not take out by name is passed on to FilterDialog through the rest
 * object, so a prop added here reaches the dialog too.
 */
type Props = {
  maraltConfig: MarketCommerceSettings
  graphQlClient: ApolloClient
  /** A term, or the name of a category */
  searchText: string
  responseProductSearch?: ProductSearchResult
  /** The market sells through the commerce platform. */
  isMaraltMarket: boolean
  hideFilterOptions?: boolean
  hideFilterButton?: boolean
  showFilterChips?: boolean
  contentStackData?: FilterLabels & { result_count_info?: string }
  /**
   * Borrowed from the dialog's own prop, so the two signatures cannot drift apart.
   */
  onFilterOptionChange: ComponentProps<typeof FilterDialog>['onViewResultBtnClick']
  isLightTheme?: boolean
  categoryFlag?: boolean
  categoryIdentifier?: string
}

/** How much was found, and the way to narrow it down */
export function SearchResultInfo({
  searchText,
  responseProductSearch,
  hideFilterButton = false,
  onFilterOptionChange,
  ...dialog
}: Props) {
  // Read from the rest object rather than taken out of it, because the dialog needs these three as
  // well.
  const { isMaraltMarket, contentStackData, isLightTheme } = dialog
  // Only switches isVisible. The dialog stays mounted while there is a response, so closing it
  // does not unmount it.
  const [isDialogOpen, setIsDialogOpen] = useState(false)
  // Lives here because the badge is drawn outside the dialog. At 2, the button is filled, its text
  // and icon turn to white01, and the badge shows 2; at 0 there is no badge.
  const [filterCount, setFilterCount] = useState(0)
  const colors = searchColors(isLightTheme)
  const isFiltered = filterCount > 0
  const buttonColor = isFiltered ? colors.white01 : colors.black
  // Without a response, or without page details in it, the line reads 0.
  const count = responseProductSearch?.pageableInfo?.TotalCount ?? 0
  // || is used so that an empty text from the CMS also gives way to the English words.
  const resultsFor = contentStackData?.result_count_info || 'results for'
  // Passes on the same sentence that is drawn below, such as: 12 results for "soap". The visible
  // line is split into nested texts for the bold parts, so a change of wording must be made in
  // both places.
  useAnnounced(`${count} ${resultsFor} "${searchText}"`)

  // hideFilterButton counts only outside isMaraltMarket; in such a market the button is shown
  // regardless. The dialog needs a response to mount, so a press before one arrives shows nothing
  // until it does.
  return (
    <View style={styles.row}>
      <Text
        numberOfLines={1}
        style={[styles.text, { color: colors.primaryText }]}
        {...accessibility('search-result-info')}
      >
        <Text style={styles.bold}>{count}</Text>
        {` ${resultsFor} `}
        <Text style={styles.bold}>{`"${searchText}"`}</Text>
      </Text>
      {(!hideFilterButton || isMaraltMarket) && (
        <Pressable
          accessibilityRole="button"
          onPress={() => setIsDialogOpen(true)}
          {...accessibility('filter-button')}
        >
          <View
            style={[
              styles.button,
              { borderColor: colors.black },
              isFiltered && { backgroundColor: colors.black },
            ]}
            {...accessibility('filter-button-wrapper')}
          >
            <Text style={[styles.label, { color: buttonColor }]}>
              {filterTexts(contentStackData).filter}
            </Text>
            <View>
              <FilterIcon size={22} color={buttonColor} />
              {isFiltered && (
                <View style={[styles.badge, { backgroundColor: colors.white01 }]}>
                  <Text style={[styles.count, { color: colors.black }]}>{filterCount}</Text>
                </View>
              )}
            </View>
          </View>
        </Pressable>
      )}
      {responseProductSearch && (
        <FilterDialog
          {...dialog}
          searchPhrase={searchText}
          responseProductSearch={responseProductSearch}
          isVisible={isDialogOpen}
          setFilterBtnCount={setFilterCount}
          onCloseFilterDialogBtnClick={() => setIsDialogOpen(false)}
          onViewResultBtnClick={onFilterOptionChange}
        />
      )}
    </View>
  )
}

/**
 * The text shrinks to one line beside the button. The badge is placed absolutely over the icon's
 * corner, so its appearance does not move the label, and minWidth lets it widen for longer
 * numbers.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 15,
    paddingVertical: 8,
  },
  text: { flexShrink: 1, fontFamily: FontFamily.primary_regular, fontSize: 14, lineHeight: 20 },
  bold: { fontFamily: FontFamily.primary_bold },
  button: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 4,
  },
  label: {
    textTransform: 'uppercase',
    fontFamily: FontFamily.primary_bold,
    fontSize: 14,
    lineHeight: 20,
  },
  badge: {
    position: 'absolute',
    top: -7,
    right: -9,
    minWidth: 16,
    height: 16,
    paddingHorizontal: 3,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  count: { fontFamily: FontFamily.primary_bold, fontSize: 10, lineHeight: 14 },
})
