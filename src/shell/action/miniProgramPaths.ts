// biome-ignore lint/suspicious/noExplicitAny: links and the host send whatever their target expects
export type ActionParameters = Record<string, any>

export const ENTRY_PAGE = 'pages/entryPage/entryPage'

/** The mini-program's entrance takes actions like the shop's own. It reads values as they are, so none is encoded. */
export function entryPath(actionID: number, parameters: ActionParameters = {}) {
  const pairs = Object.entries(parameters).map(([name, value]) => `&${name}=${value}`)
  return `/${ENTRY_PAGE}?actionID=${actionID}${pairs.join('')}`
}

/** Actions that live in the mini-program. No path opens its start page. */
export const miniProgramPaths: Record<number, (parameters: ActionParameters) => string | undefined> = {
  102017: ({ link }) => `/${link}`,
  113004: (parameters) => entryPath(113004, { ...parameters, from: 'app' }),
  115001: ({ campaignId }) => entryPath(115001, { campaignId }),
  116001: () => entryPath(116001),
  116007: ({ index }) => entryPath(116007, { index }),
  116008: ({ index }) => entryPath(116008, { index: index || 0 }),
  116009: () => entryPath(116009),
  116010: () => entryPath(116010),
  116011: () => entryPath(116011, { index: 2 }),
  116012: () => entryPath(116012),
  116013: () => entryPath(116013),
  126001: ({ layoutId }) => (layoutId ? entryPath(102008, { layoutId }) : undefined)
}
