import { useEffect, useState } from 'react';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import { getInvoiceQualification } from '#/features/checkout/model/checkoutService';
import { qualificationOf } from '#/features/checkout/model/invoice';
import { FloorRow } from '#/features/checkout/page/FloorRow';
import { InvoiceModal } from '#/features/checkout/popups/InvoiceModal';
import type { Invoice } from '#/features/checkout/popups/papers/invoice/invoiceRecords';
import type { InvoiceQualification } from '#/features/checkout/settlementRecords';
import type { CustomerAddress } from '#/features/customer/address/addressRecords';
import { t } from '#/i18n/i18n';
import { notePage } from '#/shell/Actions';
import { newestOnly } from '#/shell/newest';
import { useSelect } from '#/shell/store';
import { useSteady } from '#/shell/useSteady';
import { handleInvoiceInfo, type ServiceInvoice } from './serviceInvoice';

interface Props {
  /** Whose company may have special invoices. */
  customerPin?: string;
  invoiceInfo: Invoice;
  /** Where the work is done: a special invoice may go there. */
  address?: Partial<CustomerAddress> | null;
  onChange: (invoice: Invoice) => void;
  /** It is ordered already. */
  isFixed?: boolean;
}

/** The invoice of a settlement of services: its row, the popup that the row opens, and what goes out with the order. */
export function useServiceInvoice({ customerPin, invoiceInfo, address, onChange, isFixed }: Props) {
  const commonModelStyles = useSelect((state) => state.commonModelStyles);
  const [isOpen, setOpen] = useState(false);
  /** Null: the customer has no company that may have them. Nothing as long as that isn't known. */
  const [qualification, setQualification] = useState<InvoiceQualification | null>();
  const [requests] = useState(newestOnly);
  const load = useSteady(async (): Promise<InvoiceQualification | null | undefined> => {
    if (!customerPin) return null;
    const isNewest = requests.begin();
    const answer = await KivLoading.during(() => getInvoiceQualification({ customerPin }));
    if (!isNewest()) return undefined;
    if (!answer.success) {
      sayFailure(answer, 'serverError', 5000);
      return undefined;
    }
    const company = qualificationOf(answer.data);
    setQualification(company);
    return company;
  });
  useEffect(() => {
    setQualification(customerPin ? undefined : null);
    void load();
    return requests.drop;
  }, [customerPin, load, requests]);

  async function open(): Promise<void> {
    const isStillOnTop = notePage();
    if (qualification === undefined) await load();
    if (isStillOnTop()) setOpen(true);
  }

  /** What goes out with the order; nothing when a special invoice lacks its company, which staff have been told then. */
  async function toSend(): Promise<ServiceInvoice | undefined> {
    if (invoiceInfo.invoiceType !== 1 || isFixed) return handleInvoiceInfo(invoiceInfo, qualification);
    const isStillOnTop = notePage();
    const company = qualification ?? (await load());
    if (company === null) toast(t('openInvoiceQualification'));
    return company && isStillOnTop() ? handleInvoiceInfo(invoiceInfo, company) : undefined;
  }

  const { invoiceType, invoiceTitle, invoiceContent } = invoiceInfo;
  const electronic = () =>
    t('electronicInvoice', [
      t(invoiceContent ? 'productCategory' : 'productDetails'),
      t(invoiceTitle ? 'company' : 'individual'),
    ]);
  return {
    row: (
      <FloorRow
        label={t('invoice')}
        value={invoiceType === 1 ? t('specialInvoice') : electronic()}
        onPress={isFixed ? undefined : () => void open()}
      />
    ),
    popup: (
      <InvoiceModal
        visible={isOpen}
        commonModelStyles={commonModelStyles}
        hasAddedTax={qualification !== undefined}
        addedTaxInvoiceInfo={qualification}
        checkAddress={address}
        invoiceInfo={invoiceInfo}
        onSubmit={onChange}
        onHide={() => setOpen(false)}
      />
    ),
    toSend,
  };
}
