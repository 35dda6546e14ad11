import type { SkinRoutes } from '../navigation/skinRoutes'
import { SectionScreen } from './SectionScreen'

type Props = { route: { params?: SkinRoutes['SkinGoals'] } }

/** What somebody would like to care about first */
export const YourGoals = ({ route }: Props) => (
  <SectionScreen name="goals" firstPage={route.params?.onGoBack ? 1 : 0} />
)
