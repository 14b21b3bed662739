import { KivMiniAppConsole } from '#/features/miniapp/sdk/console';
import { StorageUtil } from '#/features/miniapp/sdk/storage';

/** A text that outlives the application; while the storage is full, it lasts at least as long as the application runs. */
export function keptText(key: string) {
  let text: string | undefined;
  const failed = (error: unknown) => KivMiniAppConsole.warn(`[更新] 存取 ${key} 失败`, error);
  return {
    /** Empty when there is none. */
    async read(): Promise<string> {
      if (text !== undefined) return text;
      try {
        const stored = (await StorageUtil.get(key)) ?? '';
        // Something newer may have been written meanwhile.
        text ??= stored;
      } catch (error) {
        failed(error);
      }
      return text ?? '';
    },
    async write(newer: string): Promise<void> {
      text = newer;
      try {
        await StorageUtil.save(key, newer);
      } catch (error) {
        failed(error);
      }
    },
  };
}
