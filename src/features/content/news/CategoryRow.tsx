import type {NewsSubCategoryChip} from '#/services/NewsRequests'
import {Tabs} from '#/ui/Tabs'

interface CategoryRowProps {
  chips: NewsSubCategoryChip[]
  /** The slug of the chosen one. */
  slug: string
  onChoose: (slug: string) => void
}

/** What a section is divided into. A single part is no choice. */
export const CategoryRow = ({chips, slug, onChoose}: CategoryRowProps) =>
  chips.length > 1 && (
    <Tabs
      look="outlined"
      tabs={chips.map(({url, name}) => ({id: url, label: name}))}
      chosen={slug}
      onChoose={onChoose}
    />
  )
