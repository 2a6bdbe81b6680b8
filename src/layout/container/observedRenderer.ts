import { observer } from 'mobx-react'
import { type ComponentClass, type ComponentType, createElement, useContext, useLayoutEffect } from 'react'
import { LazyStore } from '../store/LazyStore'
import { PageContext } from './PageActions'

const observers = new WeakMap<object, unknown>()

function observe<Props>(Renderer: ComponentType<Props>): ComponentType<Props> {
  // A function that observes already is no plain function any more, and a class that does decides when it is redrawn.
  if (typeof Renderer !== 'function' || Renderer.prototype?.shouldComponentUpdate) return Renderer
  if (!Renderer.prototype?.isReactComponent) return observer(Renderer)
  // `observer` changes the class that it is given.
  return observer(class extends (Renderer as ComponentClass<Props>) {})
}

/** The renderer as a page draws it: anew whenever an observable that it reads has changed. */
export function observedRenderer<Renderer extends object | undefined>(renderer: Renderer): Renderer {
  if (!renderer) return renderer
  if (!observers.has(renderer)) observers.set(renderer, observe(renderer as ComponentType))
  return observers.get(renderer) as Renderer
}

/**
 * A renderer whose code comes with its first widget. Where that fails the place stays empty until the widget is drawn
 * again. React's own `lazy` would never ask a second time, and can't be made an observer.
 */
export function lazyRenderer<Renderer extends object>(load: () => Promise<Renderer>) {
  const code = new LazyStore(async () => observedRenderer(await load()) as ComponentType)
  return observer(function LazyRenderer(props: object) {
    const page = useContext(PageContext)
    useLayoutEffect(() => {
      const load = code.request()
      if (!code.current) page?.awaitLoad(load)
    })
    return code.current && createElement(code.current, props)
  }) as Renderer
}
