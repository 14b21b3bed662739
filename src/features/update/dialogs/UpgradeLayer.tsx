/*
 * Mounts the upgrade dialogs once the store holds a new package, and loads their code only then; a
 * failed load withdraws the offer and releases the coordinator.
 */
import { useEffect, useState } from 'react';
import { handleCatchError } from '#/net/errors';
import { dispatch, useSelect } from '#/shell/store';
import { UpdateFlowCoordinator } from '../check/UpdateFlowCoordinator';
import type { Upgrade } from './Upgrade';

/** The next search offers the package again. */
function giveUp(error: unknown): void {
  handleCatchError('appUpgrade的弹窗', error);
  dispatch({ type: 'appUpgrade/setNewVersionInfo', newVersionInfo: null });
  UpdateFlowCoordinator.release();
}

/** Its dialogs load with the first package that is offered. */
export function UpgradeLayer() {
  const newVersionInfo = useSelect((state) => state.appUpgrade.newVersionInfo);
  const [Dialogs, setDialogs] = useState<typeof Upgrade>();
  const isMissing = newVersionInfo !== null && !Dialogs;
  useEffect(() => {
    // React calls a function given to a state setter, so the component is wrapped in one. The
    // effect depends on isMissing alone, so a newer package that arrives during the load starts no
    // second import.
    if (isMissing) import('./Upgrade').then((loaded) => setDialogs(() => loaded.Upgrade), giveUp);
  }, [isMissing]);
  return Dialogs ? <Dialogs newVersionInfo={newVersionInfo} /> : null;
}
