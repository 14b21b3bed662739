import { NativeEventEmitter } from 'react-native';
import { hostModule } from '#/shell/hostModule';

type EmittingModule = ConstructorParameters<typeof NativeEventEmitter>[0];

function emitterOf(moduleName: string): NativeEventEmitter | undefined {
  const module = hostModule(moduleName);
  return module && new NativeEventEmitter(module as EmittingModule);
}

/** Hears an event of a host module. Answers how to stop hearing it. */
export function addHostListener<T>(moduleName: string, event: string, listener: (payload: T) => void): () => void {
  const subscription = emitterOf(moduleName)?.addListener(event, listener as (payload: unknown) => void);
  return () => subscription?.remove();
}

/** Nobody hears the event any more. */
export function dropHostListeners(moduleName: string, event: string): void {
  emitterOf(moduleName)?.removeAllListeners(event);
}

/** The same for an event that only one listener hears, the newest. */
export function setHostListener<T>(moduleName: string, event: string, listener: (payload: T) => void): void {
  dropHostListeners(moduleName, event);
  addHostListener(moduleName, event, listener);
}

/** The same, for the next event only. */
export function setHostListenerOnce<T>(moduleName: string, event: string, listener: (payload: T) => void): void {
  setHostListener<T>(moduleName, event, (payload) => {
    dropHostListeners(moduleName, event);
    listener(payload);
  });
}
