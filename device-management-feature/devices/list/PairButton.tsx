/*
 * A full-width button with a plus icon, filled with a white icon when it leads to a first device
 * and outlined with a black one otherwise.
 */
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { PlusIcon } from '@qv/mobile-ui/icons/markIcons'
import { colors } from '@qv/mobile-ui/tokens/colors'

type Props = { text: string; onPress: () => void; isFirstDevice?: boolean }

export const PairButton = ({ text, onPress, isFirstDevice = false }: Props) => (
  <QVButton
    block
    variant={isFirstDevice ? 'contained' : 'outlined'}
    icon={<PlusIcon size={20} color={isFirstDevice ? colors.white : colors.primaryBlack} />}
    btnText={text}
    onPress={onPress}
  />
)
