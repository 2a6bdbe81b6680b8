import { ScrollView, type StyleProp, Text, type TextStyle, TouchableOpacity, View, type ViewStyle } from '../../toolkit'

export interface ConfirmBoxProps {
  title?: string | null
  detail?: string
  btnDesc?: string | null
  /** Without it there is no cancel button. */
  btnCancelDesc?: string | null
  callback?: () => void
  cancelCallback?: () => void
}

interface ConfirmBoxLook {
  box: StyleProp<ViewStyle>
  titleBar: StyleProp<ViewStyle>
  title: StyleProp<TextStyle>
  detail: StyleProp<ViewStyle>
  detailAlone: StyleProp<ViewStyle>
  detailText: StyleProp<TextStyle>
  buttons: StyleProp<ViewStyle>
  button: StyleProp<ViewStyle>
  label: StyleProp<TextStyle>
  cancel: StyleProp<ViewStyle>
  /** The confirm button beside a cancel button. */
  chosen: StyleProp<ViewStyle>
  chosenLabel: StyleProp<TextStyle>
  divider: StyleProp<ViewStyle>
}

/** Closes first: what follows may open the next modal. */
const closeAnd = (run?: () => void) => () => {
  hideModal()
  run?.()
}

/** A message with one or two buttons, for the modal host. */
export function ConfirmBox({ look, ...props }: ConfirmBoxProps & { look: ConfirmBoxLook }) {
  const { title, detail = '', btnDesc, btnCancelDesc, callback, cancelCallback } = props
  return (
    <View style={look.box}>
      {title ? (
        <View style={look.titleBar}>
          <Text style={look.title}>{title}</Text>
        </View>
      ) : null}
      <ScrollView style={[look.detail, !title && look.detailAlone]}>
        <Text style={look.detailText}>{detail}</Text>
      </ScrollView>
      <View style={look.buttons}>
        {btnCancelDesc ? (
          <TouchableOpacity style={[look.button, look.cancel]} onPress={closeAnd(cancelCallback)}>
            <Text style={look.label}>{btnCancelDesc}</Text>
          </TouchableOpacity>
        ) : null}
        <TouchableOpacity style={[look.button, btnCancelDesc && look.chosen]} onPress={closeAnd(callback)}>
          <View style={look.divider} />
          <Text style={[look.label, btnCancelDesc && look.chosenLabel]}>{btnDesc || '确定'}</Text>
        </TouchableOpacity>
      </View>
    </View>
  )
}
