import { NativeModules } from 'react-native';

/**
 * A module of the host application by its name, or undefined where the host lacks it.
 * Each wrapper in src/host/ declares the interface it needs; nothing else reads the platform's module table.
 */
export function hostModule<T extends object>(name: string): Partial<T> | undefined {
  return (NativeModules as Record<string, Partial<T> | undefined>)[name] ?? undefined;
}
