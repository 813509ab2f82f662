import { registerRootComponent } from 'expo'
import { Text } from 'react-native'

/** The least that an app can be: what the way to our first screen is measured against. */
registerRootComponent(() => <Text>Empty</Text>)
