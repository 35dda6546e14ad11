import type { DropdownProps } from './dropdown/QVDropdown'
import { lazyScreen } from './page/lazyScreen'

// The app's start loads the kit's door, but draws none of these: their code comes when it is needed.

const Nothing = () => null

const Dropdown = lazyScreen<DropdownProps<unknown>>(
  async () => (await import('./dropdown/QVDropdown')).QVDropdown,
  Nothing,
)
export const QVDropdown = <Item,>(props: DropdownProps<Item>) => <Dropdown {...props} />

export const Calendar = lazyScreen(
  async () => (await import('./calendar/Calendar')).Calendar,
  Nothing,
)
export const HorizontalBarGraph = lazyScreen(
  async () => (await import('./graphs/HorizontalBarGraph')).HorizontalBarGraph,
  Nothing,
)
export const SemiCircle = lazyScreen(
  async () => (await import('./graphs/SemiCircle')).SemiCircle,
  Nothing,
)
export const EmptyStateCard = lazyScreen(
  async () => (await import('./cards/EmptyStateCard')).EmptyStateCard,
  Nothing,
)
export const SectionMenu = lazyScreen(
  async () => (await import('./cards/SectionMenu')).SectionMenu,
  Nothing,
)
export const PopUpComponent = lazyScreen(
  async () => (await import('./cards/PopUpComponent')).PopUpComponent,
  Nothing,
)
export const ContentStackComponent = lazyScreen(
  async () => (await import('./cards/ContentStackComponent')).ContentStackComponent,
  Nothing,
)
export const Modal = lazyScreen(async () => (await import('./modal/Modal')).Modal, Nothing)
export const Dialog = lazyScreen(async () => (await import('./modal/Dialog')).Dialog, Nothing)
