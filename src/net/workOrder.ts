import { KivDialog } from '#/components/dialog/KivDialog';
import { TopView } from '#/components/page/TopView';
import { t } from '#/i18n/i18n';
import { links } from '#/shell/links';
import { kiv_workOrder_m_uuid } from '#/shell/miniApps';
import { messageOf } from './answer';
import { currentTicket } from './disposal';
import type { TarnAnswer } from './exchange';

/** Faults that the staff report with a work order. */
const workOrderCodes = new Set(['RA0101', 'RA9999', 'F80101', 'F89999']);

let isWaiting = false;
let viewKey = '';

/**
 * Offers to file a work order where an answer's code asks for one; one offer at a time. It waits until nothing else is
 * up: a dialog that it took the place of would never be answered.
 */
export async function offerWorkOrder({ data, headers }: Pick<TarnAnswer, 'data' | 'headers'>): Promise<void> {
  const ticket = currentTicket();
  // Work orders are filed signed in.
  if (!ticket || !workOrderCodes.has(data.resCode ?? '') || isWaiting || TopView.has(viewKey)) return;
  isWaiting = true;
  await TopView.whenEmpty();
  isWaiting = false;
  if (ticket !== currentTicket()) return;
  KivDialog.show({
    titleText: t('tips'),
    contentText: messageOf(data),
    confirmText: t('goToSubmit'),
    onClose: KivDialog.hide,
    onConfirm: () => {
      KivDialog.hide();
      const responseId = headers['x-reduz-at'];
      const uriParams = responseId ? { responseId } : undefined;
      links.jumpToMiniApp({ uuid: kiv_workOrder_m_uuid, path: '/#/orderCreate', uriParams }, [], false);
    },
  });
  viewKey = KivDialog.viewKey;
}
