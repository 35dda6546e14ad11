import type { ApolloClient } from '@apollo/client'
import { reportRefusal } from '@qv/dralm-api/products/reportRefusal'
import { GetProductCategoriesV2 } from '@qv/dralm-api/search/searchClient'
import type {
  MarketCommerceSettings,
  ProductCategoryNode,
} from '@qv/dralm-api/search/searchRecords'
import { ErrorScreen } from '@qv/mobile-ui/errorScreen/ErrorScreen'
import { useBackKey } from '@qv/mobile-ui/useBackKey'
import { useEffect, useEffectEvent, useState } from 'react'
import { CategoryList } from './CategoryList'
import { CategorySkeleton } from './CategorySkeleton'
import { SubCategoryList } from './SubCategoryList'
import type { ChosenCategory } from './subCategory'

type Props = {
  maraltConfig?: MarketCommerceSettings
  graphQlClient?: ApolloClient
  /** A change to true leads back to the main categories. */
  updateProductCategoryUI?: boolean
  /** A main category has been opened. */
  onProductCategorySelected?: (category: ProductCategoryNode) => void
  /** The back key leads to the main categories; a search field beside them would take it. */
  hasBackKey?: boolean
  /** A category has been chosen for its products. */
  onSubCategorySelected?: (category: ChosenCategory) => void
  /** "brivo" shows something else itself when there are no categories. */
  isFrom?: string
  /** Whether there are none, after each time that they were asked for */
  isBrivoError?: (hasFailed: boolean) => void
  isLightTheme?: boolean
}

type Load =
  | { status: 'loading' }
  | { status: 'failed' }
  | { status: 'ready'; categories: ProductCategoryNode[] }

async function load(
  client: ApolloClient | undefined,
  market: MarketCommerceSettings,
): Promise<Load> {
  try {
    if (!client) throw new Error('There is no address of the search service')
    const categories = await GetProductCategoriesV2({ client, ...market })
    return categories?.length ? { status: 'ready', categories } : { status: 'failed' }
  } catch (error) {
    reportRefusal('The categories have failed', 'ProductCategory', error)
    return { status: 'failed' }
  }
}

/** The market's categories, for those who look for nothing in particular */
export function ProductCategory({
  maraltConfig,
  graphQlClient,
  updateProductCategoryUI = true,
  onProductCategorySelected,
  onSubCategorySelected,
  isFrom,
  isBrivoError,
  hasBackKey = false,
  isLightTheme,
}: Props) {
  const [loaded, setLoaded] = useState<Load>({ status: 'loading' })
  const [opened, setOpened] = useState<ProductCategoryNode>()
  const [attempt, setAttempt] = useState(0)

  const take = useEffectEvent((answer: Load) => {
    setLoaded(answer)
    isBrivoError?.(answer.status === 'failed')
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: a further attempt asks again
  useEffect(() => {
    setLoaded({ status: 'loading' })
    setOpened(undefined)
    if (!maraltConfig) return
    let isLast = true
    void load(graphQlClient, maraltConfig).then(answer => {
      if (isLast) take(answer)
    })
    return () => {
      isLast = false
    }
  }, [graphQlClient, maraltConfig, attempt])

  useEffect(() => {
    if (updateProductCategoryUI) setOpened(undefined)
  }, [updateProductCategoryUI])

  const closeCategory = () => setOpened(undefined)
  useBackKey(closeCategory, hasBackKey && opened !== undefined)

  function choose(category: ChosenCategory) {
    console.log('Sub-Category Item Clicked : ', category)
    onSubCategorySelected?.(category)
  }

  if (loaded.status === 'loading') return <CategorySkeleton isLighttheme={isLightTheme} />
  if (loaded.status === 'failed')
    return isFrom === 'brivo' ? null : <ErrorScreen refresh={() => setAttempt(attempt + 1)} />
  if (opened?.categories)
    return (
      <SubCategoryList
        subCategories={opened.categories}
        categoryName={opened.name}
        onSubCategoryClicked={choose}
        onBack={closeCategory}
        isLightTheme={isLightTheme}
      />
    )
  return (
    <CategoryList
      items={loaded.categories}
      onCategoryItemClick={(category, children) => {
        console.log('Category Item Clicked : ', JSON.stringify(category))
        if (!children) return choose(category)
        setOpened(category)
        onProductCategorySelected?.(category)
      }}
    />
  )
}
