/*
 * Draws the rows for corporate transfer, invoice, remark and external order code, as far as the
 * order type and the public pin allow them. Most rows show a value from the checkout or the page's
 * choices and open a popup to change it. The invoice goes through withAddress first, while the
 * remark and the order code open directly. Corporate transfer has a switch instead, with a dialog
 * before it goes on.
 */
import { useState } from 'react';
import { KivDialog } from '#/components/dialog/KivDialog';
import { toast } from '#/components/dialog/KivToast';
import { Switch } from '#/components/form/Switch';
import { deliveryDepositTypes, orderTypeEnum } from '#/features/cart/settle/orderTypes';
import { getExternalOrderCode } from '#/features/cart/settle/smartComfort';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import type { InvoiceInfo } from '../../settlementRecords';
import { remarkRules } from '../benefits/CheckoutPopups';
import { hasThirdPay } from '../benefits/toggles';
import type { PopupKey } from '../benefits/useBenefits';
import { useCheckoutPage } from '../CheckoutContext';
import { FloorRow, useWithAddress } from '../FloorRow';
import { useCheckout } from '../useCheckout';

/**
 * Type 1 is written as a special invoice whatever the title. For other types the title decides: 1
 * adds the company word, anything else the individual one.
 */
const invoiceText = ({ invoiceType, invoiceTitle }: InvoiceInfo): string =>
  invoiceType === 1
    ? t('specialInvoice')
    : `${t('ordinaryInvoice')} ${t(invoiceTitle === 1 ? 'company' : 'individual')}`;

/** What goes out with the order: invoice, remark, and how a company pays. */
export function OrderFloors({ openPopup }: { openPopup: (key: PopupKey) => void }) {
  const { settleType, isPublicPin, choices } = useCheckoutPage();
  const withAddress = useWithAddress();
  const { invoiceInfo, remarks } = useCheckout((checkout) => checkout);
  // A code found in the shared state is shown in place of the typed one, and the row then gets no
  // press handler, so it cannot be changed here.
  const ownCode = useSelect(({ Common }) => getExternalOrderCode(Common));
  return (
    <>
      {settleType === orderTypeEnum.Corporate && <CorporateTransferFloor />}
      {!isPublicPin && settleType !== orderTypeEnum.deliveryDeposit && (
        <FloorRow
          label={t('invoice')}
          value={invoiceText(invoiceInfo)}
          onPress={() => withAddress(() => openPopup('invoice'))}
        />
      )}
      <FloorRow
        label={t(remarkRules(settleType).title)}
        value={remarks}
        hint={t('enterRemarks')}
        onPress={() => openPopup('remark')}
      />
      {!deliveryDepositTypes.includes(settleType) && (
        <FloorRow
          label={t('externalOrderCode')}
          value={ownCode ?? choices.externalOrderCode}
          hint={t('enterExternalOrderCode')}
          onPress={ownCode ? undefined : () => openPopup('externalOrderCode')}
        />
      )}
    </>
  );
}

/**
 * The switch shows the value in choices and has no state of its own. It therefore stays off when
 * the change is refused or the dialog is closed without confirming.
 */
function CorporateTransferFloor() {
  const { choices, choose } = useCheckoutPage();
  const thirdPayInfoVo = useCheckout((checkout) => checkout.orderCheck?.thirdPayInfoVo);
  const [isAsked, setAsked] = useState(false);
  const { isCorporateTransfer } = choices;
  // Switching off takes effect at once. Switching on is refused with a toast when hasThirdPay
  // finds a conflict; otherwise it only opens the dialog, and the choice is made on confirming.
  function press(): void {
    if (isCorporateTransfer) choose({ isCorporateTransfer: false });
    else if (hasThirdPay(thirdPayInfoVo)) toast(t('thirdPayMutualExclusionWithCorporateTransfer'));
    else setAsked(true);
  }
  const hide = () => setAsked(false);
  return (
    <>
      <FloorRow
        label={t('corporateTransfer')}
        right={
          <Switch
            aria-label={t('corporateTransfer')}
            width={48}
            height={24}
            value={isCorporateTransfer}
            onChange={press}
          />
        }
      />
      <KivDialog
        show={isAsked}
        titleText={t('tips')}
        contentText={t('corporateTransferQuestion')}
        onClose={hide}
        onConfirm={() => {
          // The dialog is shown for as long as isAsked is true, so confirming has to clear it as
          // well as make the choice.
          hide();
          choose({ isCorporateTransfer: true });
        }}
      />
    </>
  );
}
