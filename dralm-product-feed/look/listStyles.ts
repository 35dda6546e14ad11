/*
 * Turns a theme and a window width into the style objects of the product list, its bars and its
 * button. The 21 in `cardWidthIn` is half of the two sides and the middle in `gaps`, (15 + 12 +
 * 15) / 2, so they must change together: a window of 390 gives cards of 174, and 174 + 12 + 174 +
 * 30 is 390 again.
 */
import type { TextStyle, ViewStyle } from 'react-native'
import { FontFamily } from './FontFamily'
import { feedColors } from './feedTheme'

/** Left and right of the list, and between its two columns */
export const gaps = { side: 15, middle: 12 }

/** Two cards and the room around them take the whole width. */
export const cardWidthIn = (windowWidth: number) => windowWidth / 2 - 21

/** The looks of the product list */
export function listStyles(isLightTheme: boolean, windowWidth: number) {
  // Resolved once per call, so a change of theme or width needs a new call.
  const colors = feedColors(isLightTheme)
  // Shared by the three bold texts, which each add their own colour.
  const bold = { fontFamily: FontFamily.primary_bold, fontSize: 14, lineHeight: 20 }
  // `satisfies` checks each entry as a style yet keeps its exact type, so a misspelt name is still
  // an error for whoever reads it.
  return {
    page: { width: '100%', overflow: 'hidden', backgroundColor: colors.newBackGround },
    body: { flex: 1, backgroundColor: colors.newBackGround },
    gridCard: { borderWidth: 0 },
    countBar: {
      // The number may come later than the products, which shall not move.
      minHeight: 36,
      flexDirection: 'row',
      gap: 4,
      paddingHorizontal: gaps.side,
      paddingVertical: 8,
    },
    count: { ...bold, color: colors.productsLabel },
    countLabel: {
      fontFamily: FontFamily.primary_normal,
      fontSize: 14,
      lineHeight: 20,
      color: colors.productsLabel,
    },
    empty: {
      fontFamily: FontFamily.primary_normal,
      fontSize: 14,
      lineHeight: 20,
      padding: 24,
      textAlign: 'center',
      color: colors.primary,
    },
    selectionHeader: {
      width: '100%',
      flexDirection: 'row',
      justifyContent: 'center',
      gap: 4,
      padding: 10,
      backgroundColor: colors.selectedProduct,
    },
    selectionCount: { ...bold, color: colors.primaryBlack },
    selectionText: {
      fontFamily: FontFamily.primary_normal,
      fontSize: 14,
      lineHeight: 20,
      color: colors.primaryBlack,
    },
    addBar: {
      width: '100%',
      alignItems: 'center',
      paddingVertical: 12,
      backgroundColor: colors.inputBackground,
    },
    addButton: {
      width: windowWidth - 33,
      minHeight: 48,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.primary,
    },
    addLabel: { ...bold, textTransform: 'uppercase', color: colors.icon },
  } satisfies Record<string, ViewStyle | TextStyle>
}
