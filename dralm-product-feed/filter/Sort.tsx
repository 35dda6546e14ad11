/*
 * Lists the orders as a radio group under a heading. The selected flag comes with each option, and
 * a press hands the whole option to the dialog's state, which moves the flag.
 */
import type { SortOption } from '@qv/dralm-api/search/searchRecords'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { StyleSheet, View } from 'react-native'
import { FontFamily } from '../look/FontFamily'
import { searchColors } from '../look/searchTheme'
import { RadioButton } from './RadioButton'

type Props = {
  sortByLabel: string
  /**
   * Ids have to be unique, as they are the keys here and chooseSort selects by id.
   */
  sortOption: SortOption[]
  onRadioBtnClick: (option: SortOption) => void
  isLightTheme?: boolean
}

/** The orders in which the products of a search can stand */
export function Sort({ sortByLabel, sortOption, onRadioBtnClick, isLightTheme }: Props) {
  // The search service does not name its own order, so it comes in English alone.
  const bestMatch = useSharedText('bestMatch', '')
  // A null value marks the service's own order, which takes the shared text if there is one and
  // its own name otherwise. Other options, such as "sort_string_name ASC", show their name.
  return (
    <View role="radiogroup" aria-label={sortByLabel}>
      <Heading
        testID="sort-label"
        style={[styles.heading, { color: searchColors(isLightTheme).primaryText }]}
      >
        {sortByLabel}
      </Heading>
      {sortOption.map(option => (
        <RadioButton
          key={option.id}
          selected={option.selected}
          isLightTheme={isLightTheme}
          onPress={() => onRadioBtnClick(option)}
        >
          {(option.value === null && bestMatch) || option.name}
        </RadioButton>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  heading: {
    marginBottom: 4,
    fontFamily: FontFamily.primary_bold,
    fontSize: 16,
    lineHeight: 24,
  },
})
