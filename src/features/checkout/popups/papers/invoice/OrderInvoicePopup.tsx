/*
 * Runs the invoice popup from its props to a checked invoice. The props are turned once into a
 * form that the sections and the region panel share through context. On confirming, the form is
 * read and checked: a mistake is shown as a toast and keeps the popup open, otherwise the invoice
 * is handed over and the popup is hidden. After the start, a new `customerPhone` is the one prop
 * that still changes the form.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView } from 'react-native';
import { toast } from '#/components/dialog/KivToast';
import { PopupFrame } from '#/components/sheet/PopupFrame';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { usePopupStyles } from '../../styleSheet';
import { checkInvoice, invoiceOf } from './checkInvoice';
import { FormContext, type InvoiceForm, keepForm } from './form';
import { InvoiceSections } from './InvoiceSections';
import { MailingRegionPanel } from './MailingRegionPanel';
import type { OrderInvoicePopupProps } from './OrderInvoicePopupProps';
import { type Offers, offersOf } from './offers';

/**
 * Keeps a code that is on offer, else takes the first offered: [0] and 1 give 0. An empty offer
 * keeps the code.
 */
const onOffer = (codes: readonly number[], code: number) => (codes.includes(code) ? code : (codes[0] ?? code));

function startType({ type, addedTaxInvoiceInfo }: OrderInvoicePopupProps, { types }: Offers): number {
  const code = type === 1 ? 1 : 0;
  const first = onOffer(types, code);
  // Falling back must not turn an ordinary invoice into a special one without a qualification:
  // types [1] with code 0 stay at 0. A given type of 1 is kept.
  return first === 1 && !addedTaxInvoiceInfo ? code : first;
}

/**
 * Codes other than 1 start as 0. The personal name uses `||`, so an empty text is replaced as well
 * as a missing one.
 */
const startOf = (props: OrderInvoicePopupProps, offers: Offers): InvoiceForm => ({
  selectInvoiceType: startType(props, offers),
  selectInvoiceTitle: onOffer(offers.titles, props.invoiceTitle === 1 ? 1 : 0),
  selectInvoiceContent: props.invoiceContent === 1 ? 1 : 0,
  customerPhone: props.customerPhone ?? '',
  email: props.email ?? '',
  invoicePersonalName: props.invoicePersonalName || t('individual'),
  companyName: props.companyName ?? '',
  companyCode: props.companyCode ?? '',
  addedTaxContacts: props.addedTaxContacts ?? '',
  addedTaxAddress: props.addedTaxAddress ?? {},
  addedTaxAddressDetail: props.addedTaxAddressDetail ?? '',
  notCheckAddress: props.notCheckAddress ?? false,
});

/** Asks how the order is invoiced. Only a valid invoice reaches `onSubmitDate`. */
export function OrderInvoicePopup(props: OrderInvoicePopupProps) {
  const { customerPhone, checkAddress, addedTaxInvoiceInfo, onSubmitDate, onHide } = props;
  const s = useCommonStyles();
  const { actions } = usePopupStyles();
  // Worked out on the first render and then kept, so later changes of `config` or `hasAddedTax`
  // have no effect.
  const [offers] = useState(() => offersOf(props.config, props.hasAddedTax));
  // One form object for the popup's life; building it anew would lose what was typed.
  const [form] = useState(() => keepForm(startOf(props, offers)));
  const [showPanel, setShowPanel] = useState(false);

  // The phone last given from outside, not the one in the form. Comparing with it keeps a typed
  // phone until the prop really changes, and makes the first run do nothing.
  const givenPhone = useRef(customerPhone);
  useEffect(() => {
    if (customerPhone !== givenPhone.current) form.change({ customerPhone: customerPhone ?? '' });
    givenPhone.current = customerPhone;
  }, [customerPhone, form]);

  const submit = () => {
    const { isDisabledName, isDisabledTaxCode } = props;
    const knownPhones = [customerPhone, checkAddress?.mobile];
    // The check reads the form at the press, so it sees the latest entries; its result is a
    // message key, or nothing when all is well.
    const mistake = checkInvoice(form.read(), { isDisabledName, isDisabledTaxCode, knownPhones });
    if (mistake) toast(t(mistake));
    else if (onSubmitDate) {
      // The invoice goes out before the popup hides. Without `onSubmitDate` a valid form does
      // neither.
      onSubmitDate(invoiceOf(form.read()));
      onHide?.();
    }
  };
  // The region panel stands beside the frame but inside the context, since it reads and changes
  // the same form.
  return (
    <FormContext value={form}>
      <PopupFrame isNarrow title={t('invoice')} onHide={onHide} onConfirm={submit} bodyStyle={actions}>
        <ScrollView automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="handled" style={s.flex1}>
          <InvoiceSections
            offers={offers}
            checkAddress={checkAddress}
            addedTaxInvoiceInfo={addedTaxInvoiceInfo}
            onChooseRegion={() => setShowPanel(true)}
          />
        </ScrollView>
      </PopupFrame>
      <MailingRegionPanel visible={showPanel} onClose={() => setShowPanel(false)} />
    </FormContext>
  );
}
