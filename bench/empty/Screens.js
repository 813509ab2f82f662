/*
 * Two bare screens without headers: a press on "Open" pushes one that holds only a line of text,
 * so timing it gives the cost of navigation alone. measurePages looks for "Open" and "Nothing
 * here", so the texts change together with it.
 */
import { NavigationContainer, useNavigation } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { Pressable, Text } from 'react-native'

const Stack = createNativeStackNavigator()

function First() {
  const { navigate } = useNavigation()
  return (
    <Pressable role="button" onPress={() => navigate('Second')}>
      <Text>Open</Text>
    </Pressable>
  )
}

const Second = () => <Text>Nothing here</Text>

/** A screen that opens an empty one: what our pages are measured against. */
export default function Screens() {
  return (
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="First" component={First} />
        <Stack.Screen name="Second" component={Second} />
      </Stack.Navigator>
    </NavigationContainer>
  )
}
