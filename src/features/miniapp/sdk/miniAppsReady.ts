import { dispatch } from '#/shell/store';
import { databaseOpened } from '../packages/database';
import { Global } from './Global';

/** To be awaited before a mini-app opens: the login starts them late, and some open in the middle of it. */
export async function miniAppsReady(): Promise<void> {
  if (Global.clientUid) return databaseOpened;
  await Promise.race([
    databaseOpened,
    dispatch({ type: 'miniApp/initMaApp', payload: { deferConsumePollBoot: true } }),
  ]);
}
