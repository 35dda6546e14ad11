import { benchSetting, extendBench, record } from '../bench/hub'
import type { Survey } from './contract'

export type { Survey, SurveyIntercepts } from './contract'

const set = benchSetting('survey', { passed: false })

extendBench({ survey: (part: { passed: boolean }) => set.change(part) })

/** Stands in for the survey service's SDK, which needs its account and a native build. */
export const survey: Survey = {
  initializeProject(brandId, projectId, externalReference, done) {
    record('survey', 'initializeProject', brandId, projectId, externalReference)
    done({ passed: true })
  },
  setText: (name, value) => record('survey', 'setText', name, value),
  async evaluateProject() {
    record('survey', 'evaluateProject')
    return { feedback: { passed: set.value.passed } }
  },
  displayIntercept: id => record('survey', 'displayIntercept', id),
}
