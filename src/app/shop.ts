// The whole shop. The floors below know no subsystem: each table of this folder joins what the subsystems deliver, and
// hands it down as it loads. Globals and services come first, because stores use them at once.
import '../shell/globalSetup'
import '../shell/injectorSetup'
import './startStores'
import './scenePages'
import './renderers'
import './widgetStores'
import './couponReceiver'

export { AppRoot } from '../shell/AppRoot'
