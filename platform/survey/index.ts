import { record } from '../bench/hub'
import { outside } from '../bench/outside'
import type { Survey } from './contract'

export type { Survey, SurveyIntercepts } from './contract'

/** Stands in for the survey service's SDK, which needs its account and a native build. */
export const survey: Survey = {
  initializeProject(brandId, projectId, externalReference, done) {
    record('survey', 'initializeProject', brandId, projectId, externalReference)
    done({ passed: true })
  },
  setText: (name, value) => record('survey', 'setText', name, value),
  async evaluateProject() {
    record('survey', 'evaluateProject')
    return { feedback: { passed: outside.survey.value.passed } }
  },
  displayIntercept: id => record('survey', 'displayIntercept', id),
}
