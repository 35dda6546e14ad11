/*
 * Draws a scrolling menu from the sections it is given, with a heading for each and pressable rows
 * below. It holds no state, and a press runs the `onPress` of its row.
 */
import { Pressable, ScrollView, StyleSheet } from 'react-native'
import { Heading } from '../base/Heading'
import { Text, View } from '../base/themed'
import { Icon } from '../icons/Icon'
import { IconName } from '../icons/iconMap'
import { SorrinDarkTheme, SorrinDefaultTheme } from '../tokens/themes'
import { fontFamily, paragraph } from '../tokens/typography'

/**
 * Titles serve as React keys among the sections, and texts among the rows of one section, so
 * neither may repeat there. Two sections may share a row's text.
 */
type Section = { title: string; data: { text: string; onPress: () => void }[] }

/** Rows that lead somewhere, under the titles of their sections. */
export const SectionMenu = ({ sections }: { sections: Section[] }) => (
  <View style={styles.menu}>
    <ScrollView contentContainerStyle={styles.content}>
      {sections.map(({ title, data }) => (
        <View key={title} style={styles.section}>
          <Heading style={styles.title}>{title}</Heading>
          <Rule />
          {data.map(({ text, onPress }) => (
            <View key={text}>
              <Pressable accessibilityRole="button" onPress={onPress} style={styles.row}>
                <Text style={[paragraph, styles.text]}>{text}</Text>
                <Icon iconName={IconName.CHEVRON_RIGHT} size={18} />
              </Pressable>
              <Rule />
            </View>
          ))}
        </View>
      ))}
    </ScrollView>
  </View>
)

/**
 * It stands under the title and after each row, so a section of three rows has four.
 */
const Rule = () => (
  <View
    lightColor={SorrinDefaultTheme.colors.border}
    darkColor={SorrinDarkTheme.colors.border}
    style={styles.rule}
  />
)

/**
 * Titles and rows begin 36 from the edge, 18 from `content` and 18 of their own, while the rules
 * begin at 18. `text` takes the spare width and so keeps the chevron at the right.
 */
const styles = StyleSheet.create({
  menu: { flex: 1, paddingTop: 24 },
  content: { paddingHorizontal: 18 },
  section: { paddingVertical: 8 },
  title: { fontFamily: fontFamily.medium, fontSize: 20, paddingLeft: 18, marginBottom: 16 },
  rule: { height: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 18,
    paddingVertical: 14,
  },
  text: { flex: 1 },
})
