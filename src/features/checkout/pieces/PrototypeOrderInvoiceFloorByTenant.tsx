import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { isHKTenant } from '#/i18n/tenant';
import { FloorRow } from '../page/FloorRow';
import type { PieceInvoice } from './pieceRecords';

interface Props {
  /** An address is chosen: before that, there is no invoice. */
  checkAddress: unknown;
  invoiceInfo?: Partial<PieceInvoice>;
  remarks: string;
  isClearance: boolean;
  onPressInvoice?: () => void;
  onPressRemark?: () => void;
  onPressSalesReceipt?: () => void;
}

/** What goes out with a single piece: its invoice, or in Hong Kong the receipt of a sample, and a remark. */
export function PrototypeOrderInvoiceFloorByTenant({ checkAddress, invoiceInfo, remarks, ...props }: Props) {
  const { invoiceContent, invoiceTitle } = invoiceInfo ?? {};
  const withAddress = (open: (() => void) | undefined) =>
    open && (() => (checkAddress ? open() : toast(t('selectDeliveryAddressFirst'), 3000)));
  const invoice = t('electronicInvoice', [
    t(invoiceContent ? 'productCategory' : 'productDetails'),
    t(invoiceTitle ? 'company' : 'individual'),
  ]);
  return (
    <>
      {isHKTenant() && !props.isClearance ? (
        <FloorRow label={t('salesReceipt')} onPress={withAddress(props.onPressSalesReceipt)} />
      ) : (
        <FloorRow label={t('invoice')} value={invoice} onPress={withAddress(props.onPressInvoice)} />
      )}
      <FloorRow label={t('remark')} value={remarks} hint={t('pleaseSelect')} onPress={props.onPressRemark} />
    </>
  );
}
