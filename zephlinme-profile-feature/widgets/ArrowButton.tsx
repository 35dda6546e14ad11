import { BackArrowIcon } from '@qv/mobile-ui/artwork/headerIcons'
import { useAnyNavigation } from '@qv/mobile-ui/navigation'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { StyleSheet, TouchableOpacity } from 'react-native'

export const Direction = { LEFT: 'left', RIGHT: 'right', UP: 'up', DOWN: 'down' } as const
export type Direction = (typeof Direction)[keyof typeof Direction]

/** The picture points to the left. */
const turns = { left: '0deg', up: '90deg', right: '180deg', down: '270deg' } as const

/** It stands in a row of 30 points; a finger needs more. */
const reach = { top: 10, bottom: 10, left: 10, right: 10 }

type Props = { raised?: boolean; direction?: Direction; onClose?: () => unknown }

/** Goes back one page; `onClose` is called before and not waited for. */
export function ArrowButton({ raised = true, direction = Direction.LEFT, onClose }: Props) {
  const navigation = useAnyNavigation()
  const isBack = direction === Direction.LEFT
  const back = useSharedText('goBack', 'Go back')
  const close = useSharedText('close', 'Close')
  const leave = () => {
    // Of two presses the second would leave the page below as well.
    if (!navigation?.isFocused()) return
    onClose?.()
    navigation.goBack()
  }
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={isBack ? back : close}
      hitSlop={reach}
      onPress={leave}
      style={[
        styles.button,
        raised && styles.raised,
        { transform: [{ rotate: turns[direction] }] },
      ]}
      {...accessibility('back-arrow')}
    >
      <BackArrowIcon color={colors.primaryBlack} width={20} height={20} />
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  button: {
    width: 30,
    height: 30,
    marginLeft: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
  raised: {
    borderRadius: 30,
    elevation: 4,
    boxShadow: '0px 0px 4px rgba(0, 0, 0, 0.2)',
  },
})
