import { useEffect, useState } from 'react';
import { KivLoading } from '#/components/dialog/KivLoading';
import { sayFailure } from '#/components/dialog/sayFailure';
import { getInvoiceQualification } from '#/features/checkout/shared/model/checkoutService';
import { qualificationOf } from '#/features/checkout/shared/model/invoice';
import { FloorRow } from '#/features/checkout/shared/page/FloorRow';
import { InvoiceModal } from '#/features/checkout/shared/popups/InvoiceModal';
import type { Invoice } from '#/features/checkout/shared/popups/invoice/invoiceRecords';
import type { InvoiceQualification } from '#/features/checkout/shared/settlementRecords';
import type { CustomerAddress } from '#/features/customer/shared/address/addressRecords';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { handleInvoiceInfo } from './serviceInvoice';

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
  const [qualification, setQualification] = useState<InvoiceQualification | null>(null);
  useEffect(() => {
    let isWanted = true;
    const load = async (pin: string) => {
      const answer = await KivLoading.during(() => getInvoiceQualification({ customerPin: pin }));
      if (!isWanted) return;
      if (answer.success) setQualification(qualificationOf(answer.data));
      else sayFailure(answer, 'serverError', 5000);
    };
    setQualification(null);
    if (customerPin) void load(customerPin);
    return () => {
      isWanted = false;
    };
  }, [customerPin]);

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
        onPress={isFixed ? undefined : () => setOpen(true)}
      />
    ),
    popup: (
      <InvoiceModal
        visible={isOpen}
        commonModelStyles={commonModelStyles}
        hasAddedTax
        addedTaxInvoiceInfo={qualification}
        checkAddress={address}
        invoiceInfo={invoiceInfo}
        onSubmit={onChange}
        onHide={() => setOpen(false)}
      />
    ),
    toSend: () => handleInvoiceInfo(invoiceInfo, qualification),
  };
}
