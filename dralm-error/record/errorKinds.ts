/** What can be wrong with a page, as it is stored */
export const ERRORTYPES = {
  ERROR500: '500Error',
  ERROR404: '404Error',
  MAINTENANCE: 'MaintenanceError',
  NODATA: 'NoDataError',
  NOINTERNET: 'NoInternetError',
  NOERROR: '',
  ERROR403: '403ERROR',
  ERROR401: '401ERROR',
  PRODUCTNODATA: 'ProductNoData',
} as const
export type ERRORTYPES = (typeof ERRORTYPES)[keyof typeof ERRORTYPES]

export const isErrorType = (value: unknown): value is ERRORTYPES =>
  Object.values<unknown>(ERRORTYPES).includes(value)

/** The names that the CMS has for some of them */
const cmsNames: Record<string, ERRORTYPES> = {
  error: ERRORTYPES.ERROR404,
  maintenance: ERRORTYPES.MAINTENANCE,
  noInternet: ERRORTYPES.NOINTERNET,
  sessionExpired: ERRORTYPES.ERROR401,
}

export const errorTrans = (cmsName: string | null | undefined): ERRORTYPES =>
  (Object.hasOwn(cmsNames, cmsName ?? '') && cmsNames[cmsName ?? '']) || ERRORTYPES.NOERROR
