/*
 * Draws a horizontal row of tool cards under a heading, out of the home page's content. Each card
 * of the tools entry goes through toolOf, blank ones are dropped, and what is left feeds the list.
 */
import { CustomFlatList, textStyles } from '@qv/mobile-ui'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { accessibility } from '@qv/services/accessibility'
import { StyleSheet, View } from 'react-native'
import { type HomeAnswer, homeEntry } from '../homePage'
import { ToolCard } from './ToolCard'
import { toolOf } from './toolOf'

type Props = { isAuthenticated: boolean; contentStackData?: { data?: HomeAnswer } }

/**
 * A title, a description or a picture is enough. A card that has only a link is dropped.
 */
const isFilled = ({ card }: ReturnType<typeof toolOf>) =>
  card.title || card.description || card.picture

export function ToolsSection({ isAuthenticated, contentStackData }: Props) {
  const tools = homeEntry(contentStackData?.data)?.tools
  const cards = (tools?.cards ?? []).map(toolOf).filter(isFilled)
  // The heading goes too when there is no content, no tools entry or nothing but blank cards.
  if (cards.length === 0) return null
  return (
    <View style={styles.section}>
      <Heading style={styles.title} {...accessibility('tools-section-title')}>
        {tools?.title}
      </Heading>
      <CustomFlatList
        flatListProps={{
          horizontal: true,
          showsHorizontalScrollIndicator: false,
          data: cards,
          // What toolOf returns has no id, so the place after filtering is the key.
          keyExtractor: (_, index) => String(index),
          renderItem: ({ item, index }) => (
            <ToolCard
              {...item}
              index={index}
              isLast={index === cards.length - 1}
              isAuthenticated={isAuthenticated}
            />
          ),
          // The cards go on to the edge of the screen.
          style: styles.list,
          contentContainerStyle: styles.cards,
          ...accessibility('tools-section-card-list'),
        }}
      />
    </View>
  )
}

/**
 * The list's margin of -20 undoes the section's padding of 20, and the padding of 20 inside brings
 * the first card back in line with the title.
 */
export const styles = StyleSheet.create({
  section: { padding: 20 },
  title: { ...textStyles.headlineSmall_H6, marginBottom: 20 },
  list: { marginHorizontal: -20 },
  cards: { paddingHorizontal: 20 },
})
