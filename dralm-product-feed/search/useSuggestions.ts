import type { ApolloClient } from '@apollo/client'
import { GetSuggestionAndDidYouMeanV2 } from '@qv/dralm-api/search/searchClient'
import type { MarketCommerceSettings, SearchSuggestions } from '@qv/dralm-api/search/searchRecords'
import { useEffect, useState } from 'react'

/** An empty list stands for a term that is too short, and for a question that has failed. */
export type Suggested = SearchSuggestions | []

const shortestTerm = 2
/** After so long without a change, somebody has typed what they look for. */
const typingMs = 2000

async function ask(
  term: string,
  client: ApolloClient | undefined,
  market: MarketCommerceSettings,
): Promise<Suggested> {
  if (!client || term.length < shortestTerm) return []
  try {
    return await GetSuggestionAndDidYouMeanV2({ client, ...market, searchTerm: term })
  } catch {
    return []
  }
}

/**
 * What the search service suggests for a term that is being typed. There is nothing before the first
 * answer; later ones each take the place of the one before, and only the last question counts. A number
 * waits for its own answer: those before it may lead to another size.
 */
export function useSuggestions(
  client: ApolloClient | undefined,
  market: MarketCommerceSettings | undefined,
) {
  const [question, setQuestion] = useState<{ term: string }>()
  const [answered, setAnswered] = useState<{ term: string; suggested: Suggested }>()
  const [isTyping, setIsTyping] = useState(true)

  useEffect(() => {
    if (!question || !market) return
    const { term } = question
    let isLast = true
    let pause: ReturnType<typeof setTimeout>
    void ask(term, client, market).then(suggested => {
      if (!isLast) return
      setAnswered({ term, suggested })
      if (term) pause = setTimeout(() => setIsTyping(false), typingMs)
    })
    return () => {
      isLast = false
      clearTimeout(pause)
    }
  }, [question, client, market])

  function suggest(term: string) {
    setIsTyping(true)
    setQuestion({ term })
  }
  const isOutdated =
    answered && question?.term !== answered.term && /\d{3}/.test(question?.term ?? '')
  const suggested: Suggested | undefined = isOutdated ? [] : answered?.suggested
  return { suggested, isTyping, suggest }
}
