/*
 * Builds icon components from path data once, when the module loads. Those with `line` are stroked
 * and follow `strokeWidth`; those with `solid` are filled and ignore it.
 */
import { vectorIcon } from './vectorIcon'

/**
 * The left arrow points up and the right one down.
 */
export const VerticalSortArrowIcon = vectorIcon({
  line: 'M8 19V5M4.5 8.5 8 5l3.5 3.5M16 5V19m-3.5-3.5L16 19l3.5-3.5',
})
export const RefreshIcon = vectorIcon({
  line: 'M19.75 12a7.75 7.75 0 1 1-2.27-5.48L19.75 8.8m0-4.55V8.8H15.2',
})
export const ChevronRightIcon = vectorIcon({ line: 'M9 5l7 7-7 7' })
export const ChevronDownIcon = vectorIcon({ line: 'M5 9l7 7 7-7' })
export const CaretSolidIcon = vectorIcon({
  solid:
    'M8.25 7.78a1.5 1.5 0 0 1 2.41-1.19l5.53 4.22a1.5 1.5 0 0 1 0 2.38l-5.53 4.22a1.5 1.5 0 0 1-2.41-1.19Z',
})
/**
 * The outline lies 0.75 inside that of `SortFilledIcon`, half the default line width: the upper
 * base at 9.25 plus 0.75 ends at 10, as in the filled one.
 */
export const SortIcon = vectorIcon({
  line: 'M11.42 4.2a.75.75 0 0 1 1.16 0l3.16 3.82a.75.75 0 0 1-.58 1.23H8.84a.75.75 0 0 1-.58-1.23Zm1.16 15.6a.75.75 0 0 1-1.16 0L8.26 15.98a.75.75 0 0 1 .58-1.23h6.32a.75.75 0 0 1 .58 1.23Z',
})
export const SortFilledIcon = vectorIcon({
  solid:
    'M10.84 3.7a1.5 1.5 0 0 1 2.32 0l3.17 3.85A1.5 1.5 0 0 1 15.17 10H8.83A1.5 1.5 0 0 1 7.67 7.55Zm2.32 16.6a1.5 1.5 0 0 1-2.32 0L7.67 16.45A1.5 1.5 0 0 1 8.83 14h6.34a1.5 1.5 0 0 1 1.16 2.45Z',
})
/**
 * A small `m` after `Z` counts from the start of the closed circle: 3.5 + 11 puts the second
 * circle at 14.5. Moving the first circle moves everything after it.
 */
export const ShareIcon = vectorIcon({
  line: 'M3.5 12A2.75 2.75 0 1 1 9 12a2.75 2.75 0 1 1-5.5 0Zm11-6.25a2.75 2.75 0 1 1 5.5 0 2.75 2.75 0 1 1-5.5 0Zm0 12.5a2.75 2.75 0 1 1 5.5 0 2.75 2.75 0 1 1-5.5 0Zm-5.85-7.6 6.2-3.55m-6.2 6.25 6.2 3.55',
})
export const Share2Icon = vectorIcon({
  line: 'M8.25 9.5H6.5a2 2 0 0 0-2 2v7a2 2 0 0 0 2 2h11a2 2 0 0 0 2-2v-7a2 2 0 0 0-2-2H15.75M12 14.5V3.5M8.25 7.25 12 3.5l3.75 3.75',
})
export const Upload2Icon = vectorIcon({
  line: 'M3.75 15.5v2.25a2.5 2.5 0 0 0 2.5 2.5h11.5a2.5 2.5 0 0 0 2.5-2.5V15.5M12 15.75v-12M7.5 8.25 12 3.75l4.5 4.5',
})
