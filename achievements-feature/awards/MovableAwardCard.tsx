import type { DeviceColors } from '@qv/device-management-feature/look/deviceColors'
import { RearrangeIcon } from '@qv/device-management-feature/look/treatmentIcons'
import { DragHandle } from '@qv/device-management-feature/widgets/DragHandle'
import { colors } from '@qv/mobile-ui/tokens/colors'
import type { Award } from '../records/Award'
import { AwardCard } from './AwardCard'

type Props = { deviceColors: DeviceColors; award: Award }

/** A row of a `DraggableList`. It stands apart because few pages need the code for dragging. */
export const MovableAwardCard = ({ deviceColors, award }: Props) => (
  <AwardCard
    deviceColors={deviceColors}
    award={award}
    moveHandle={
      <DragHandle label={`award-${award.id}-move`} name={award.title}>
        <RearrangeIcon size={30} color={colors.primaryBlack} />
      </DragHandle>
    }
  />
)
