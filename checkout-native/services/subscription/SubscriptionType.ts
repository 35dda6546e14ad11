/** When the first of a person's monthly orders goes out, as they have chosen it */
export class SubscriptionType {
  static readonly IMMEDIATE = 'immediate'
  static readonly FUTURE = 'future'
  static readonly DEFAULT = 'default'
  static readonly ALWAYS = 'always'
  static readonly BASIC = 'basic'

  readonly name: string
  /** Whether it goes out at once */
  readonly isImmediate: boolean

  constructor(name: string, isImmediate: boolean) {
    this.name = name
    this.isImmediate = isImmediate
  }

  equals(other?: SubscriptionType | null): boolean {
    return other?.name === this.name && other.isImmediate === this.isImmediate
  }
}
