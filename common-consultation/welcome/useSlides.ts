import { useSharedText } from '@qv/services/cms/useSharedText'

type Words = { title: string; description: string }

/** What a consultation is about, in the app's own words where its editors have written no slides */
export function useSlides<Slide extends object>(
  written: Slide[] | null | undefined,
): (Slide | Words)[] {
  const title = useSharedText('yourConsultation', 'Your consultation')
  const description = useSharedText(
    'aboutConsultation',
    'A few questions show what is good for you.',
  )
  return written?.length ? written : [{ title, description }]
}
