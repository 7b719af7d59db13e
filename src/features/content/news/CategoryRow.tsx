import type {NewsSubCategoryChip} from '#/services/NewsRequests'
import {Tabs} from '#/ui/Tabs'

interface CategoryRowProps {
  chips: NewsSubCategoryChip[]
  /** The slug of the selected chip. */
  slug: string
  onChoose: (slug: string) => void
}

/** The subcategories of a section. Hidden if there is only one. */
export const CategoryRow = ({chips, slug, onChoose}: CategoryRowProps) =>
  chips.length > 1 && (
    <Tabs
      look="outlined"
      tabs={chips.map(({url, name}) => ({id: url, label: name}))}
      chosen={slug}
      onChoose={onChoose}
    />
  )
