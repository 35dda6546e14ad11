import type { Entry } from '@qv/services/content/contentQuery'
import { withDefaults } from '@qv/services/content/withDefaults'
import { useEffect, useState } from 'react'
import { type PartQuery, usePartContent } from '../partContent'

/** How long an alert waits for its texts, in milliseconds */
const patience = 1000

/**
 * The texts of an alert. It may have to say that there is no connection, so where the CMS gives
 * nothing it speaks English.
 */
export function useAlertTexts<Fields extends object>(
  query: PartQuery<Fields>,
  name: string,
  defaults: { [Name in keyof Entry<Fields>]?: string },
): Entry<Fields> {
  const { fields, isLoading } = usePartContent(query, name)
  const [isLate, setLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), patience)
    return () => clearTimeout(timer)
  }, [])
  return isLoading && !isLate ? fields : withDefaults(fields, defaults)
}
