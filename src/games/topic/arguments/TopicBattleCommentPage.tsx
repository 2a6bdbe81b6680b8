/*
 * Lets a user write an argument, with pictures where allowed, and posts it. A press on the button
 * passes a debounce and then a lock, after which send signs the user in, uploads the pictures,
 * posts the request and reports the outcome. Success leads through checkCallMessageInform, which
 * may open the message settings, and out of the page. The back button goes through LeaveGuard,
 * which judges by the same getIsModified that enables the submit button. Because the page can be
 * left during each wait, isOnTop is asked again before steps that would act on it.
 */
import { createRef } from 'react'
import { appConf } from '../../../foundation/bridge/appConf'
import { isFridge } from '../../../foundation/bridge/callHost'
import { NativeInterface } from '../../../foundation/bridge/NativeInterface'
import { injected } from '../../../foundation/inject/points'
import { outcomeOf } from '../../../foundation/net/outcome'
import { PortableApiCatalog } from '../../../foundation/net/PortableApiCatalog'
import { oneAtATime } from '../../../foundation/stores/oneAtATime'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import type { Id } from '../../../foundation/util/ids'
import { ThrottleUtil } from '../../../foundation/util/ThrottleUtil'
import { goBack } from '../../../kit/bars/goBack'
import { NavigationBar } from '../../../kit/bars/NavigationBar'
import { GradientButton } from '../../../kit/controls/GradientButton'
import { LeaveGuard } from '../../../kit/modal/LeaveGuard'
import { pictures } from '../../../settings'
import { loginStore } from '../../../shell/login/loginStore'
import { Toast } from '../../../shell/overlay/Toast'
import { BasePage } from '../../../shell/page/BasePage'
import { defineScene } from '../../../shell/page/defineScene'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportEvent } from '../../../shell/statistics/statisticsReporter'
import { Image, ScrollView, StyleSheet, Text, TouchableWithoutFeedback, View } from '../../../toolkit'
import { keyboard } from '../../../toolkit/keyboard'
import { screen } from '../../../toolkit/screen'
import { TextInput } from '../../../toolkit/TextInput'
import { areCampaignMessagesOff } from '../../campaignMessages'
import type { TopicCommentAddRequest } from '../records'
import { ArgumentImageBox } from './ArgumentImageBox'

interface TopicBattleCommentPageProps {
  articleId?: Id
  /** The user's side, for statistics. */
  side?: number
  /** The refrigerator has no pictures to add. */
  noImage?: boolean
}

/**
 * Both the limit of the field and the counter use it. The counter shows the string's length, in
 * which many emoji count as 2.
 */
const MOST_CHARACTERS = 500
/**
 * Milliseconds given to the debounce of the submit button.
 */
const PRESSES_END_AFTER = 200
/** How statistics number the answers to the question before leaving. */
const answerPlaces = { leave: 1, stay: 2, dismiss: 3 }

/** Where a user who has taken a side writes their argument for it. */
class TopicBattleCommentPage extends BasePage<TopicBattleCommentPageProps, { content: string; pictureCount: number }> {
  /**
   * pictureCount mirrors the length of the image box's list, so that a change of pictures redraws
   * the button. The pictures themselves stay in the box.
   */
  override state = { content: '', pictureCount: 0 }

  /**
   * Stays null when noImage is set, as the box is not rendered then.
   */
  private readonly imageBox = createRef<ArgumentImageBox>()
  private readonly guard = createRef<LeaveGuard>()

  override reportPageShow() {
    this.reportWithSide(categoryConf.SHOW_ACT_ARGUMENT, 'show')
  }

  override reportPageHide() {
    this.reportWithSide(categoryConf.HIDE_TOPIC_ACT_ARGUMENT, 'hide')
  }

  /**
   * The given values are spread last, so they would win over topic_id.
   */
  private report(key: string, action: string, value?: object) {
    reportEvent(key, action, { topic_id: this.props.articleId, ...value })
  }

  private reportWithSide(key: string, action: string, value?: object) {
    this.report(key, action, { type_id: this.props.side, ...value })
  }

  /**
   * Spaces count as content: ' ' is modified, '' without pictures is not. It reads the state at
   * the time of the call, so the guard and the delayed send both get the present answer.
   */
  private readonly getIsModified = () => this.state.content !== '' || this.state.pictureCount > 0

  /**
   * Leaves the decision to the guard, which asks isModified; nothing here closes the page
   * directly.
   */
  private readonly checkModify = () => this.guard.current?.leave()

