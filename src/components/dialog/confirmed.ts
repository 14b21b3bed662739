import { TopView } from '../page/TopView';
import type { CommonOptions } from './dialogParts';
import { KivDialog } from './KivDialog';

/** Asks for a yes or a no. When another dialog pushes the question aside, that is a no: nobody waits for ever. */
export async function confirmed(question: Omit<CommonOptions, 'onCancel' | 'onConfirm'>): Promise<boolean> {
  let isConfirmed = false;
  KivDialog.showCommon({
    ...question,
    onCancel: KivDialog.hide,
    onConfirm() {
      isConfirmed = true;
      KivDialog.hide();
    },
  });
  await TopView.whenGone(KivDialog.viewKey);
  return isConfirmed;
}
