/** The two treatments that every facial device has from the factory. The services know them too. */
export const builtInTreatmentIds = {
  default: 'a3c5f1d0-52b7-4e0e-9c39-7d1b64f0a201',
  accent: 'a3c5f1d0-52b7-4e0e-9c39-7d1b64f0a211',
} as const
