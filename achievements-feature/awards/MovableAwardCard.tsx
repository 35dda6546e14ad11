import type { DeviceColors } from '@qv/device-records/palette/deviceColors'
import { DragHandle } from '@qv/mobile-ui/draggableList/DragHandle'
import { RearrangeIcon } from '@qv/mobile-ui/icons/treatmentIcons'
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
