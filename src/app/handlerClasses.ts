export { WidgetHandler } from '../layout/model/WidgetHandler'
export { WidgetVisibleHandler } from '../layout/model/WidgetVisibleHandler'
export { GuessLikeHandler } from '../widgets/guessLike/GuessLikeHandler'
