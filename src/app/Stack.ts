import { createNativeStackNavigator } from '@react-navigation/native-stack';

/** The stack of all screens. */
export const Stack = createNativeStackNavigator();
