/*
 * Maps each scene name to a function that imports its page, so a page is loaded when its function
 * is called and not with this table. The satisfies check tests the shape against ScenePages yet
 * keeps the exact names in the type.
 */
import type { ScenePages } from '../shell/router/sceneTable'

export const scenes = {
  HomePage: () => import('./home/HomeTabPage'),
  NewCategoryPage: () => import('./category/tab/CategoryTabPage'),
  CategoryPage: () => import('./category/catalog/CategoryPage'),
  SubCategoryPage: () => import('./category/catalog/SubCategoryPage'),
  SearchHomePage: () => import('./search/SearchHomePage'),
  SearchResultPage: () => import('./search/SearchResultPage'),
  DiscoveryPage: () => import('./discovery/DiscoveryTabPage'),
  EquipmentPage: () => import('./equipment/EquipmentTabPage'),
  FridgePage: () => import('./fridge/FridgePage'),
  MineNewPage: () => import('./mine/MinePage'),
  ServicePage: () => import('./service/ServiceTabPage')
} satisfies ScenePages
