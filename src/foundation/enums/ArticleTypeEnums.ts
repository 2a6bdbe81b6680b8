/**
 * Numbers the kinds of articles; 4 to 8 have no name.
 */
export const articleType = {
  PICTURE_ARTICLE: 1,
  VIDEO: 2,
  PICTURE: 3,
  TOPIC: 9,
  INSTRUCTIONS: 10
} as const
