import { accountOf } from '#/features/home/owner';
import { recall } from '#/shell/storage';
import { getStore } from '#/shell/store';
import { whenIdle } from '#/shell/whenIdle';
import { STORED_UPLOADS } from './stored';

/** Videos that were left over go on their way once their account is signed in. */
export function sendAfterSignIn(): void {
  let account = '';
  const look = () => {
    const now = accountOf(getStore().getState());
    if (now === account) return;
    account = now;
    if (now) whenIdle(sendRest);
  };
  getStore().subscribe(look);
  look();
}

async function sendRest(): Promise<void> {
  if (await recall(STORED_UPLOADS)) (await import('./uploads')).uploads.resume();
}
