// The root stores that act on the first announcement of who is signed in, and so must exist before it.
import { configure } from 'mobx'
import '../checkout/cart/shoppingCartCountStore'
import '../shell/identity/identityStore'

configure({ enforceActions: 'observed', computedRequiresReaction: true })
