import type { AvailablePayment } from '../services/order/OrderClient'

/** In how many parts a sum can be paid; none where it cannot be divided */
export function instalmentsOf(type: AvailablePayment | undefined, total: number): number[] {
  const { installmentsAllowed, installmentNumbers, minimumInstallmentAmount } = type ?? {}
  const isEnough = total >= (minimumInstallmentAmount ?? 0)
  return installmentsAllowed && isEnough ? (installmentNumbers ?? []) : []
}

/** The number that the person wanted, as long as it is offered, else the first */
export const chosenInstalments = (numbers: number[], wanted: number | undefined) =>
  wanted !== undefined && numbers.includes(wanted) ? wanted : numbers[0]
