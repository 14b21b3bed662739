import { ToastAndroid } from 'react-native';

/** From here on a toast stays for longer, in ms. */
const LONG = 3500;

export const platformToast = (message: string, durationMs = 0): void =>
  ToastAndroid.show(message, durationMs > LONG ? ToastAndroid.LONG : ToastAndroid.SHORT);
