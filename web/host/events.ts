import { DeviceEventEmitter } from 'react-native-web';
import { note } from './journal';

/** Sends an event of a host module to the application. */
export function emit(event: string, payload: object | number): void {
  note({ sent: event, payload });
  DeviceEventEmitter.emit(event, payload);
}

// For people who look into a running page, as `selvoJournal` is.
Object.assign(globalThis, { selvoEmit: emit });
