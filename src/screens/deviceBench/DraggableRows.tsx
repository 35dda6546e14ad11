/*
 * Shows a draggable list of twenty rows inside a scroll view of fixed height, so that dragging can
 * be tried together with scrolling. The list gets the scroll view's ref, and each new order it
 * reports goes straight into state. Order is the only thing that changes; the row names stay as
 * they were made.
 */
import { DraggableList } from '@qv/mobile-ui/draggableList/DraggableList'
import { DragHandle } from '@qv/mobile-ui/draggableList/DragHandle'
import { RearrangeIcon } from '@qv/mobile-ui/icons/treatmentIcons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { paragraph, small } from '@qv/mobile-ui/tokens/typography'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import Animated, { useAnimatedRef } from 'react-native-reanimated'
import { benchStyles } from './benchStyles'

/**
 * The names double as keys and as the lookup for heights, so they must be unique.
 */
const names = Array.from({ length: 20 }, (_, index) => `Step ${index + 1}`)
/**
 * A row's height follows its place in `names`, not its current place, so it keeps its height while
 * it moves. "Step 5" has index 4, and 4 % 3 is 1, which gives 90. All twenty add up to 1820, well
 * over the page's 480.
 */
const heights = [50, 90, 140]

/** A page of its own, longer than its window */
export function DraggableRows() {
  const page = useAnimatedRef<Animated.ScrollView>()
  const [rows, setRows] = useState(names)
  return (
    <Animated.ScrollView ref={page} style={styles.page}>
      <Text style={[small, benchStyles.muted]}>Hold a handle, then drag.</Text>
      <DraggableList
        page={page}
        items={rows}
        keyOf={it => it}
        onReorder={setRows}
        renderItem={name => (
          <View style={[styles.row, { height: heights[names.indexOf(name) % heights.length] }]}>
            <Text style={paragraph}>{name}</Text>
            <DragHandle label={`move-${name}`} name={name}>
              <RearrangeIcon color={colors.primaryBlack} />
            </DragHandle>
          </View>
        )}
      />
    </Animated.ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { height: 480 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: colors.neutral300,
    backgroundColor: colors.white,
  },
})
