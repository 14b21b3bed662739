/*
 * Mounts the chat only while `isNewMirekVisible` is set; closing clears that flag, which unmounts
 * the mask and drops the state it held.
 */
import { KivLog } from '#/shell/log';
import { dispatch, useSelect } from '#/shell/store';
import { SmartAssistantMask } from './SmartAssistantMask';

function onClose(): void {
  KivLog.i('AIAssistant', '返回上一页');
  dispatch({ type: 'MirekMiniApp/setIsNewMirekVisible', isNewMirekVisible: false });
}

/** The chat, made anew each time that it opens. */
export function AIAssistant() {
  const isOpen = useSelect((state) => state.MirekMiniApp.isNewMirekVisible);
  return isOpen ? <SmartAssistantMask onClose={onClose} /> : null;
}
