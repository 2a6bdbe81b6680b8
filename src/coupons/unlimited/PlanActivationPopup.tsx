/*
 * Asks on mount whether the user has a plan that waits for activation, and opens itself only then.
 * Activating runs through a fixed chain: login, server time, signed request, then the popup closes
 * and the owner is told. Declining leaves the screen instead. Replies are read through
 * PlanQualificationLogic, which gives undefined for one that is not ok, so failures are handled by
 * plain checks.
 */
import { appConf } from '../../foundation/bridge/appConf'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import { oneAtATime } from '../../foundation/stores/oneAtATime'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { CryptoUtil } from '../../foundation/util/CryptoUtil'
import type { Id } from '../../foundation/util/ids'
import { goBack } from '../../kit/bars/goBack'
import { GradientButton } from '../../kit/controls/GradientButton'
import { BaseModal, type BaseModalProps } from '../../kit/modal/BaseModal'
import { pictures, planActivationKey } from '../../settings'
import { loginStore } from '../../shell/login/loginStore'
import { Toast } from '../../shell/overlay/Toast'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { type PlanQualification, PlanQualificationLogic } from './PlanQualificationLogic'

/**
 * Interface merging adds the result types of the two requests under their catalog names. Both may
 * be null, and the code below treats that like a missing result.
 */
declare global {
  interface ApiResults {
    UNLIMITED_QUALIFICATION: PlanQualification | null
    INFINITE_ACTIVATE: boolean | null
  }
}

interface PlanActivationPopupProps {
  planId?: Id
  buttonText?: string
  onActived?: () => void
}

/**
 * Without a `did` the spread adds no key at all, instead of one that is undefined.
 */
const deviceField = () => (appConf.did ? { did: appConf.did } : {})

/** Offers to credit the money of a plan that the user has been granted. */
export class PlanActivationPopup extends BaseModal<PlanActivationPopupProps, { balanceAmount: number }> {
  /**
   * A static of the subclass hides that of the base class, so the base's defaults have to be
   * spread in before two of them are replaced.
   */
  static override defaultProps: BaseModalProps = {
    ...BaseModal.defaultProps,
    contentPosition: 'center',
    canBackgroundDismiss: false
  }

  private readonly InLogic = new PlanQualificationLogic()

  constructor(props: PlanActivationPopupProps) {
    super(props)
    // The spread keeps what the base class has put into the state; a bare object would drop it.
    this.state = { ...this.state, balanceAmount: 0 }
  }

  override componentDidMount() {
    this.getBalance()
  }

  private async getBalance() {
    const query = { planId: this.props.planId, ...deviceField() }
    const plan = this.InLogic.QualificationCheck(
      await outcomeOf(httpClient.get(ApiCatalog.UNLIMITED_QUALIFICATION, query))
    )
    // A failed request and an empty result both end here, and the popup stays closed without a
    // message.
    if (!plan) return
    // The amount is set before the popup opens, so that it does not appear with the 0 of the
    // constructor. A plan with code 1 sets its amount too, but is not shown.
    this.setState({ balanceAmount: plan.balanceAmount })
    if (plan.show) this.show()
  }

  /**
   * Wrapped, so that `isRunning` can disable the button while the requests are under way.
   */
  private readonly activate = oneAtATime(async () => {
    const login = await loginStore.checkLogin()
    const time = await outcomeOf(httpClient.get(ApiCatalog.GET_TIMESTAMP))
    // Only a missing reply closes the popup at this point. A refusal or an empty time leaves it
    // open, and the user can press again.
    if (time.kind === 'noReply') return this.hide()
    const timeStamp = this.InLogic.getData(time)
    if (!timeStamp) return

    const { planId } = this.props
    const { sourceChannel } = appConf
    // The order of the four parts is part of the signature. `join` turns a missing one into an
    // empty text and keeps its comma: no login, plan 7, channel 3 and time 1700 give `,7,3,1700`.
    const signed = [login?.userInfo?.token, planId, sourceChannel, timeStamp].join(',')
    const body = { planId, sign: CryptoUtil.encryptDESModeECB(signed, planActivationKey), sourceChannel }
    const activation = await outcomeOf(
      httpClient.post(ApiCatalog.INFINITE_ACTIVATE, null, { ...body, ...deviceField() })
    )
    this.hide()
    if (this.InLogic.getData(activation)) Toast.show('激活成功')
    else if (activation.desc) Toast.show(activation.desc)
    // Without a reply the plan may be active all the same.
    if (activation.kind !== 'refusal') this.props.onActived?.()
  })

  /**
   * Closing alone would leave the user on the screen behind the popup, so this also goes back.
   */
  private readonly decline = () => {
    this.hide()
    goBack()
  }

  override renderModalContent() {
    return (
      <View style={styles.card}>
        <Image source={pictures.planGround} style={styles.ground} />
        <View style={styles.sum}>
          <Text numberOfLines={1} style={styles.amount}>
            {this.state.balanceAmount}
          </Text>
          <Text style={styles.unit}>元</Text>
        </View>
        <GradientButton
          desc={this.props.buttonText ?? '立即激活'}
          enable={!this.activate.isRunning}
          colorArr={['#FFEFC2', '#FFD27A']}
          containerStyle={styles.button}
          textStyle={styles.buttonText}
          onPress={this.activate}
        />
        <TouchableOpacity hitSlop={getPt(16)} onPress={this.decline}>
          <Text style={styles.decline}>暂不激活</Text>
        </TouchableOpacity>
      </View>
    )
  }
}

/**
 * Shared by the card and its picture, which must cover each other exactly; the margins inside the
 * card are fitted to this height.
 */
const size = { width: getPt(600), height: getPt(624) }
const RED = '#E13A2B'

const styles = StyleSheet.create({
  card: { ...size, alignSelf: 'center', alignItems: 'center' },
  ground: { ...StyleSheet.absoluteFill, ...size },
  sum: { flexDirection: 'row', alignItems: 'center', gap: getPt(12), height: getPt(160), marginTop: getPt(112) },
  amount: { maxWidth: getPt(440), fontSize: getPt(128), fontWeight: 'bold', color: RED },
  unit: {
    width: getPt(48),
    marginTop: getPt(52),
    borderRadius: getPt(24),
    overflow: 'hidden',
    fontSize: FontSizes.f26,
    lineHeight: getPt(48),
    textAlign: 'center',
    color: Colors.white,
    backgroundColor: RED
  },
  button: { width: getPt(440), marginTop: getPt(164), borderRadius: getPt(44) },
  buttonText: { fontSize: FontSizes.f32, fontWeight: 'bold', color: RED },
  decline: { marginTop: getPt(28), fontSize: FontSizes.f26, color: Colors.white }
})
