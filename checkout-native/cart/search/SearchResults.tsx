/*
 * Draws the results of a search as an error page, a notice that nothing was found, or a list with
 * a button for more. It keeps no state: presses go back to the owner, which passes in new
 * `results`. One callback serves both the retry and the button, because either way the next step
 * starts from the same results.
 */
import { ProductPicture } from '@qv/dralm-product-feed/card/ProductPicture'
import { AlertText } from '@qv/mobile-ui/base/LiveText'
import { ErrorScreen } from '@qv/mobile-ui/errorScreen/ErrorScreen'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { FlatList, Pressable, StyleSheet, Text, View } from 'react-native'
import { themes, typography } from '../../look/theme'
import { useStringsStore } from '../../services/strings/stringsStore'
import { type CartSearchItem, hasMore, isFailed, type Results } from './results'

type Props = {
  results: Results
  /** Puts one of it into the cart. */
  onPress: (item: CartSearchItem) => void
  /**
   * Goes on from the current results, whether their last page came or failed.
   */
  onMore: () => void
}

export function SearchResults({ results, onPress, onMore }: Props) {
  const { showMoreResults } = useStringsStore(s => s.search)
  const nothing = useSharedText('nothingFound', 'Nothing was found')
  const next = useSharedText('next', 'Next')
  // Comes before the list, which would otherwise say that nothing was found when the first page
  // failed. A search that is complete and empty does reach the list and its notice. The hooks
  // stand above this return because they have to run on every render.
  if (isFailed(results)) return <ErrorScreen refresh={onMore} />
  // With 14 found and 5 shown, the list gets 5 rows and the button. `withPage` lets each sku in
  // once, so it can serve as the key. Taps are handled while the keyboard is open, so the first
  // one already chooses a row.
  return (
    <FlatList
      data={results.found.slice(0, results.shown)}
      keyExtractor={({ sku }) => sku}
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      renderItem={({ item }) => <Row item={item} onPress={() => onPress(item)} />}
      ListEmptyComponent={
        <AlertText style={styles.nothing} {...accessibility('cart-search-nothing')}>
          {nothing}
        </AlertText>
      }
      ListFooterComponent={
        hasMore(results) ? (
          <Pressable
            accessibilityRole="button"
            onPress={onMore}
            style={styles.more}
            {...accessibility('cart-search-more')}
          >
            <Text style={[typography.h4, styles.title]}>{showMoreResults || next}</Text>
          </Pressable>
        ) : undefined
      }
    />
  )
}

/**
 * The price is empty when the product came without one; the sku then stands alone.
 */
const Row = ({ item, onPress }: { item: CartSearchItem; onPress: () => void }) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={styles.row}
    {...accessibility(`cart-search-result-${item.sku}`)}
  >
    <ProductPicture
      uri={item.image}
      iconSize={32}
      style={styles.picture}
      label="cart-search-picture"
    />
    <View style={styles.texts}>
      <Text style={[typography.h3, styles.title]}>{item.title}</Text>
      <Text style={styles.details}>{`${item.sku}  ${item.price}`}</Text>
    </View>
  </Pressable>
)

const { colors, fontSize } = themes

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderBottomWidth: 1,
    borderBottomColor: colors.lightGray,
    backgroundColor: colors.white,
  },
  picture: { width: 50, height: 50 },
  texts: { flex: 1, gap: 4 },
  title: { color: colors.eerieBlack },
  details: { fontFamily: fontFamily.regular, fontSize: fontSize.md, color: colors.darkPrimary },
  more: { minHeight: 48, alignItems: 'center', justifyContent: 'center', padding: 12 },
  nothing: {
    padding: 32,
    fontFamily: fontFamily.regular,
    fontSize: fontSize.lg,
    textAlign: 'center',
    color: colors.darkPrimary,
  },
})
