/*
 * Draws the underlined button that uncovers more chips or facet values. It only reports the press;
 * the caller raises its limit and passes a smaller hidden number.
 */
import { Pressable, StyleSheet, Text } from 'react-native'
import { FontFamily } from '../look/FontFamily'
import { searchColors } from '../look/searchTheme'
import { seeMoreIncrement } from './filterChoice'
import type { FilterTexts } from './filterTexts'

type Props = {
  /** How many are not shown yet */
  hidden: number
  texts: FilterTexts
  onPress: () => void
  testID?: string
  textTestID: string
  isLightTheme?: boolean
}

export const ShowMore = ({ hidden, texts, onPress, testID, textTestID, isLightTheme }: Props) => (
  <Pressable accessibilityRole="button" testID={testID} style={styles.button} onPress={onPress}>
    <Text
      testID={textTestID}
      style={[styles.text, { color: searchColors(isLightTheme).primaryText }]}
    >
      {`${texts.show} ${Math.min(hidden, seeMoreIncrement)} ${texts.more}`}
    </Text>
  </Pressable>
)

const styles = StyleSheet.create({
  button: { minHeight: 44, justifyContent: 'center', alignSelf: 'flex-start' },
  text: {
    fontFamily: FontFamily.primary_regular,
    fontSize: 14,
    lineHeight: 20,
    textDecorationLine: 'underline',
  },
})
