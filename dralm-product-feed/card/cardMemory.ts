import type { Product } from '@qv/dralm-api/products/Product'

/** What a card shows of its product. Its list keeps it while the card is out of sight. */
export type CardMemory = {
  /** The product's id */
  id: string
  /** The place of the variant that is shown */
  selectedVariant: number
  /** Whether the person has chosen it */
  isVariantSelected: boolean
  /** Whether the choice between the variants is open */
  modalopen: boolean
  /** The search in whose results it was kept */
  searchKey?: string
}

/** How a card begins. */
export function recallCard({ id, variants }: Product, memories: CardMemory[] = []): CardMemory {
  const kept = memories.find(memory => memory.id === id)
  if (kept && variants[kept.selectedVariant]) return kept
  const asked = variants.findIndex(({ matchingVariant }) => matchingVariant)
  return {
    id,
    selectedVariant: Math.max(0, asked),
    isVariantSelected: asked >= 0,
    modalopen: false,
  }
}

/** The memories with a new one, in place of an earlier one of the same product. */
export const rememberCard = (memories: CardMemory[], memory: CardMemory) => [
  ...memories.filter(({ id }) => id !== memory.id),
  memory,
]

/**
 * What a list knows of a card. Who has named a variant in a search means that one, whatever was chosen
 * before; what is chosen among the results counts again.
 */
export const memoriesFor = (
  { variants, typedUnlisted }: Product,
  memories: CardMemory[],
  searchKey?: string,
) =>
  typedUnlisted || variants.some(({ matchingVariant }) => matchingVariant)
    ? memories.filter(memory => memory.searchKey === searchKey)
    : memories
