export { Pressable as VexaTouchableWithoutFeedback } from 'react-native';
