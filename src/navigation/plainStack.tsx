/** A stack of screens without headers. */
export { createNativeStackNavigator as createPlainStackNavigator } from '@react-navigation/native-stack'
