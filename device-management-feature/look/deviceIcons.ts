/*
 * Builds a settings icon from one line path: a circle of radius 2.75 around 12,12 inside a toothed
 * outline.
 */
import { vectorIcon } from '@qv/mobile-ui/icons/vectorIcon'

export const SettingsIcon = vectorIcon({
  line: 'M9.25 12a2.75 2.75 0 1 0 5.5 0A2.75 2.75 0 1 0 9.25 12ZM10.3 3.75h3.4l.55 2.35 1.7.98 2.3-.7 1.7 2.95-1.75 1.65v1.96l1.75 1.65-1.7 2.95-2.3-.7-1.7.98-.55 2.35h-3.4l-.55-2.35-1.7-.98-2.3.7-1.7-2.95 1.75-1.65v-1.96L4.05 9.33l1.7-2.95 2.3.7 1.7-.98Z',
})
