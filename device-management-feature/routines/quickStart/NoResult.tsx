import { AlertText } from '@qv/mobile-ui/base/LiveText'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { ScrollView, StyleSheet } from 'react-native'
import type { SessionStatus } from './followSession'

const hints: Partial<Record<SessionStatus, [key: string, text: string]>> = {
  outOfReach: ['sessionAway', 'Bring it close to your phone to follow your session again.'],
  onCharger: [
    'sessionOnCharger',
    'Your device is on its charger. That ends a session, and it has no result.',
  ],
  withoutResult: ['sessionWithoutResult', 'There is no result to show for it.'],
}

/** Whether there is nothing to follow any more, and no result to wait for */
export const isWithoutResult = (status: SessionStatus) => hints[status] !== undefined

/** In place of the live insights: why the page shows nothing, and what one can do. */
export function NoResult({ status }: { status: SessionStatus }) {
  const [key, text] = hints[status] ?? ['', '']
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <AlertText role="status" style={styles.text} {...accessibility(`corvessa-lumbra-${status}`)}>
        {useSharedText(key, text)}
      </AlertText>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center', padding: 32 },
  text: { ...textStyles.bodyLarge, textAlign: 'center', color: colors.primaryBlack },
})
