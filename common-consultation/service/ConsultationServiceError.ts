/** What a failed request gives in place of the service's answer */
export type ConsultationServiceError = {
  isAxiosError: true
  /** "100" when no answer came */
  statusCode: number | '100'
  /** What the service answered, or "General Error" */
  errorMsg: unknown
  isTimeOut: boolean
}

/** A screen's record of its last failure: empty, or with `isAxiosError` false, if there is none */
export type ServiceErrorRecord = ConsultationServiceError | { isAxiosError?: false }
