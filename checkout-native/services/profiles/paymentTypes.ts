/** How people can pay, by the numbers of the payment service */
export const PaymentTypes = {
  VISA: 0,
  MC: 1,
  DISC: 2,
  AMEX: 3,
  AEON: 4,
  MPOS: 5,
  PROV: 7,
  WIRE: 8,
  DINC: 9,
  COD: 10,
  PROPAY: 14,
  ISRA: 15,
  ARGE: 16,
  LCAB: 17,
  ITAL: 18,
  TARJ: 19,
  TARS: 20,
  JCB: 21,
  CUP: 22,
  ALIP: 23,
  IDEA: 24,
  VIB_WIRE: 25,
  ACB_WIRE: 26,
  VCB_WIRE: 27,
  AGRIBANK_WIRE: 28,
  CR: 29,
  MAS: 30,
  /** A SEPA direct debit */
  SDD: 54,
  CEDN: 98,
  PWEB: 102,
  DBS: 103,
  UOB: 104,
  MBB: 105,
  PBB: 106,
  KBANK: 107,
  BCA: 108,
  BDO: 109,
  DINE: 110,
  APVN: 113,
  KLIK: 114,
  CIMB: 115,
  PERMATA: 116,
  VISD: 117,
  MCD: 118,
  PPAL: 119,
  UOB_2C2P: 120,
  CITI: 121,
  HSBC: 122,
  BCAI: 123,
  CENC: 125,
  IDMIR: 128,
  AMIN: 129,
  CBLU: 132,
  '2C2P': 133,
  SIMV: 134,
} as const
type TypeName = keyof typeof PaymentTypes

const idsOf = (...names: TypeName[]): number[] => names.map(name => PaymentTypes[name])

/** Cards, which have a date of expiry and a code on the back */
export const CreditCardPaymentTypeIds = idsOf(
  ...(['VISA', 'MC', 'DISC', 'AMEX', 'JCB', 'ISRA', 'DINC', 'LCAB', 'MAS', 'TARJ'] as const),
  ...(['TARS', 'ARGE', 'CENC', 'ITAL', 'DINE', 'VISD', 'MCD', 'IDMIR', 'CBLU', 'SIMV'] as const),
)

/** It is charged without a code. */
export const isBankAccount = ({ paymentTypeId }: { paymentTypeId?: number | null }) =>
  paymentTypeId === PaymentTypes.SDD

/** Types whose number is checked by its last digit */
export const LuhnCheckPaymentTypeIds = idsOf(
  ...(['ACB_WIRE', 'AEON', 'AGRIBANK_WIRE', 'ALIP', 'APVN', 'ARGE', 'BDO', 'CIMB'] as const),
  ...(['COD', 'CR', 'CUP', 'DBS', 'IDEA', 'ISRA', 'ITAL', 'KBANK'] as const),
  ...(['KLIK', 'LCAB', 'MAS', 'MBB', 'PBB', 'PERMATA', 'PROPAY', 'PROV'] as const),
  ...(['PWEB', 'SDD', 'TARJ', 'TARS', 'UOB', 'VCB_WIRE', 'VIB_WIRE', 'WIRE'] as const),
)
