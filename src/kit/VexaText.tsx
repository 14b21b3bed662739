export { Text as VexaText } from 'react-native';
