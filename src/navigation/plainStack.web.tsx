import {
  createNavigatorFactory,
  StackRouter,
  useNavigationBuilder,
  type DefaultNavigatorOptions,
  type ParamListBase,
  type StackNavigationState,
} from '@react-navigation/native'
import type { createNativeStackNavigator } from '@react-navigation/native-stack'
import { StyleSheet, View } from 'react-native'

type PlainStackProps = DefaultNavigatorOptions<
  ParamListBase,
  string | undefined,
  StackNavigationState<ParamListBase>,
  object,
  Record<string, never>,
  unknown
>

/** Shows the top screen; the ones below keep what was typed into them. */
function PlainStack(props: PlainStackProps) {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(StackRouter, props)
  return (
    <NavigationContent>
      {state.routes.map(({ key }, index) => (
        <View key={key} style={index === state.index ? styles.shown : styles.hidden}>
          {descriptors[key]!.render()}
        </View>
      ))}
    </NavigationContent>
  )
}

const styles = StyleSheet.create({ shown: { flex: 1 }, hidden: { display: 'none' } })

/** In a browser the login screens do without the native stack, whose headers and animations are half a megabyte. */
export const createPlainStackNavigator = createNavigatorFactory(
  PlainStack,
) as unknown as typeof createNativeStackNavigator
