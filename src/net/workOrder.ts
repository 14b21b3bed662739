import { KivDialog } from '#/components/common/KivDialog';
import { t } from '#/i18n/i18n';
import { links } from '#/shell/links';
import { kiv_workOrder_m_uuid } from '#/shell/miniApps';
import { messageOf } from './answer';
import type { TarnAnswer } from './exchange';

/** Faults that the staff report with a work order. */
const workOrderCodes = new Set(['RA0101', 'RA9999', 'F80101', 'F89999']);

/** Key of the offer that is up. Another dialog may have taken its place without closing it. */
let offer = '';

/** Offers to file a work order where an answer's code asks for one; one offer at a time. */
export function offerWorkOrder({ data, headers }: TarnAnswer): void {
  if (!workOrderCodes.has(data.resCode ?? '') || (offer && offer === KivDialog.viewKey)) return;
  const close = () => {
    offer = '';
    KivDialog.hide();
  };
  KivDialog.show({
    titleText: t('tips'),
    contentText: messageOf(data),
    confirmText: t('goToSubmit'),
    onClose: close,
    onConfirm: () => {
      close();
      const uriParams = { responseId: headers['x-reduz-at'] };
      links.jumpToMiniApp({ uuid: kiv_workOrder_m_uuid, path: '/#/orderCreate', uriParams }, [], false);
    },
  });
  offer = KivDialog.viewKey;
}
