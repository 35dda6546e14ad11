/*
 * Turns each facet into a titled group of check boxes, cut to the limit that the dialog's state
 * holds for it. Ticks and requests for more go up with the facet's id, and the changed facets and
 * limits come back as props.
 */
import type { FacetFilter, FacetValue } from '@qv/dralm-api/search/searchRecords'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { StyleSheet, View } from 'react-native'
import { FontFamily } from '../look/FontFamily'
import { searchColors } from '../look/searchTheme'
import { Checkbox } from './Checkbox'
import { seeMoreIncrement, type VisibleLimits } from './filterChoice'
import type { FilterTexts } from './filterTexts'
import { ShowMore } from './ShowMore'

type Props = {
  /**
   * Names have to be unique within a facet: they are the keys of the rows, and toggleValue finds a
   * value by its name.
   */
  filterData: FacetFilter[]
  visibleFilterOptionsLimit: VisibleLimits
  texts: FilterTexts
  /**
   * The value is passed as it was before the press; toggleValue turns its Selected flag round.
   */
  onFilterCheckboxClick: (facetId: string, value: FacetValue) => void
  onShowMore: (facetId: string) => void
  isLightTheme?: boolean
}

/** The first letter of each word as a capital; the rest stays as it is. */
const titleCase = (text: string) =>
  text
    .split(' ')
    .map(word => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ')

/**
 * A count of 4 gives "Red (4)"; a count of 0 or none gives just "Red".
 */
const labelOf = ({ Name, Count }: FacetValue) => (Count ? `${Name} (${Count})` : Name)

/** All that the products of a search can be filtered by */
export const ProductFilters = ({
  filterData,
  visibleFilterOptionsLimit,
  texts,
  onFilterCheckboxClick,
  onShowMore,
  isLightTheme,
}: Props) =>
  filterData.map(({ facetId, facetName, filters }) => {
    const colors = searchColors(isLightTheme)
    // A facet without a limit of its own shows the first 6 values.
    const limit = visibleFilterOptionsLimit[facetId] ?? seeMoreIncrement
    // 15 values with a limit of 12 leave 3. Four values with a limit of 6 give -2, which is why
    // the button asks for more than 0.
    const hidden = filters.length - limit
    return (
      <View key={facetId} role="group" aria-label={titleCase(facetName)}>
        <View style={[styles.divider, { backgroundColor: colors.greyTwo }]} />
        <Heading testID={facetId} style={[styles.title, { color: colors.primaryText }]}>
          {titleCase(facetName)}
        </Heading>
        {filters.slice(0, limit).map(value => (
          <View key={value.Name} testID={`${facetId}-option`}>
            <Checkbox
              selected={value.Selected}
              isLightTheme={isLightTheme}
              onPress={() => onFilterCheckboxClick(facetId, value)}
            >
              {labelOf(value)}
            </Checkbox>
          </View>
        ))}
        {hidden > 0 && (
          <ShowMore
            hidden={hidden}
            texts={texts}
            testID={`${facetId}-show-more`}
            textTestID="show-more"
            isLightTheme={isLightTheme}
            onPress={() => onShowMore(facetId)}
          />
        )}
      </View>
    )
  })

const styles = StyleSheet.create({
  divider: { height: 1, marginVertical: 16 },
  title: { marginBottom: 4, fontFamily: FontFamily.primary_bold, fontSize: 16, lineHeight: 24 },
})
