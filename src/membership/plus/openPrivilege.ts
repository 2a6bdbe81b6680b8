import type { WidgetLink } from '../../foundation/types'
import { readJson } from '../../foundation/util/values'
import { WidgetActionMapper } from '../../shell/action/WidgetActionMapper'
import type { PlusPrivilegeItem } from './NewPlusMemberHandler'

const mapper = new WidgetActionMapper()

/** Follows the link of a privilege or gift, with these further parameters. Answers whether it has one. */
export function openPrivilege({ resourceUrl }: PlusPrivilegeItem, parameters?: object) {
  const link = readJson<WidgetLink>(resourceUrl)
  if (!link || typeof link !== 'object') return false
  mapper.jump({ ...link, ...parameters })
  return true
}
