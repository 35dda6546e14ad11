import type { ComponentType } from 'react'
import type { DropdownProps } from './dropdown/QVDropdown'
import { lazyScreen } from './page/lazyScreen'

const Nothing = () => null

/** The app's start loads the kit's door, but draws none of these: their code comes once one is drawn. */
const onDemand = <Props extends object>(
  pick: (parts: typeof import('./rareParts')) => ComponentType<Props>,
) => lazyScreen(async () => pick(await import('./rareParts')), Nothing)

export const Calendar = onDemand(it => it.Calendar)
export const ContentStackComponent = onDemand(it => it.ContentStackComponent)
export const Dialog = onDemand(it => it.Dialog)
export const EmptyStateCard = onDemand(it => it.EmptyStateCard)
export const HorizontalBarGraph = onDemand(it => it.HorizontalBarGraph)
export const Modal = onDemand(it => it.Modal)
export const PopUpComponent = onDemand(it => it.PopUpComponent)
export const SectionMenu = onDemand(it => it.SectionMenu)
export const SemiCircle = onDemand(it => it.SemiCircle)

/**
 * A constant cannot stay generic, so the item type is `unknown` here; the wrapper below gives
 * callers back an `Item` inferred from their props.
 */
const Dropdown = onDemand<DropdownProps<unknown>>(it => it.QVDropdown)
export const QVDropdown = <Item,>(props: DropdownProps<Item>) => <Dropdown {...props} />
