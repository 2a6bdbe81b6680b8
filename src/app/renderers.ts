import { renderers } from '../layout/container/renderers'
import { widgetRenderers } from '../widgets/renderers'

// What draws the widgets of layout pages: one table from each subsystem that has any.
Object.assign(renderers, widgetRenderers)
