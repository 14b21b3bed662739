import { Platform, StatusBar } from 'react-native';
import { hostSystem } from './hostServices';

/** iOS doesn't tell it: it follows from the kind of screen. */
const onIos = () => (hostSystem.isIPhoneX ? 44 : 20);

export const statusBarHeight = (): number => StatusBar.currentHeight ?? (Platform.OS === 'ios' ? onIos() : 0);
