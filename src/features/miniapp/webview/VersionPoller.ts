import { getLocalVersion, type VersionRecord } from '../packages/database';
import { type UpdateType, updateTypeEnum } from '../sdk/enums';

/** Between two checks, in ms. */
const INTERVAL = 300_000;

type PollCallBack = (installed: VersionRecord | null) => Promise<UpdateType>;

/** Asks for an app's version as long as it is open. An app that is offline is asked for no more. */
export class VersionPoller {
  private timer?: ReturnType<typeof setTimeout>;
  private run = 0;

  /** Replaces what runs already. The first check comes at once, or after one interval. */
  startPolling(pollCallBack: PollCallBack, uid: string, isDelay: boolean): void {
    this.stop();
    const { run } = this;
    const check = async () => {
      const result = await pollCallBack((await getLocalVersion(uid)) ?? null);
      if (run === this.run && result !== updateTypeEnum.OFFLINE) this.timer = setTimeout(check, INTERVAL);
    };
    if (isDelay) this.timer = setTimeout(check, INTERVAL);
    else void check();
  }

  stop(): void {
    this.run += 1;
    clearTimeout(this.timer);
  }
}
