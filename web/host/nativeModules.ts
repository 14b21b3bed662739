const files = import.meta.glob<{ default: object }>('./modules/*.ts', { eager: true });

/** The host's modules by name: one file each in `modules/`, named as the application asks for it. */
export const NativeModules: Record<string, object> = Object.fromEntries(
  Object.entries(files).map(([path, file]) => [path.slice('./modules/'.length, -'.ts'.length), file.default]),
);

// For people who look into a running page, as `selvoJournal` is.
Object.assign(globalThis, { selvoHost: NativeModules });
