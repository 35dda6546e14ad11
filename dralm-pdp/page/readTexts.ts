/** The entry of the CMS as its host read it, or with names such as "skuLabel" */
export type PageLabels = { [name: string]: string | null | undefined }

/**
 * Texts by their names: what is said where the editors have written nothing, and the field of the
 * CMS's entry "all_mobile_product_detail_page". Further names count before that field, but only a host
 * can give them: the CMS does not have them.
 */
export type TextTable = {
  readonly [name: string]: readonly [usual: string, field: string | null, ...ofHosts: string[]]
}

export type Texts<Table extends TextTable> = { [Name in keyof Table]: string }

const inCamelCase = (name: string) => name.replace(/_(\w)/g, (_, letter) => letter.toUpperCase())

export const readTexts = <Table extends TextTable>(
  table: Table,
  labels: PageLabels = {},
): Texts<Table> =>
  Object.fromEntries(
    Object.entries(table).map(([name, [usual, field, ...ofHosts]]) => {
      const fields = [...ofHosts, ...(field ? [field] : [])]
      const written = fields.flatMap(it => [labels[inCamelCase(it)], labels[it]]).find(Boolean)
      return [name, written ?? usual]
    }),
  ) as Texts<Table>
