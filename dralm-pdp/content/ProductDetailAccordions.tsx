import { Fragment } from 'react'
import type { PageLabels } from '../page/readTexts'
import type { Chosen, SectionOptions } from './section'
import { sections } from './sections'

type Props = SectionOptions & { chosen: Chosen; labels: PageLabels | undefined }

/** All that there is to read about a product, each part in a section that opens; an empty one is left out. */
export const ProductDetailAccordions = ({ chosen, labels, ...options }: Props) =>
  sections.map(file =>
    Object.entries(file).map(([name, { draw }]) => (
      <Fragment key={name}>{draw(chosen, labels, options)}</Fragment>
    )),
  )
