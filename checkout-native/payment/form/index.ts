export { CreditCardComposableSection } from './CreditCardComposableSection'
export { IbanComposableSection } from './IbanComposableSection'
export { PaymentMethodInfo } from './PaymentMethodInfo'
