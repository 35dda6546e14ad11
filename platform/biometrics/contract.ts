export type SensorCheck = {
  available: boolean
  /** "FaceID" or "TouchID" on iOS, "Biometrics" on Android. */
  biometryType?: string
  /** In the phone's own words; see sensorErrors.ts. */
  error?: string
}
export type PromptOptions = { promptMessage: string; cancelButtonText?: string }
export type PromptResult = { success: boolean; error?: string }

export type Biometrics = {
  isSensorAvailable(): Promise<SensorCheck>
  /**
   * Resolves with `error` "User cancellation" when the user cancels. Rejects when the user could
   * not be asked, with "Too many attempts" in the message while the sensor is locked.
   */
  simplePrompt(options: PromptOptions): Promise<PromptResult>
  /** Makes a new key pair behind the sensor, in place of an earlier one. */
  createKeys(): Promise<{ publicKey: string }>
  biometricKeysExist(): Promise<{ keysExist: boolean }>
  /** Asks the user, then signs the payload. */
  createSignature(
    options: PromptOptions & { payload: string },
  ): Promise<PromptResult & { signature?: string }>
}
