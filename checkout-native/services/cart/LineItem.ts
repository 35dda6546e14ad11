import { formatAmount } from './formatAmount'

export type PriceType = 'retail' | 'wholesale'

type ByKind<Kind extends string, Value> = { [Name in Kind]?: Value }

/** A line of the cart as its service sends it; prices and points are for one piece. */
export type LineItemRecord = {
  availableChannels?: unknown
  customerTypes?: unknown
  description?: string
  foreignOrderLimit?: unknown
  globalId?: string
  id?: string
  isExclusive?: boolean
  language?: string
  /** Without a number there is no limit. */
  availableQuantity?: number | null
  maxQuantity?: number | null
  /** True for what is bought once, false for what comes again and again */
  oneTime?: boolean
  points?: ByKind<PriceType | 'subscription', { pv?: number }>
  price?: ByKind<PriceType, number> & { currencyCode?: string }
  /** The prices in sales: by price type, then by the name of the sale */
  pricingJson?: ByKind<PriceType, Record<string, { price?: number; pv?: number }>> | null
  productImages?: { thumbnail?: string; altText?: string }[]
  purchaseTypes?: { buyOnce?: boolean; subscription?: boolean } | null
  quantity?: number
  /** So many scan cards can be redeemed with one piece. */
  scanQualifiedCount?: number
  salesLabel?: unknown
  sku?: string
  status?: unknown
  title?: string
}

/**
 * One line of a `Cart`. Sales are given by their names, in order; the last that has a price for it
 * counts, as in lists of products.
 */
export class LineItem {
  availableChannels: unknown
  /** The market of the cart */
  country?: string
  customerTypes: unknown
  description?: string
  foreignOrderLimit: unknown
  globalId?: string
  id?: string
  isExclusive?: boolean
  language?: string
  availableQuantity?: number | null
  maxQuantity?: number | null
  oneTime?: boolean
  pointsMap: NonNullable<LineItemRecord['points']>
  priceMap: NonNullable<LineItemRecord['price']>
  pricingJson: LineItemRecord['pricingJson']
  productImages: NonNullable<LineItemRecord['productImages']>
  purchaseTypes: LineItemRecord['purchaseTypes']
  quantity: number
  scanQualifiedCount: number
  salesLabel: unknown
  sku: string
  status: unknown
  title?: string
  priceType: PriceType = 'wholesale'

  constructor(record: LineItemRecord & { gpid?: string }, country?: string) {
    this.availableChannels = record.availableChannels
    this.country = country
    this.customerTypes = record.customerTypes
    this.description = record.description
    this.foreignOrderLimit = record.foreignOrderLimit
    this.globalId = record.globalId || record.gpid
    this.id = record.id
    this.isExclusive = record.isExclusive
    this.language = record.language
    this.availableQuantity = record.availableQuantity
    this.maxQuantity = record.maxQuantity
    this.oneTime = record.oneTime
    this.pointsMap = record.points ?? {}
    this.priceMap = record.price ?? {}
    this.pricingJson = record.pricingJson
    this.productImages = record.productImages ?? []
    this.purchaseTypes = record.purchaseTypes
    this.quantity = record.quantity ?? 0
    this.scanQualifiedCount = record.scanQualifiedCount ?? 0
    this.salesLabel = record.salesLabel
    this.sku = record.sku ?? ''
    this.status = record.status
    this.title = record.title
  }

  /** What comes again and again has points of its own, for everybody the same. */
  get pointsType(): PriceType | 'subscription' {
    return this.oneTime ? this.priceType : 'subscription'
  }

  get thumbnail(): string {
    return this.productImages[0]?.thumbnail ?? ''
  }

  get thumbnailAltText(): string {
    return this.productImages[0]?.altText ?? ''
  }

  /** Without a sale */
  get price(): number {
    return this.priceMap[this.priceType] ?? 0
  }

  get currencyCode(): string | undefined {
    return this.priceMap.currencyCode
  }

  /** Without a sale */
  get pv(): number {
    return this.pointsMap[this.pointsType]?.pv ?? 0
  }

  getSalesEventPrice(events?: string[]): number | undefined {
    return this.inSale('price', events)
  }

  getSalesEventPv(events?: string[]): number | undefined {
    return this.inSale('pv', events)
  }

  getPrice(events?: string[]): number {
    return this.getSalesEventPrice(events) ?? this.price
  }

  getPv(events?: string[]): number {
    return this.getSalesEventPv(events) ?? this.pv
  }

  getFormattedItemPrice(events?: string[]): string {
    return formatAmount(this.getPrice(events), this.currencyCode)
  }

  getFormattedLinePrice(events?: string[]): string {
    return formatAmount(this.quantity * this.getPrice(events), this.currencyCode)
  }

  getFormattedItemPv(events?: string[]): string {
    return formatAmount(this.getPv(events))
  }

  getFormattedLinePv(events?: string[]): string {
    return formatAmount(this.quantity * this.getPv(events))
  }

  toJSON(): LineItemRecord {
    return {
      availableChannels: this.availableChannels,
      customerTypes: this.customerTypes,
      description: this.description,
      foreignOrderLimit: this.foreignOrderLimit,
      globalId: this.globalId,
      id: this.id,
      isExclusive: this.isExclusive,
      language: this.language,
      availableQuantity: this.availableQuantity,
      maxQuantity: this.maxQuantity,
      oneTime: this.oneTime,
      points: this.pointsMap,
      price: this.priceMap,
      pricingJson: this.pricingJson,
      productImages: this.productImages,
      purchaseTypes: this.purchaseTypes,
      quantity: this.quantity,
      scanQualifiedCount: this.scanQualifiedCount,
      salesLabel: this.salesLabel,
      sku: this.sku,
      status: this.status,
      title: this.title,
    }
  }

  private inSale(field: 'price' | 'pv', events: string[] = []): number | undefined {
    const prices = this.pricingJson?.[this.priceType]
    return events.map(name => prices?.[name]?.[field]).findLast(Boolean)
  }
}
