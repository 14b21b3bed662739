/*
 * Puts the invoice popup into a CheckoutPanel and spreads one Invoice over the single props that
 * the popup takes. Phone, contact and added tax address fall back to the delivery address, while
 * the other fields are passed on as they are. It keeps no state: the finished invoice leaves
 * through `onSubmit`, and the caller hides the popup in `onHide`.
 */
import type { KivActionPanelProps } from '#/components/sheet/KivActionPanel';
import { CheckoutPanel } from './CheckoutPanel';
import type { Invoice } from './papers/invoice/invoiceRecords';
import { OrderInvoicePopup } from './papers/invoice/OrderInvoicePopup';
import type { OrderInvoicePopupProps } from './papers/invoice/OrderInvoicePopupProps';

/**
 * Popup props that are handed through unchanged. Any other prop of the popup has to be mapped by
 * hand in the component.
 */
type Passed =
  'checkAddress' | 'isDisabledName' | 'isDisabledTaxCode' | 'hasAddedTax' | 'addedTaxInvoiceInfo' | 'onHide';

export interface InvoiceModalProps extends Pick<OrderInvoicePopupProps, Passed> {
  visible?: boolean;
  commonModelStyles?: KivActionPanelProps['commonModelStyles'];
  /** The order's invoice so far; what it lacks comes from the delivery address. */
  invoiceInfo: Invoice;
  /** Which invoices are on offer: "1", "2" and "3", as in the popup's `config`. */
  invoiceConfig?: OrderInvoicePopupProps['config'];
  onSubmit?: (invoice: Invoice) => void;
}

export function InvoiceModal(props: InvoiceModalProps) {
  const { visible, commonModelStyles, invoiceInfo, invoiceConfig, onSubmit, ...rest } = props;
  // Read from `rest` and not taken out above, because the popup needs both of them in the spread
  // as well. `onHide` also serves the panel, where it answers the way back.
  const { checkAddress, onHide } = rest;
  // The fallbacks use `||`, so an empty string counts as missing too: a `taxPhone` of '' gives way
  // to the address's mobile number.
  return (
    <CheckoutPanel
      visible={visible}
      commonModelStyles={commonModelStyles}
      onClose={onHide}
      detail={
        <OrderInvoicePopup
          {...rest}
          customerPhone={invoiceInfo.taxPhone || checkAddress?.mobile}
          email={invoiceInfo.taxEmail}
          companyName={invoiceInfo.invoiceCompanyName}
          invoicePersonalName={invoiceInfo.invoicePersonalName}
          companyCode={invoiceInfo.invoiceTaxpayerCode}
          type={invoiceInfo.invoiceType}
          invoiceTitle={invoiceInfo.invoiceTitle}
          invoiceContent={invoiceInfo.invoiceContent}
          addedTaxContacts={invoiceInfo.addedTaxContacts || checkAddress?.name}
          notCheckAddress={invoiceInfo.notCheckAddress}
          addedTaxAddress={invoiceInfo.addedTaxAddress || checkAddress}
          addedTaxAddressDetail={invoiceInfo.addedTaxAddressDetail || checkAddress?.addressDetail}
          config={invoiceConfig}
          onSubmitDate={onSubmit}
        />
      }
    />
  );
}