  /**
   * Runs under a lock that holds until the whole chain has ended, including the way out after a
   * success. A press during an upload or an open request therefore starts no second submission,
   * and each early return frees the lock again.
   */
  private readonly send = oneAtATime(async () => {
    // The press lies a moment back: the page may have been left, or emptied, since.
    if (!this.isOnTop || !this.getIsModified()) return
    // Comes before the upload, so that no pictures are sent for a user who declines to sign in.
    if (!(await loginStore.signIn())) return
    // An empty list means there is nothing to send along and goes on; undefined means the box is
    // gone or gave no list, and ends the attempt. The upload may take long, so the page has to be
    // on top still before anything is posted.
    const images = this.props.noImage ? [] : await this.imageBox.current?.uploadImageBatch()
    if (!images || !this.isOnTop) return
    // Built after the waits, so it takes the text as it stands now and not as it was at the press.
    // The text goes out untrimmed.
    const body = { cid: this.props.articleId, images, opinion: this.state.content } satisfies TopicCommentAddRequest
    const { kind, result } = await outcomeOf(
      injected.http.fetch({
        url: PortableApiCatalog.GET_CMS_TOPIC_COMMENT_ADD,
        method: 'post',
        body,
        others: { modalLoading: true }
      })
    )
    // Without a reply the outcome is unknown, so neither a success nor a failure is reported. The
    // text stays in the field for another try.
    if (kind === 'noReply') return
    // A result counts as 1, everything else that was answered as 2, so a refusal gives result_id
    // 2.
    this.reportWithSide(categoryConf.CLICK_TOPIC_ACT_ARGUMENT_SUBMIT, 'click', { result_id: result ? 1 : 2 })
    // The way out is awaited, which keeps the lock closed until the page has been left; otherwise
    // a further press could post the same argument again.
    if (result) {
      Toast.show('提交成功')
      await this.checkCallMessageInform()
    } else if (kind === 'result') {
      // The client tells of a refusal, but not of a success without a result.
      Toast.show('接口错误，请重试或联系客服')
    }
  })

  /**
   * The debounce joins quick presses into one, the lock in send handles those that come later
   * during a run. It has to stay below send, since fields are set in order and this.send would be
   * undefined above it.
   */
  private readonly submit = ThrottleUtil.debounce(PRESSES_END_AFTER, this.send)

  /** Leaves the page. Whoever has argued may win, and is first offered the message of the draw. */
  private async checkCallMessageInform() {
    // On a refrigerator the question about messages is skipped altogether. It may take a while
    // elsewhere, and goBack after the user has already left would close some other page, hence the
    // check that follows. The settings are opened first and this page is closed after that.
    const needsSettings = !isFridge && (await areCampaignMessagesOff())
    if (!this.isOnTop) return
    if (needsSettings) NativeInterface.goToMessageCenterSetting()
    goBack()
  }

  private renderField() {
    // The field is controlled: what it shows is the state, and each change goes through setState,
    // which also updates the counter and the submit button.
    const { content } = this.state
    return (
      <View style={styles.field}>
        <TextInput
          value={content}
          multiline
          maxLength={MOST_CHARACTERS}
          placeholder="论点有理有据，能获取到更多杠友点赞哟"
          returnKeyType="done"
          blurOnSubmit={appConf.isiOS}
          onSubmitEditing={keyboard.dismiss}
          style={styles.input}
          onChangeText={(text) => this.setState({ content: text })}
        />
        <Text style={styles.counter}>{`${content.length}/${MOST_CHARACTERS}`}</Text>
      </View>
    )
  }

  override renderPageContent() {
    // The touchable without content fills the form behind the other elements, so that a tap on an
    // empty place puts the keyboard away. The image box is rendered only without noImage, which
    // has to agree with the branch in send that skips the upload.
    const { articleId, noImage } = this.props
    return (
      <View style={styles.page}>
        <NavigationBar title="发表论点" noLine style={styles.clear} onLeftPress={this.checkModify} />
        <ScrollView contentContainerStyle={styles.form}>
          <TouchableWithoutFeedback tabIndex={-1} style={StyleSheet.absoluteFill} onPress={keyboard.dismiss} />
          <Text style={styles.heading}>陈述论点吸引辩友站队可提高获胜概率！</Text>
          <Image source={pictures.topicPointer} style={styles.pointer} />
          {this.renderField()}
          {!noImage && (
            <ArgumentImageBox
              ref={this.imageBox}
              articleId={articleId}
              style={styles.pictures}
              uploadImgChange={({ length }) => this.setState({ pictureCount: length })}
            />
          )}
        </ScrollView>
        <GradientButton
          desc="提交"
          enable={this.getIsModified()}
          containerStyle={styles.submit}
          onPress={() => this.submit()}
        />
        <LeaveGuard
          ref={this.guard}
          isModified={this.getIsModified}
          message="内容还未保存，确定现在返回吗？"
          onAsk={() => this.report(categoryConf.POP_TOPIC_ACT_ARGUMENT_DIALOG, 'pop')}
          onAnswer={(answer) =>
            this.report(categoryConf.HIDE_TOPIC_ACT_ARGUMENT_DIALOG, 'hide', { loc_id: answerPlaces[answer] })
          }
        />
      </View>
    )
  }
}

export default defineScene(TopicBattleCommentPage)

/**
 * The heading lets touches through, so a tap on it reaches the touchable behind and closes the
 * keyboard as well.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  clear: { backgroundColor: Colors.color_transparent },
  form: { flexGrow: 1, padding: getPt(32) },
  heading: { fontSize: FontSizes.f32, fontWeight: 'bold', color: Colors.text.titleGray, pointerEvents: 'none' },
  pointer: { width: getPt(40), height: getPt(20), marginTop: getPt(16), marginLeft: getPt(48) },
  field: { padding: getPt(24), borderRadius: getPt(16), backgroundColor: Colors.background },
  input: { height: getPt(320), lineHeight: getPt(42), color: Colors.text.titleGray },
  counter: { marginTop: getPt(12), fontSize: FontSizes.f24, textAlign: 'right', color: Colors.text.tipsGray },
  pictures: { marginTop: getPt(24) },
  submit: { marginHorizontal: getPt(32), marginTop: getPt(16), marginBottom: getPt(24) + screen.bottomInset }
})
