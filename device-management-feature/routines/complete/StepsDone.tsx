import type { SessionLog } from '@qv/achievements-feature/records/RoutineLog'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ChecklistIcon } from '../../look/runIcons'
import { DataHeader } from '../../widgets/DataHeader'
import { CorvessaRoutineAreaCard } from '../details/RoutineAreaCard'

/** Every step of a routine, with how long it took; 0:00 for what was left out */
export function StepsDone({ title, sessions }: { title: string; sessions: SessionLog[] }) {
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

const styles = StyleSheet.create({ card: { backgroundColor: colors.white } })
