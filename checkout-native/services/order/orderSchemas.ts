/*
 * Turns the field tables into JSON schemas and checks records against them with Ajv. Each table
 * becomes an object schema that refuses unknown names, and the order's schema is put together from
 * these. No field is required, so an absent one passes. A failed check either throws one
 * ValidationError with all that was found or, through getValidationErrors, returns the list.
 */
import Ajv, { type ErrorObject, type SchemaObject } from 'ajv'
import {
  bankFields,
  billingAddressFields,
  creditCardFields,
  customerFields,
  type Field,
  type Fields,
  lineItemFields,
  messageFields,
  orderFields,
  partyAddressFields,
  paymentFields,
  postalAddressFields,
  shipMethodFields,
  shippingPartyFields,
} from './orderFields'

/**
 * 'number?' becomes ['number', 'null'] and 'string|number' becomes ['string', 'number']. 'any'
 * gives an empty schema, which accepts whatever comes, null included.
 */
function typeOf(field: Field): SchemaObject {
  const isNullable = field.endsWith('?')
  const kinds = field.replace('?', '').split('|')
  if (kinds.includes('any')) return {}
  return { type: isNullable ? [...kinds, 'null'] : kinds }
}

/** A record with these fields and no others */
const recordOf = (fields: Fields, records: Record<string, SchemaObject> = {}): SchemaObject => ({
  type: 'object',
  additionalProperties: false,
  properties: {
    ...Object.fromEntries(Object.entries(fields).map(([name, field]) => [name, typeOf(field)])),
    ...records,
  },
})
/**
 * The new type has to come after the spread to replace 'object'. Null then passes, as the rules on
 * properties apply to objects only.
 */
const orNull = (schema: SchemaObject): SchemaObject => ({ ...schema, type: ['object', 'null'] })
const listOf = (items: SchemaObject): SchemaObject => ({ type: 'array', items })
const unread: SchemaObject = { type: ['object', 'null'] }

export const shippingMethodSchema = recordOf(shipMethodFields)

/**
 * These entries win over the table's, so the plain array of discountedPricePerQuantity becomes a
 * list of objects. productId and productType pass here without being in OrderLineItem.
 */
export const lineItemSchema = recordOf(lineItemFields, {
  discountedPricePerQuantity: listOf({ type: 'object' }),
  productId: { type: 'string' },
  productType: { type: 'object' },
})

export const paymentSchema = recordOf(paymentFields, {
  creditCard: orNull(recordOf(creditCardFields)),
  bank: orNull(recordOf(bankFields)),
  billingAddress: recordOf(billingAddressFields),
})

const partyAddressSchema = recordOf(partyAddressFields, {
  address: orNull(recordOf(postalAddressFields)),
})

export const orderSchema = recordOf(orderFields, {
  lineItems: listOf(lineItemSchema),
  shipping: recordOf({ tracking: 'any', shippingAddress: 'any' } as Fields, {
    shippingParties: listOf(
      recordOf(shippingPartyFields, { shippingAddress: orNull(partyAddressSchema) }),
    ),
    shippingMethod: orNull(shippingMethodSchema),
  }),
  customer: recordOf(customerFields, { targetGroups: listOf({ type: 'string' }) }),
  messages: listOf(recordOf(messageFields)),
  payments: listOf(paymentSchema),
  zrm: unread,
  orderTotals: unread,
})

/**
 * With allErrors a check goes on after the first error. allowUnionTypes is there for types such as
 * ['string', 'number'], which strict mode objects to.
 */
const validator = new Ajv({ allErrors: true, strictTuples: false, allowUnionTypes: true })

/** What is wrong with a record. It names fields and rules, and no value. */
export class ValidationError extends Error {
  readonly errors: ErrorObject[]

  constructor(errors: ErrorObject[]) {
    // The path is empty for the record itself, hence the "/". A wrong quantity reads
    // "/lineItems/0/quantity must be number".
    super(errors.map(({ instancePath, message }) => `${instancePath || '/'} ${message}`).join('; '))
    this.name = 'ValidationError'
    this.errors = errors
  }
}

/** The validator keeps what it has made of a schema, and uses it again. */
export function getValidationErrors(schema: SchemaObject, value: unknown): ErrorObject[] {
  // Ajv finds a compiled schema by the object itself, so schemas should be constants and not built
  // for each call.
  const validate = validator.compile(schema)
  return validate(value) ? [] : (validate.errors ?? [])
}

export function validateSchema(schema: SchemaObject, value: unknown) {
  const errors = getValidationErrors(schema, value)
  if (errors.length) throw new ValidationError(errors)
}

export const validateOrderSchema = (order: unknown) => validateSchema(orderSchema, order)
export const validateShippingMethodSchema = (method: unknown) =>
  validateSchema(shippingMethodSchema, method)
