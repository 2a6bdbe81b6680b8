/*
 * Shows the purchased products whose manuals the user can open, a box that leads to the manual
 * search, and a button that opens the share poster. Loading starts with the login check in
 * `onLoad`. Its callback `initData` waits for running interactions and then asks the store, and a
 * refresh of the list goes the same way. The list view takes its rows from that store and draws
 * them through `ManualRow`, while the navigation bar shows the store's loading state.
 */
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { appConf } from '../../foundation/bridge/appConf'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { ImmersiveIconButton } from '../../kit/bars/ImmersiveIconButton'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { PagedListView } from '../../kit/lists/PagedListView'
import { PosterShare } from '../../kit/poster/PosterShare'
import { FROM_SHARE } from '../../kit/poster/shareCode'
import { pictures } from '../../settings'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { loginStore } from '../../shell/login/loginStore'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick, reportEvent } from '../../shell/statistics/statisticsReporter'
import searchIcon from '../../sources/icons/search.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import type { ListRow } from '../../toolkit/List'
import { InstructionSharePoster } from './InstructionSharePoster'
import { ManualRow, manualKeyOf } from './ManualRow'
import { manualActions, OF_MANUALS, SEARCH_HINT } from './manualActions'
import { type InstructionSkuItem, ProductListStore } from './ProductListStore'

/**
 * Serves twice: as the title of the shared content and as the description drawn on the poster.
 */
const SLOGAN = '产品电子说明书，即时查阅，永不丢失'

/**
 * Stands outside the class, so the list gets the same function on every render. The place `home`
 * selects the row's height and the values it reports.
 */
const renderManual = ({ item }: ListRow<InstructionSkuItem>) => <ManualRow item={item} place="home" />

function toSearchPage() {
  reportClick(categoryConf.CLICK_CONTENT_SEARCH_INPUT, { type: OF_MANUALS })
  RouterMapper.jump({ actionID: manualActions.SEARCH })
}

/** The manuals of what the user has bought, and the way to all others. */
@observer
class InstructionsPage extends BasePage<{ source?: number }> {
  private readonly productListStore = new ProductListStore()
  /**
   * Lets the button in the bar open the poster sheet. While nothing is mounted `current` is null,
   * and a press does nothing.
   */
  private readonly share = createRef<PosterShare>()

  override onLoad() {
    super.onLoad()
    // `initData` is an arrow property, so it can be handed over here and still find its `this`.
    loginStore.checkLogin({ autoPull: true, callBack: this.initData })
  }

  override reportPageShow() {
    this.report(categoryConf.SHOW_DISCOVER, 'show')
  }

  override reportPageHide() {
    this.report(categoryConf.HIDE_DISCOVER, 'hide')
  }

  /**
   * Show and hide events carry the same fields. A missing `source` is sent as -1, but a `source`
   * of 0 stays 0, because `??` replaces only null and undefined.
   */
  private report(key: string, action: string) {
    reportEvent(key, action, { source: this.props.source ?? -1, type: OF_MANUALS, index: -1 })
  }

  /**
   * The store checks the login again by itself and returns without a product request if the user
   * is not logged in, so a refresh needs no check here.
   */
  private readonly initData = () => this.afterInteractions(() => this.productListStore.getProductList())

  override renderPageContent() {
    // Goes into the shared scene. The sharer's fields are spread last there, so they win over
    // fixed fields of the same name.
    const { sourceChannel } = appConf
    return (
      <View style={styles.page}>
        <NavigationBar
          title="电子说明书"
          loading={this.productListStore.isLoading}
          noLine
          rightButton={<ImmersiveIconButton onPress={() => this.share.current?.open()} />}
          style={styles.white}
        />
        <TouchableOpacity style={styles.search} onPress={toSearchPage}>
          <Image source={searchIcon} style={styles.searchIcon} />
          <Text style={styles.hint}>{SEARCH_HINT}</Text>
        </TouchableOpacity>
        <Text style={styles.heading}>通过已购产品查询</Text>
        <PagedListView
          list={this.productListStore}
          renderItem={renderManual}
          keyExtractor={manualKeyOf}
          keepsRowsOnError
          loadingText="正在加载…"
          empty={{ img: pictures.noManuals, desc: '您暂无已购产品电子说明书，可搜索其他产品查阅哟' }}
          statusProps={{ contentContainerStyle: styles.status }}
          onRefresh={this.initData}
        />
        <PosterShare
          ref={this.share}
          getScene={(sharer) => ({ sourceChannel, actionID: manualActions.HOME, source: FROM_SHARE, ...sharer })}
          getContent={() => ({ title: SLOGAN, desc: '电子说明书', hdImageUri: pictures.manualShare })}
          renderPoster={(poster) => <InstructionSharePoster {...poster} desc={SLOGAN} />}
        />
      </View>
    )
  }
}

export default defineScene(InstructionsPage)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  white: { backgroundColor: Colors.white },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(12),
    height: getPt(64),
    marginTop: getPt(16),
    marginHorizontal: getPt(32),
    paddingHorizontal: getPt(20),
    borderRadius: getPt(10),
    backgroundColor: Colors.color_F6F6F5
  },
  searchIcon: { width: getPt(28), height: getPt(28), tintColor: Colors.text.tipsGrayLight },
  hint: { fontSize: FontSizes.f26, color: Colors.text.tipsGrayLight },
  heading: {
    padding: getPt(32),
    paddingTop: getPt(48),
    paddingBottom: getPt(12),
    fontSize: FontSizes.f30,
    fontWeight: 'bold',
    color: Colors.text.titleGray
  },
  status: { paddingTop: getPt(190), paddingHorizontal: getPt(125) }
})
