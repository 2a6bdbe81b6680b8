/*
 * Shows three ways of sharing: a dialog with a poster as its child, a sheet that renders its own
 * poster, and a direct call of `ShareUtil`. Buttons from `Openers` start them, the first two
 * through a ref to the dialog or sheet. The content to share is asked for through callbacks, so it
 * is put together when needed and not when the sample renders.
 */
import { useRef, useState } from 'react'
import { ShareDialog, type ShareDialogProps, shareMode } from '../../src/kit/modal/ShareDialog'
import { ShareUtil } from '../../src/kit/modal/ShareUtil'
import { CodeWithTitle, PosterFrame, type PosterProps } from '../../src/kit/poster/PosterFrame'
import { PosterSheet } from '../../src/kit/poster/PosterSheet'
import { Toast } from '../../src/shell/overlay/Toast'
import { Image, StyleSheet, Text, View } from '../../src/toolkit'
import type { Samples } from './Gallery'
import { Openers } from './Openers'

/**
 * Used both as the product picture and as the code image of the poster.
 */
const picture = '/services/pictures/portrait-10001.svg'

function Sheets() {
  const dialog = useRef<ShareDialog>(null)
  // Points at the poster view inside the dialog. Sharing passes it as `imageUri` and saving hands
  // it over by itself, so both work on the same drawn view.
  const poster = useRef<View>(null)
  const [hasClose, setHasClose] = useState(false)
  // The flag is set on each opening, and `withClose` defaults to false. Opening with the close
  // button and then without it therefore removes the button and the hint again.
  const open = (mode: Parameters<ShareDialog['show']>[0], withClose = false) => {
    setHasClose(withClose)
    dialog.current?.show(mode)
  }
  // Reads `poster.current` at the time of the call. Taken during the first render it would still
  // be null, since React fills refs after rendering.
  const getShareObj: ShareDialogProps['getShareObj'] = (callback) =>
    callback({
      title: '智能冰箱 550L',
      desc: '十字对开门',
      path: 'pages/entryPage/entryPage?sharedBy=1',
      hdImageUri: picture,
      imageUri: poster.current
    })
  return (
    <Openers
      actions={{
        卡片或海报: () => open(shareMode.CARD_AND_POSTER),
        海报: () => open(shareMode.POSTER_ONLY),
        海报和关闭按钮: () => open(shareMode.POSTER_ONLY, true)
      }}
    >
      <ShareDialog
        ref={dialog}
        getShareObj={getShareObj}
        getSavePosterObj={(callback) => callback(poster.current)}
        hideModal={hasClose ? () => dialog.current?.hide() : undefined}
        hint={hasClose ? <Text style={styles.hint}>分享到</Text> : undefined}
        onShareResult={(ok, answer) => Toast.show(`${ok ? '已分享' : '未分享'} ${JSON.stringify(answer)}`)}
        onSaveResult={(ok, message) => Toast.show(ok ? '已保存' : `未保存 ${message}`)}
      >
        <View ref={poster} style={styles.poster}>
          <Image source={picture} style={styles.picture} />
          <Text>智能冰箱 550L 十字对开门</Text>
          <Text style={styles.price}>¥5,999.00</Text>
        </View>
      </ShareDialog>
    </Openers>
  )
}

function Card() {
  // The card needs no dialog on the page: the info, the path and the query go straight to
  // `ShareUtil`, so `Openers` has null as its child.
  const info = { shareTitle: '秒杀专场', desc: '今晚八点开始', shareImg: picture }
  const share = () => ShareUtil.share(info, '/pages/entryPage/entryPage', 'actionID=105000&campaignId=77')
  return <Openers actions={{ 分享卡片: share }}>{null}</Openers>
}

/**
 * Separates `codeUrl` for the code block from the remaining props, which go to the frame. It
 * stands outside the component because it depends on nothing there, and so stays the same function
 * between renders.
 */
const renderPoster = ({ codeUrl, ...sharer }: PosterProps) => (
  <PosterFrame {...sharer} tips="给你推荐了一个好物" picture={picture}>
    <CodeWithTitle codeUrl={codeUrl} title="智能冰箱 550L 十字对开门" hint="长按识别小程序码" />
  </PosterFrame>
)

/**
 * `codeUrl` is given to the sheet, not to the poster; `renderPoster` receives it among its props.
 */
function Poster() {
  const sheet = useRef<PosterSheet>(null)
  return (
    <Openers actions={{ 海报: () => sheet.current?.show() }}>
      <PosterSheet
        ref={sheet}
        codeUrl={picture}
        renderPoster={renderPoster}
        getContent={() => ({ title: '智能冰箱 550L', path: 'pages/entryPage/entryPage?sharedBy=1' })}
      />
    </Openers>
  )
}

export default { ShareDialog: Sheets, PosterSheet: Poster, ShareUtil: Card } satisfies Samples

const styles = StyleSheet.create({
  poster: { alignItems: 'center', gap: 12, padding: 24, borderRadius: 12, backgroundColor: '#fff' },
  picture: { width: 200, height: 200 },
  price: { fontSize: 20, color: '#EE3333' },
  hint: { paddingTop: 20, fontWeight: '600', textAlign: 'center' }
})
