/*
 * Maps scene names to functions that import the page modules, so a page's code is loaded when its
 * function is called and not with this table.
 */
import type { ScenePages } from '../shell/router/sceneTable'

/**
 * `satisfies` checks the table against `ScenePages` and still keeps the exact scene names in its
 * type.
 */
export const scenes = {
  WebViewPage: () => import('./web/WebViewPage'),
  ArticlePage: () => import('./article/ArticlePage'),
  VideoPage: () => import('./video/VideoPage'),
  ContentLabelPage: () => import('./search/ContentLabelPage'),
  ContentSearchPage: () => import('./search/ContentSearchPage'),
  ContentSearchResultPage: () => import('./search/ContentSearchResultPage'),
  InstructionsPage: () => import('./manuals/InstructionsPage'),
  InstructionSearchPage: () => import('./manuals/InstructionSearchPage'),
  InstructionDetailPage: () => import('./manuals/InstructionDetailPage'),
  ProtocolPage: () => import('./pdf/ProtocolPage'),
  PdfViewerPage: () => import('./pdf/PdfViewerPage')
} satisfies ScenePages
