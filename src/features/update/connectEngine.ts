import { updateEngine } from '#/features/miniapp/sdk/updateEngine';
import { CONSUME_UPDATE_POLL_INTERVAL_MS } from '#/shell/config';
import { buildConsumeUpdateCheckAndPopOptions } from './check/checkOptions';
import type { UpdateRunResult } from './engine/updateRecords';

type Polling = typeof import('./engine/polling');
let polling: Promise<Polling> | undefined;

/** Work that is asked for while the engine still loads is done in its order. */
async function tell(work: (engine: Polling) => void): Promise<void> {
  if (!polling) return;
  try {
    work(await polling);
  } catch (error) {
    console.warn('更新引擎加载失败', error);
    polling = undefined;
  }
}

/** Lets the start of the mini-apps look for updates. The engine loads for the first look. */
export function connectEngine(): void {
  updateEngine.initConsumeUpdatePolling = (...asked) => {
    polling ??= import('./engine/polling');
    void tell((engine) => engine.initConsumeUpdatePolling(...asked));
  };
  updateEngine.stopConsumeUpdatePolling = () => void tell((engine) => engine.stopConsumeUpdatePolling());
  updateEngine.polling = {
    checkParams: async () => (await import('./check/checkParams')).buildConsumeUpdateCheckParams(),
    checkAndPopOptions: buildConsumeUpdateCheckAndPopOptions(),
    intervalMs: CONSUME_UPDATE_POLL_INTERVAL_MS,
    afterCheckAndPop: async (result) =>
      (await import('./check/unifiedCheck')).runLegacyAfterConsumeIfNeeded(result as UpdateRunResult | null),
  };
}
