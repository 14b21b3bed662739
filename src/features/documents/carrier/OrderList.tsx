/*
 * Sets up the shared paper list for carrier documents: how to load, title, filter and open them,
 * and how to add one. Rows push the details page, so going back returns to the list. Nothing is
 * kept here; needReloadId is simply passed through.
 */
import type { ApprovalTarget } from '#/features/miniapp/toMobileApprovalDetail';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { askForCustomer } from '../papers/newPaper';
import { PaperList } from '../papers/PaperList';
import { type CarrierRow, carrierStates } from './carrierRecords';
import { getOrderList } from './carrierService';

const SIGNS_WITH_CARRIER = 3;

const titleOf = ({ ispNum }: CarrierRow) => t('operatorNumberFormatted', [ispNum ?? '--']);
const open = (formNum: string, approval: ApprovalTarget) =>
  Actions.push({ routeName: 'OperatorDetails', props: { formNum, approval } });
/**
 * The form opens only once a customer pin is known. It replaces the page on top at that moment, so
 * going back from the form does not lead there again.
 */
const addOrder = () =>
  askForCustomer(SIGNS_WITH_CARRIER, (customerPin) =>
    Actions.replace({ routeName: 'OperatorSubmit', props: { customerPin } }),
  );

/** What customers have signed with carriers. */
export default function OrderList({ needReloadId }: { needReloadId?: number }) {
  return (
    <PaperList
      load={getOrderList}
      searchPlaceholder={t('enterOperatorNumber')}
      states={carrierStates}
      titleOf={titleOf}
      approvalRoute="OperatorApprovalDetails"
      emptyText={t('emptyNoOrderTip')}
      addText={t('addOperatorDocument')}
      onAdd={addOrder}
      onOpen={open}
      needReloadId={needReloadId}
    />
  );
}
