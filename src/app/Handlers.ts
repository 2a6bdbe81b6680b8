/**
 * The shared view-model handlers by their names, a fixed list. The shop itself imports handlers from their files: the
 * index loads them all.
 *
 * A handler belongs to one store or page. It takes what the server sent and what the user chose, keeps what later
 * decisions need in `logicObj`, and returns what the components draw, its `uiObj`. It asks no server and no storage.
 */
export * as Handlers from './handlerClasses'
