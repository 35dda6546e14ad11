/**
 * Types the survey SDK as the app uses it: an evaluation tells for each intercept, by key, whether
 * it passed.
 */
export type SurveyIntercepts = Record<string, { passed: boolean }>

/** The survey service's SDK. */
export type Survey = {
  /** May throw. */
  initializeProject(
    brandId: string,
    projectId: string,
    externalReference: string,
    done: (result: unknown) => void,
  ): void
  setText(name: string, value: string): void
  evaluateProject(): Promise<SurveyIntercepts>
  displayIntercept(id: string): void
}
