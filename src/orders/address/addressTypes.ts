export const AddressType = { DEFAULT: 1, OTHER: 2 } as const
export const AddressStatus = { DELETED: 0, IN_USE: 1 } as const

/** A delivery address as the user service sends it. */
export interface ServerAddress {
  id: number
  name: string
  phone: string
  /** Street, estate, building and door. */
  address: string
  /** The code of the district. */
  divisionCode: string
  /** Province, city and district, with blanks between them. */
  fullDivisionName: string
  /** The same by today's division tree. Without it the region has changed and must be chosen again. */
  newFullDivisionName?: string | null
  /** One of AddressType. */
  type: number
  /** One of AddressStatus. */
  status: number
}

/** An address as the store hands it out: its `fullDivisionName` is the new name wherever there is one. */
export interface AddressRecord extends ServerAddress {
  selectType?: boolean
}

export type NewAddress = Pick<
  ServerAddress,
  'name' | 'phone' | 'divisionCode' | 'fullDivisionName' | 'address' | 'type'
>

/** A deletion sends no region name. */
export type AddressChange = Omit<ServerAddress, 'fullDivisionName'> & { fullDivisionName?: string }

/** The country, a province, a city or a district. */
export interface DivisionItem {
  itemId: number | string
  parentId: number | string | null
  divisionCode: string
  divisionName: string
  subDivisionList?: DivisionItem[] | null
}

export const COUNTRY_CODE = '000000'
