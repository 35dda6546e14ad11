/*
 * Renders texts after `loadFonts` has added its style element and reads their computed weights,
 * which come from the class and inline-style selectors that it writes for each face.
 */
import { render, screen } from '@testing-library/react'
import { StyleSheet, Text } from 'react-native'
import { loadFonts } from './loadFonts'

// Tests cannot read files of this kind.
jest.mock('./latinFaces', () => ({ latinFaces: {}, latinRange: 'U+0000-00FF' }))

const styles = StyleSheet.create({
  bold: { fontFamily: 'Inter-Bold' },
  regular: { fontFamily: 'Inter-Regular' },
})

test('letters that a face lacks are drawn in its weight', async () => {
  // `loadFonts` waits for `document.fonts.load`; without this one it would only warn.
  Object.assign(document, { fonts: { load: async () => [] } })
  await loadFonts()
  render(
    <Text>
      <Text style={styles.bold}>
        太字<Text style={styles.regular}>標準</Text>
      </Text>
      <Text style={{ fontFamily: 'Lora-SemiBold' }}>見出し</Text>
    </Text>,
  )
  const weightOf = (text: string) => getComputedStyle(screen.getByText(text)).fontWeight
  expect(['太字', '標準', '見出し'].map(weightOf)).toEqual(['700', '400', '600'])
})
