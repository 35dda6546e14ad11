/*
 * Loads the editors' texts for a section, turns their question fields into a list, and passes both
 * to the stack that shows the pages. A section without a query renders nothing, and the content
 * hook sits in an inner component so that it runs only when there is a query. Content that arrives
 * without a question to ask ends in an error page that can be refreshed.
 */
import { ConsultationContent } from '@qv/common-consultation/page/ConsultationContent'
import { Spinner } from '@qv/mobile-ui/base/Spinner'
import { PageError } from '@qv/mobile-ui/page/PageError'
import { useContent } from '@qv/services/content/useContent'
import { useMemo } from 'react'
import { questionsOf, type SectionQuery } from '../content/questionnaires'
import type { QuestionsProps } from '../entry/pageProps'
import { formatQuestionnaireData } from './formatQuestionnaireData'
import { filteredQuestions } from './questionOrder'
import { SectionStack } from './SectionStack'

/** A section: what the editors ask in it, a page for each question, and what comes of the answers */
export const ZephlinMeQuestionsRoot = (props: QuestionsProps) =>
  props.section.query ? <LoadedSection {...props} query={props.section.query} /> : null

function LoadedSection({ query, ...props }: QuestionsProps & { query: SectionQuery }) {
  const content = useContent(query, 'ZephlinMeQuestionsRoot')
  const { page, refresh } = content.status === 'ready' ? content : {}
  // Runs again only when `page` changes, so later renders pass the same array on. Without a page
  // the list is empty.
  const { questions } = useMemo(() => formatQuestionnaireData(page && questionsOf(page)), [page])
  // With no answers, questions that depend on an option are left out, so at least one has to stand
  // on its own. The photo section is let through even with none.
  const hasPages =
    filteredQuestions(questions, []).length > 0 || props.section.id === 'photoAssessmentSection'
  const errorLabel = 'question-stack-error'
  return (
    <ConsultationContent
      content={content}
      placeholder={<Spinner size="xl" />}
      errorLabel={errorLabel}
    >
      {data =>
        hasPages ? (
          <SectionStack {...props} data={data} questions={questions} />
        ) : (
          refresh && <PageError label={errorLabel} refresh={refresh} />
        )
      }
    </ConsultationContent>
  )
}
