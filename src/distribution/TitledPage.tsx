import type { ReactNode } from 'react'
import { Colors } from '../foundation/theme/Colors'
import { NavigationBar, type NavigationBarProps } from '../kit/bars/NavigationBar'
import { StyleSheet, View } from '../toolkit'

interface TitledPageProps extends Pick<NavigationBarProps, 'title' | 'loading' | 'onLeftPress'> {
  children: ReactNode
}

/** The frame of most of the programme's screens: a white title bar over a grey ground. */
export function TitledPage({ children, ...bar }: TitledPageProps) {
  return (
    <View style={styles.page}>
      <NavigationBar {...bar} noLine style={styles.bar} />
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  bar: { backgroundColor: Colors.white }
})
