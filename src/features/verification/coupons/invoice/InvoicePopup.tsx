/*
 * Lets the user fill in the invoice for a coupon, built from the form parts that checkout uses.
 * The entries live in a form object shared through context: the fields read and change it, and
 * confirming reads it once more, checks it and turns it into an invoice. Special invoices are the
 * exception, as their company comes from the props and not from the form.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { toast } from '#/components/dialog/KivToast';
import { PopupFrame } from '#/components/sheet/PopupFrame';
import { makeStyles } from '#/components/styles';
import { Facts } from '#/components/text/Facts';
import { ChoiceRow } from '#/features/checkout/popups/papers/invoice/ChoiceRow';
import { RecipientFields, TitleFields } from '#/features/checkout/popups/papers/invoice/CommonFields';
import { contactName } from '#/features/checkout/popups/papers/invoice/entries';
import { FormContext, keepForm, useEntry, useForm } from '#/features/checkout/popups/papers/invoice/form';
import { t } from '#/i18n/i18n';
import type { CouponInvoice, EmailEntry, Qualification } from '../couponRecords';
import { EmailChoices } from '../EmailChoices';
import { COMPANY, faultOf, formOf, invoiceOf, SPECIAL } from './invoiceForm';

interface InvoicePopupProps {
  invoiceInfo: CouponInvoice;
  /** The customer's number, which may hide its middle. */
  customerPhone?: string;
  emailList: readonly EmailEntry[];
  /** The company that special invoices go to, once it is known. */
  addedTaxInvoiceInfo: Qualification | null;
  /**
   * Its result is used here just to decide whether the type may change. The company rows and the
   * submitted invoice read addedTaxInvoiceInfo, so the owner has to pass the fetched company back
   * in through that prop.
   */
  getaddedTaxInvoiceInfo: () => Promise<Qualification | null>;
  submitInvoice: (invoice: CouponInvoice) => void;
  onHide: () => void;
}

/** Asks which invoice the customer gets for a coupon. Only a valid one is handed over. */
export function InvoicePopup(props: InvoicePopupProps) {
  const { invoiceInfo, customerPhone, addedTaxInvoiceInfo, submitInvoice, onHide } = props;
  const s = useStyles();
  // Built once per mount, so a later change of invoiceInfo does not overwrite what was typed.
  const [form] = useState(() => keepForm(formOf(invoiceInfo)));
  const submit = () => {
    // A fault shows as a toast and leaves the popup open with its entries; without one, the
    // invoice is handed over before the popup hides.
    const fault = faultOf(form.read(), customerPhone);
    if (fault) return toast(t(fault));
    submitInvoice(invoiceOf(form.read(), addedTaxInvoiceInfo));
    onHide();
  };
  return (
    <FormContext value={form}>
      <PopupFrame isNarrow title={t('invoice')} onHide={onHide} onConfirm={submit} bodyStyle={s.body}>
        <ScrollView automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="handled" style={s.flex1}>
          <View style={s.form}>
            <Fields {...props} />
          </View>
        </ScrollView>
      </PopupFrame>
    </FormContext>
  );
}

function Fields({ emailList, addedTaxInvoiceInfo, getaddedTaxInvoiceInfo }: InvoicePopupProps) {
  const form = useForm();
  // Subscribes to this entry, which decides between the fixed company rows and the editable title
  // fields.
  const type = useEntry('selectInvoiceType');

  async function chooseType(selectInvoiceType: number): Promise<void> {
    const isSpecial = selectInvoiceType === SPECIAL;
    // Fetches the company just when special is chosen and no tax number is known yet. Ordinary
    // never waits for a request.
    const company = isSpecial && !addedTaxInvoiceInfo?.taxNo ? await getaddedTaxInvoiceInfo() : addedTaxInvoiceInfo;
    // The type changes after the answer, so the old choice stays selected until then. A company
    // without a taxNo keeps the old type and explains why in a toast; null keeps it without a
    // message from here.
    if (!isSpecial || company?.taxNo) form.change({ selectInvoiceType });
    else if (company) toast(t('openInvoiceQualification'));
  }
  return (
    <>
      <ChoiceRow
        label={t('invoiceType')}
        texts={[t('ordinaryInvoice'), t('specialInvoice')]}
        codes={[0, 1]}
        selected={type}
        onSelect={(code) => void chooseType(code)}
      />
      {type === SPECIAL ? (
        <Company {...addedTaxInvoiceInfo} />
      ) : (
        <TitleFields titles={[0, COMPANY]} nameEntry={contactName} />
      )}
      <RecipientFields />
      <KnownEmails emailList={emailList} />
    </>
  );
}

/**
 * Read-only, as these two values are not entries of the form. While the company is still null, the
 * spread passes no props and both values are undefined.
 */
function Company({ company, taxNo }: Qualification) {
  const s = useStyles();
  return (
    <View style={s.ph12}>
      <Facts
        areSpread
        facts={[
          [t('invoiceCompanyName'), company],
          [t('taxpayerCode'), taxNo],
        ]}
      />
    </View>
  );
}

function KnownEmails({ emailList }: { emailList: readonly EmailEntry[] }) {
  const s = useStyles();
  const form = useForm();
  // The hook stands first in the condition so that it runs on each render, also when the list is
  // empty. The suggestions go away as soon as the email entry has text and return when it is
  // cleared.
  if (useEntry('email') !== '' || !emailList.length) return null;
  return (
    <View style={s.p12}>
      <EmailChoices emailList={emailList} onChoose={(email) => form.change({ email })} />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  body: { height: 440, backgroundColor: c.card },
  form: { width: '100%', maxWidth: 560, alignSelf: 'center', paddingBottom: 16 },
}));
