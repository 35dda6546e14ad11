/** How the connected-devices service says what became of a request. */
export const ResponseCode = {
  Success: 'qv001',
  Unauthorized: 'qv002',
  FailedWithMessage: 'qv003',
  InternalServerError: 'qv004',
  NotFound: 'qv005',
  NoRecordsFound: 'qv006',
  InvalidClientId: 'qv007',
  MissingField: 'qv008',
  InvalidTreatmentId: 'qv009',
  TokenExpired: 'qv010',
  RemoveFailed: 'qv011',
  EventsArrayEmpty: 'qv012',
  MissingBody: 'qv013',
  UpdateNotAllowed: 'qv014',
  InvalidHarvellJWT: 'qv015',
  TreatmentIdExists: 'qv016',
  MissingHeader: 'qv017',
  InvalidType: 'qv018',
  InvalidMissingSerialNo: 'qv019',
  InvalidJWTSignature: 'qv020',
  InvalidGrantType: 'qv021',
  UserGoalNotDefined: 'qv049',
} as const
/**
 * The union of the code strings. It shares its name with the object, so one import serves both as
 * the type in `accepts?: ResponseCode[]` and as the value that the codes are read from.
 */
export type ResponseCode = (typeof ResponseCode)[keyof typeof ResponseCode]

/**
 * Open to any string, since a code from the service may be one that is not listed above. Looking
 * up such a code gives `undefined`, which `statusTextOf` replaces.
 */
const statusTexts: { [Code in string]?: string } = {
  [ResponseCode.Success]: 'Success',
  [ResponseCode.Unauthorized]: 'Forbidden or Unauthorized',
  [ResponseCode.InternalServerError]: 'Internal Server Error',
  [ResponseCode.NotFound]: 'Not Found',
  [ResponseCode.NoRecordsFound]: 'No Records Found',
  [ResponseCode.InvalidClientId]: 'Invalid Client ID',
  [ResponseCode.MissingField]: 'Missing required field on payload',
  [ResponseCode.InvalidTreatmentId]: 'Invalid Treatment ID',
  [ResponseCode.TokenExpired]: 'Token Expired',
  [ResponseCode.RemoveFailed]: 'Remove from favorites failed / Treatment id not belong to the user',
  [ResponseCode.EventsArrayEmpty]: 'Events empty array',
  [ResponseCode.MissingBody]: 'Missing Body',
  [ResponseCode.UpdateNotAllowed]: 'Updating Predefined Treatment not allowed',
  [ResponseCode.InvalidHarvellJWT]: 'Invalid Harvell JWT',
  [ResponseCode.TreatmentIdExists]: 'Treatment ID already existing',
  [ResponseCode.MissingHeader]: 'Missing Header',
  [ResponseCode.InvalidType]: 'Invalid Type',
  [ResponseCode.UserGoalNotDefined]: 'User Goal Not Defined',
}

/**
 * Stands for a code without a text of its own, and is also the message of the "broken" error for
 * an answer without any code.
 */
export const invalidResponse = 'Invalid Response'

/**
 * The service's own message counts for one code alone: "qv003" with "Try later" gives "Failed with
 * message: Try later", while "qv005" gives "Not Found" whatever message came with it.
 */
export const statusTextOf = (code: string, message: string | undefined) =>
  code === ResponseCode.FailedWithMessage
    ? `Failed with message: ${message ?? ''}`
    : (statusTexts[code] ?? invalidResponse)
