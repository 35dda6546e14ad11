/*
 * Draws the main categories as a scrolling column of picture cards. Pressing one hands the
 * category and its direct children to the caller, which decides whether to open it or treat it as
 * the choice. Categories without a name are left out.
 */
import type { ProductCategoryNode } from '@qv/dralm-api/search/searchRecords'
import { ChevronRightIcon } from '@qv/mobile-ui/icons/arrowIcons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { LinearGradient } from 'expo-linear-gradient'
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native'
import { FontFamily } from '../look/FontFamily'
import { PS_Image } from '../look/PS_Image'
import { categoryCard } from './categoryCard'

type Props = {
  items: ProductCategoryNode[]
  /**
   * The second argument is the category's own categories field, passed on as it is, so it can be
   * missing when nothing lies below.
   */
  onCategoryItemClick: (
    category: ProductCategoryNode,
    children: ProductCategoryNode['categories'],
  ) => void
}

/** The main categories, each with its picture */
export function CategoryList({ items, onCategoryItemClick }: Props) {
  // This shared text serves all the cards; when it is empty, each card falls back to its own
  // subTitle.
  const products = useSharedText('products', '')
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.list}>
      {items
        .filter(({ name }) => name)
        .map(category => (
          <Pressable
            key={category.id}
            accessibilityRole="button"
            style={[categoryCard, styles.card]}
            onPress={() => onCategoryItemClick(category, category.categories)}
          >
            <PS_Image source={category.url} imageStyles={styles.picture} />
            <LinearGradient
              colors={['rgba(37, 37, 37, 0)', colors.primaryBlack]}
              locations={[0.75, 1]}
              style={styles.picture}
            />
            <Text testID="category-text" numberOfLines={2} style={styles.name}>
              {category.name}
            </Text>
            <View style={styles.row}>
              {/* The record has it in English alone. */}
              <Text style={styles.subTitle}>{products || category.subTitle}</Text>
              <ChevronRightIcon size={20} strokeWidth={2} color={colors.white} />
            </View>
          </Pressable>
        ))}
    </ScrollView>
  )
}

/**
 * Picture and gradient share one absolute box, and the gradient is drawn later, so it covers the
 * picture. It is clear down to 0.75 of 156, which is 117, then darkens to the card's own
 * background colour, so the picture's lower edge blends into the card. Name and row stay in the
 * normal flow and are pushed to the bottom by justifyContent.
 */
const styles = StyleSheet.create({
  list: { alignItems: 'center', gap: 12, paddingTop: 16, paddingBottom: 24 },
  card: {
    justifyContent: 'flex-end',
    paddingHorizontal: 16,
    paddingBottom: 12,
    overflow: 'hidden',
    backgroundColor: colors.primaryBlack,
  },
  // It ends above the words, which could not be read over what is printed on the products.
  picture: { position: 'absolute', top: 0, left: 0, width: '100%', height: 156 },
  name: { color: colors.white, fontFamily: FontFamily.primary_bold, fontSize: 20, lineHeight: 26 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  subTitle: {
    color: colors.white,
    fontFamily: FontFamily.primary_regular,
    fontSize: 14,
    lineHeight: 20,
  },
})
