/*
 * Draws the page inside one main category: a header with its name and the way back, then a
 * scrolling list of the categories in it. A category with nothing below it reports itself through
 * onSubCategoryClicked, while one that holds others hands them to the accordion as children, and a
 * pressed child reports itself instead. The component keeps no state of its own; what is chosen
 * goes to the caller.
 */
import { accessibility } from '@qv/mobile-ui/accessibility'
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native'
import { FontFamily } from '../look/FontFamily'
import { searchColors } from '../look/searchTheme'
import { AccordionV2 } from './AccordionV2'
import { CategoryHeader } from './CategoryHeader'
import type { ChosenCategory, SubCategory } from './subCategory'

type Props = {
  subCategories: SubCategory[]
  /** The main category around them */
  categoryName: string
  /**
   * Gets a row that holds no others, or a child of one that does. Children are the last level
   * drawn, so a child is reported even if it holds further ones.
   */
  onSubCategoryClicked: (category: ChosenCategory) => void
  /** Back to the main categories */
  onBack?: () => void
  isLightTheme?: boolean
}

/** What lies in a main category. What holds further ones opens. */
export function SubCategoryList({
  subCategories,
  categoryName,
  onSubCategoryClicked,
  onBack,
  isLightTheme,
}: Props) {
  const colors = searchColors(isLightTheme)
  const text = { color: colors.primaryText }
  return (
    <View style={styles.page}>
      <CategoryHeader name={categoryName} onBack={onBack} isLightTheme={isLightTheme} />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.list}>
        {subCategories.map(category => {
          // Null or undefined marks a category that is itself the choice. The same value decides
          // noChild, subItemClick and the children, so the three cannot contradict each other.
          const below = category.subCategory
          // A category without a name gets no row, and what lies below it is then left out too.
          return (
            category.name && (
              <View
                key={category.id}
                style={[styles.entry, { borderBottomColor: colors.grey03 }]}
                {...accessibility('sub-category-text')}
              >
                <AccordionV2
                  title={category}
                  noChild={!below}
                  subItemClick={below ? undefined : onSubCategoryClicked}
                  containerStyle={styles.row}
                  titleStyle={[styles.name, text]}
                  isLightTheme={isLightTheme}
                >
                  {below?.map(child => (
                    <Pressable
                      key={child.id}
                      accessibilityRole="button"
                      style={[styles.child, { backgroundColor: colors.accordion }]}
                      onPress={() => onSubCategoryClicked(child)}
                    >
                      <Text testID="sub-sub-category-text" style={[styles.childName, text]}>
                        {child.name}
                      </Text>
                    </Pressable>
                  ))}
                </AccordionV2>
              </View>
            )
          )
        })}
      </ScrollView>
    </View>
  )
}

/**
 * Children are indented by 30 against the 15 of their row. Heights are minimums and the title may
 * shrink, so a long name wraps inside the row.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { paddingBottom: 24 },
  entry: { borderBottomWidth: 1 },
  row: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 15,
    paddingVertical: 8,
  },
  name: { flexShrink: 1, fontFamily: FontFamily.primary_semiBold, fontSize: 16, lineHeight: 22 },
  child: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 30, paddingVertical: 8 },
  childName: { fontFamily: FontFamily.primary_regular, fontSize: 14, lineHeight: 20 },
})
