import { AppRegistry, Text } from 'react-native'

// The least that any page of this kind costs: the shop is measured beside it.
AppRegistry.registerComponent('Bare', () => () => <Text>商城</Text>)
AppRegistry.runApplication('Bare', { rootTag: document.getElementById('bare') })
