/*
 * Loads the customers with open quick sales and lets staff delete one after a confirmation.
 * `useDetail` holds the list and its failure, while `askToDelete` runs the dialog, the deletion
 * and a fresh load in that order.
 */
import { KivDialog } from '#/components/dialog/KivDialog';
import { KivLoading } from '#/components/dialog/KivLoading';
import { sayFailure } from '#/components/dialog/sayFailure';
import { useDetail } from '#/components/page/useDetail';
import { t } from '#/i18n/i18n';
import { writeOnce } from '#/net/writeOnce';
import { deleteCustomer as deleteBatch, queryCustomerList } from '../quick/batchService';
import { type CustomerBatch, serviceCustomerStatusEnum as STATUS } from '../quick/serviceBatchRecords';

const isOpen = ({ status }: CustomerBatch) => status === STATUS.TO_BE_SUBMIT || status === STATUS.FAIL_SUBMIT;

/**
 * The filter replaces only `data`; success and any message of the answer stay for `useDetail` to
 * judge. A missing list becomes an empty one.
 */
async function getCustomers() {
  const answer = await KivLoading.during(() => queryCustomerList({}));
  return { ...answer, data: (answer.data ?? []).filter(isOpen) };
}

/** Ends a customer's quick sale; says why not. */
export async function deleteCustomer(customer: CustomerBatch): Promise<boolean> {
  const { batchCode } = customer;
  const answer = await KivLoading.during(() =>
    writeOnce({
      place: `quick sale ${batchCode}`,
      write: () => deleteBatch(customer),
      look: () => queryCustomerList({}),
      // The deletion counts as done once a successful list no longer has this batch code. A failed
      // query proves nothing, so `success` is needed too.
      isDone: ({ success, data }) => success && !data?.some((one) => one.batchCode === batchCode),
    }),
  );
  if (!answer.success) sayFailure(answer, 'callFailed');
  return answer.success;
}

/** The customers whose quick sales the staff member hasn't submitted yet. */
export function useInService() {
  const { detail: customers, isFailed, load } = useDetail(getCustomers, 'callFailed', 2000);
  return {
    customers,
    isFailed,
    load,
    askToDelete: (customer: CustomerBatch) =>
      KivDialog.showCommon({
        title: t('tips'),
        content: t('confirmDeleteCustomerInfo'),
        confirm: t('confirmation'),
        onCancel: KivDialog.hide,
        // The dialog is closed first, so it isn't still open while the deletion shows its loading
        // sign.
        async onConfirm() {
          KivDialog.hide();
          await deleteCustomer(customer);
          // After a refusal, too: a colleague may have been faster.
          await load();
        },
      }),
  };
}
