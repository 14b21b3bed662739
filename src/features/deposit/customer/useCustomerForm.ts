import { useEffect, useEffectEvent, useState } from 'react';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { HONG_KONG_PHONE_CODE, isDecryptionVisibleByTenant, isHKTenant } from '#/i18n/tenant';
import { isMasked } from '#/shell/utils/texts';
import { type CustomerRecord, getCustomerInfo, plainTextOf } from './customerData';

export interface CustomerForm {
  customerName: string;
  customerPhone: string;
  /** "0852"; empty where all numbers are mainland ones. */
  areaCode: string;
  email: string;
}
/** A form to be opened again, and what its masks stand for. */
export interface WrittenForm {
  form: CustomerForm;
  known?: CustomerRecord;
}
type TextField = Exclude<keyof CustomerForm, 'areaCode'>;
const textFields: readonly TextField[] = ['customerName', 'customerPhone', 'email'];

const emptyForm = (): CustomerForm => ({
  customerName: t('customer'),
  customerPhone: '',
  areaCode: isHKTenant() ? HONG_KONG_PHONE_CODE : '',
  email: '',
});

/**
 * Name, phone number and e-mail of a customer who pays ahead. In Hong Kong they begin with what is known of the
 * customer, masked; `plain` tells what they stand for. What was `written` before stands there again.
 */
export function useCustomerForm(customerPin: string, written?: WrittenForm) {
  const [first] = useState(emptyForm);
  const [form, setForm] = useState(written?.form ?? first);
  const [record, setRecord] = useState(written?.known);
  const [wasKnown] = useState(record !== undefined);
  const known = record ?? {};

  const fill = useEffectEvent((loadedRecord: CustomerRecord) => {
    const { customerName, customerPhone, email, phoneAreaCode } = loadedRecord;
    const loaded = { customerName, customerPhone, email, areaCode: phoneAreaCode };
    setRecord(loadedRecord);
    // What has been typed meanwhile stays.
    const open = Object.entries(loaded).filter(([field, text]) => {
      const name = field as keyof CustomerForm;
      return text && form[name] === first[name];
    });
    setForm({ ...form, ...Object.fromEntries(open) });
  });
  useEffect(() => {
    if (!customerPin || wasKnown || !isDecryptionVisibleByTenant()) return undefined;
    let isOpen = true;
    void getCustomerInfo(customerPin).then((answer) => isOpen && answer && fill(answer));
    return () => {
      isOpen = false;
    };
  }, [customerPin, wasKnown]);

  /** Whether a text still stands for another one, as the gateway sent it. */
  const isHidden = (field: TextField) => {
    const text = form[field];
    return text !== '' && text === known[field] && (isMasked(text) || Boolean(known[`${field}Encrypt`]));
  };
  const inputOf = (field: TextField) => ({
    value: form[field],
    masked: known[field],
    token: known[`${field}Encrypt`],
    onChangeText: (text: string) => setForm((now) => ({ ...now, [field]: text })),
  });
  return {
    form,
    known: record,
    customerTitleCode: known.customerTitleCode,
    name: inputOf('customerName'),
    email: inputOf('email'),
    phone: {
      ...inputOf('customerPhone'),
      areaCode: form.areaCode,
      /** The number was one of another country. */
      onAreaCodeChange: (areaCode: string) =>
        setForm({ ...form, areaCode, ...(!isHidden('customerPhone') && { customerPhone: '' }) }),
    },
    /** Without masks, to be sent; nothing when the plain texts can't be had, which the user has been told then. */
    async plain(): Promise<CustomerForm | undefined> {
      const hidden = textFields.filter(isHidden);
      if (!hidden.length) return form;
      const texts = await KivLoading.during(() =>
        Promise.all(hidden.map((field) => plainTextOf(`${field}Encrypt`, known[`${field}Encrypt`]))),
      );
      if (texts.every(Boolean))
        return { ...form, ...Object.fromEntries(hidden.map((field, at) => [field, texts[at]])) };
      toast(t('customerDataUnreadable'), 2000);
      return undefined;
    },
  };
}
