/*
 * Leads through three pictures with a line of text each, in a panel at the bottom of the screen.
 * The step number ties the parts together: swiping the pager sets it, the button moves both it and
 * the pager, and the text, the marks and the button's label follow from it. Skipping or finishing
 * hides the dialog and tells the owner which of the two it was.
 */
import { useRef, useState } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { GradientButton } from '../../../kit/controls/GradientButton'
import { BaseModal } from '../../../kit/modal/BaseModal'
import { BottomPanel } from '../../../kit/modal/BottomPanel'
import { PanelHead } from '../../../kit/modal/PanelHead'
import { pictures } from '../../../settings'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { Pager, type PagerRef } from '../../../toolkit/Pager'

interface GuideProps {
  /** The guide was closed with one of its buttons. The back key tells nothing. */
  onEnd: (isSkipped: boolean) => void
}

/**
 * Pictures and texts double as keys of the pages and marks, so each has to differ from the others.
 */
const steps = [
  { picture: pictures.countdownGuideFamily, text: '家庭成员重要日子、纪念日记录' },
  { picture: pictures.countdownGuideDevices, text: '设备使用和耗材更换提醒' },
  { picture: pictures.countdownGuideFridge, text: '倒数日一键同步到大屏冰箱，全家一起关注' }
]

/**
 * The step lives in here and not in the dialog, so a newly mounted guide starts at 0.
 */
function Guide({ onEnd }: GuideProps) {
  const [step, setStep] = useState(0)
  const pager = useRef<PagerRef>(null)
  const isLast = step === steps.length - 1
  // With three steps, presses at 0 and 1 go on, and the one at 2 ends the guide as not skipped.
  const goOn = () => {
    if (isLast) return onEnd(false)
    // Set at once, so that text and marks don't wait for the pager to arrive.
    setStep(step + 1)
    pager.current?.scrollTo(step + 1)
  }
  return (
    <BottomPanel>
      <PanelHead title="什么是倒数日" />
      <TouchableOpacity hitSlop={getPt(24)} style={styles.skip} onPress={() => onEnd(true)}>
        <Text style={styles.skipText}>跳过</Text>
      </TouchableOpacity>
      <Pager ref={pager} style={styles.picture} onPageSelected={setStep}>
        {steps.map(({ picture }) => (
          <Image key={picture} source={picture} style={styles.picture} />
        ))}
      </Pager>
      <Text style={styles.text}>{steps[step]?.text}</Text>
      <View style={styles.marks}>
        {steps.map(({ text }, place) => (
          <View key={text} style={[styles.mark, place === step && styles.currentMark]} />
        ))}
      </View>
      <GradientButton
        desc={isLast ? '我知道了' : '下一步'}
        containerStyle={styles.button}
        textStyle={styles.buttonText}
        onPress={goOn}
      />
    </BottomPanel>
  )
}

/** Says in three steps what countdown days are for. Each opening begins with the first. */
export class CountdownGuideDialog extends BaseModal<GuideProps> {
  /**
   * The inherited defaults are spread in because a static field replaces the whole object of the
   * base class.
   */
  static override defaultProps = { ...BaseModal.defaultProps, canBackgroundDismiss: false }

  /**
   * Both ways out pass through here, so the dialog is already told to hide when the owner hears of
   * it.
   */
  private readonly end = (isSkipped: boolean) => {
    this.hide()
    this.props.onEnd(isSkipped)
  }

  override renderModalContent() {
    return <Guide onEnd={this.end} />
  }
}

const styles = StyleSheet.create({
  skip: { position: 'absolute', top: getPt(46), right: getPt(36) },
  skipText: { fontSize: getPt(28), lineHeight: getPt(40), color: Colors.text.tipsGray },
  picture: { width: getPt(750), height: getPt(688) },
  text: { fontSize: getPt(30), fontWeight: '500', textAlign: 'center', color: Colors.text.titleGray },
  marks: { flexDirection: 'row', justifyContent: 'center', gap: getPt(10), marginTop: getPt(28) },
  mark: { width: getPt(14), height: getPt(8), borderRadius: getPt(4), backgroundColor: Colors.color_E6E6E6 },
  currentMark: { width: getPt(32), backgroundColor: Colors.brand },
  button: { margin: getPt(36), borderRadius: getPt(44) },
  buttonText: { fontSize: getPt(32), fontWeight: '500' }
})
