import type { FilterGroup, FilterOption, ProductAttribute, SearchFilter, ServiceField } from '../searchRecords'

export type PriceField = 'minPrice' | 'maxPrice'

/** What the filter panel shows while it is open. The prices are the digits that stand in their fields. */
export interface FilterChoice extends Record<PriceField, string> {
  services: Partial<Record<ServiceField, number>>
  productAttrs: ProductAttribute[]
}

const priceText = (price?: number) => (price ? String(price) : '')

export function choiceOf({ minPrice, maxPrice, productAttrs = [], ...services }: SearchFilter = {}): FilterChoice {
  return { minPrice: priceText(minPrice), maxPrice: priceText(maxPrice), services, productAttrs }
}

export function filterOf({ minPrice, maxPrice, services, productAttrs }: FilterChoice): SearchFilter {
  return {
    ...(minPrice && { minPrice: Number(minPrice) }),
    ...(maxPrice && { maxPrice: Number(maxPrice) }),
    ...services,
    productAttrs
  }
}

/** Turns a range round whose lowest price is above its highest. `left` is the field that the shopper has just left. */
export function withOrderedPrices(choice: FilterChoice, left: PriceField): FilterChoice {
  const { minPrice, maxPrice } = choice
  if (!maxPrice || Number(minPrice) <= Number(maxPrice)) return choice
  return left === 'minPrice'
    ? { ...choice, minPrice: maxPrice, maxPrice: priceText(Number(minPrice)) }
    : { ...choice, minPrice: priceText(Number(maxPrice)), maxPrice: minPrice }
}

function isChosen({ services, productAttrs }: FilterChoice, { attrName }: FilterGroup, option: FilterOption) {
  if (option.fieldName) return option.fieldName in services
  return productAttrs.some((chosen) => chosen.attrName === attrName && chosen.attrValue.includes(option.title))
}

/** The group as the panel draws it. */
export const marked = (choice: FilterChoice, group: FilterGroup): FilterGroup => ({
  ...group,
  attrValue: group.attrValue.map((option) => ({ ...option, isActive: isChosen(choice, group, option) }))
})

function withAttribute(attributes: ProductAttribute[], changed: ProductAttribute) {
  const place = attributes.findIndex(({ attrName }) => attrName === changed.attrName)
  const all = place < 0 ? [...attributes, changed] : attributes.map((one, at) => (at === place ? changed : one))
  return all.filter(({ attrValue }) => attrValue.length > 0)
}

/** Chooses an option of a group, or takes it back. */
export function toggled(choice: FilterChoice, group: FilterGroup, { title, fieldName, value }: FilterOption) {
  if (fieldName) {
    const { [fieldName]: before, ...others } = choice.services
    return { ...choice, services: before === undefined ? { ...others, [fieldName]: value } : others }
  }
  const attrValue = group.attrValue
    .filter((option) => isChosen(choice, group, option) !== (option.title === title))
    .map((option) => option.title)
  return { ...choice, productAttrs: withAttribute(choice.productAttrs, { attrName: group.attrName, attrValue }) }
}
