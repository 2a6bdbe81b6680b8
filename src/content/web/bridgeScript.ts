import { WebViewBridgeEnums } from './WebViewBridgeEnums'

const { ACTION_ID, REQUEST_ID } = WebViewBridgeEnums

/**
 * The web page's end of the bridge. It is injected after the load; a page that needs it sooner, or that the platform
 * lets nothing into, loads it itself. Some systems deliver the shop's messages to the document, others to the window.
 */
export const bridgeScript = `(function () {
  if (window.WebViewBridge) return
  window.WebViewBridge = { send: function (message) { parent.postMessage(message, '*') } }
  if (parent === window) return
  function hear(event) {
    var reply
    try { reply = JSON.parse(event.data) } catch (error) { return }
    if (reply && reply.requestID === ${REQUEST_ID.REQUEST_CURRENT_URI})
      WebViewBridge.send(JSON.stringify({ actionID: ${ACTION_ID.ACTION_CURRENT_URI}, currentUri: location.href }))
    else if (event.currentTarget === document) dispatchEvent(new MessageEvent('message', { data: event.data }))
  }
  document.addEventListener('message', hear)
  addEventListener('message', hear)
})()`
