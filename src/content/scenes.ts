import type { ScenePages } from '../shell/router/sceneTable'

export const scenes = {
  WebViewPage: () => import('./web/WebViewPage'),
  ProtocolPage: () => import('./pdf/ProtocolPage'),
  PdfViewerPage: () => import('./pdf/PdfViewerPage')
} satisfies ScenePages
