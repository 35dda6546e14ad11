/*
 * Lists the logged steps of a routine under a header that folds the list in and out. The parent
 * gives the sessions, and their order is kept.
 */
import { CorvessaRoutineAreaCard } from '@qv/device-records/routines/RoutineAreaCard'
import type { SessionLog } from '@qv/device-records/routines/RoutineLog'
import { ChecklistIcon } from '@qv/mobile-ui/icons/runIcons'
import { DataHeader } from '@qv/mobile-ui/page/DataHeader'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

/** Every step of a routine, with how long it took; 0:00 for what was left out */
export function StepsDone({ title, sessions }: { title: string; sessions: SessionLog[] }) {
  // Folded at first, and the cards are not mounted until the header is pressed.
  const [isExpanded, setExpanded] = useState(false)
  return (
    <View style={styles.card}>
      <DataHeader
        showExpand
        icon={ChecklistIcon}
        title={title}
        isExpanded={isExpanded}
        onExpandPress={() => setExpanded(!isExpanded)}
      />
      {isExpanded &&
        sessions.map(({ area, duration }, index) => (
          <CorvessaRoutineAreaCard
            // biome-ignore lint/suspicious/noArrayIndexKey: a step is its place
            key={index}
            isFirst={index === 0}
            routineStep={{ areaType: area, duration }}
          />
        ))}
    </View>
  )
}

/**
 * White sets the card off from the page, which has the device's background colour.
 */
const styles = StyleSheet.create({ card: { backgroundColor: colors.white } })
