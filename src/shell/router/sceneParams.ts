import type { ComponentType } from 'react'
import type { SceneKey } from './sceneTable'

/** `app/allScenePages.ts` adds `pages`, the type of its table: so the shell knows every page's properties and imports none. */
// biome-ignore lint/suspicious/noEmptyInterface: only an interface can be added to from above
export interface BuiltScenes {}

type PropsOf<Loader> = Loader extends () => Promise<{ default: ComponentType<infer Props> }> ? Props : never

/** "replace" puts the screen in the place of the top one, "reset" of all. A page may have a `type` of its own instead. */
type WithPlace<Props> = 'type' extends keyof Props ? Props : Props & { type?: 'replace' | 'reset' }

/** The properties of a scene's page. Anything goes where the key is known only at run time. */
export type SceneParams<Key extends SceneKey> = SceneKey extends Key
  ? object
  : WithPlace<PropsOf<BuiltScenes['pages'][Key]>>

/** The parameters as an argument, which may be left out where the page demands none. */
export type SceneArguments<Key extends SceneKey> =
  Record<never, never> extends SceneParams<Key> ? [params?: SceneParams<Key>] : [params: SceneParams<Key>]
