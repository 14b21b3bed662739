import { KivNativeUtil } from '#/host/KivNativeUtil';
import { dispatch, getStore, type RootState } from '#/shell/store';

let kept: { pin: string; notice: Promise<unknown> } | undefined;

function waiting(): unknown {
  // The first screens do without the messages.
  const { messageCenter }: Partial<RootState> = getStore().getState();
  return messageCenter?.cachePushMessageArgs;
}

/** The notice that has started the application outlasts the sign-out of a login that had ended before. */
export function keepStartingNotice(pin: string): void {
  const notice = waiting() ? Promise.resolve(waiting()) : KivNativeUtil.getNotificationData().catch(() => undefined);
  kept = { pin, notice };
}

/** It waits for the home again where the same person has signed in; it tells nobody else of their customers. */
export async function returnStartingNotice(pin?: string): Promise<void> {
  const { pin: owner, notice } = kept ?? {};
  kept = undefined;
  const cachePushMessageArgs = owner === pin ? await notice : undefined;
  if (cachePushMessageArgs && !waiting())
    dispatch({ type: 'messageCenter/updateState', payload: { cachePushMessageArgs } });
}
