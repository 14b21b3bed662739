/*
 * Registers a bare greeting screen under the name `SelvoKit`.
 */
import { AppRegistry, Text, View } from 'react-native';
import './index';

AppRegistry.registerComponent('SelvoKit', () => () => (
  <View>
    <Text>Hello, Selvo</Text>
  </View>
));
