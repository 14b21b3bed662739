import { Alert } from 'react-native';

/** Says something without the application's own toasts. */
export const platformToast = (message: string, _durationMs?: number): void => Alert.alert('', message);
