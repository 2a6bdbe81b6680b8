import { Text } from 'react-native'
import { registerRoot } from '../../src/toolkit/roots'

// The least that any shop inside this host costs: ours is measured beside it.
registerRoot('RodizEdez_Home', () => <Text testID="bare">商城</Text>)
