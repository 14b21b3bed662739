/*
 * Checks how handleInvoiceInfo turns a chosen invoice into the one that is sent: for a person, for
 * a company and for value-added tax. Each case gets the same qualification, so the first two also
 * show that it stays out of ordinary invoices.
 */
import { expect, test } from 'vitest';
import { startInvoice } from '#/features/checkout/model/invoice';
import { handleInvoiceInfo } from './serviceInvoice';

const company = {
  addedTaxCompanyName: '清风装饰',
  addedTaxTaxpayerCode: 'T9',
  addedTaxRegisteredAddress: '市心北路 777 号',
  addedTaxRegisteredPhone: '0571',
  addedTaxOpenBank: '云栖银行',
  addedTaxBankAccount: '62',
};
/**
 * The townId of 0 has to arrive as 0 and not be dropped as if it were missing.
 */
const mailed = { provinceId: 1, cityId: 2, countyId: 3, townId: 0, provinceName: '浙江省' };

test.each([
  [
    'to a person, whose masked number is nobody’s',
    { ...startInvoice, invoicePersonalName: '苏晚', taxPhone: '139****0101' },
    { invoiceType: 3, electronHeaderType: 4, electronTitleName: '苏晚', taxpayerCode: null, taxPhone: '' },
  ],
  [
    'to a company',
    { ...startInvoice, invoiceTitle: 1, invoiceCompanyName: '林记', invoiceTaxpayerCode: 'T1', invoiceContent: 1 },
    { invoiceType: 3, electronHeaderType: 5, electronTitleName: '林记', taxpayerCode: 'T1', electronContent: 1 },
  ],
  [
    'for value-added tax, to the region that was chosen',
    {
      invoiceType: 1,
      invoiceContent: 0,
      addedTaxContacts: '安娜',
      addedTaxAddress: mailed,
      addedTaxAddressDetail: '8 号',
    },
    {
      invoiceType: 2,
      electronHeaderType: undefined,
      taxpayerCode: 'T9',
      companyName: '清风装饰',
      registeredAddress: '市心北路 777 号',
      registeredPhone: '0571',
      taxOpenBank: '云栖银行',
      taxBankAccount: '62',
      taxContacts: '安娜',
      provinceId: 1,
      cityId: 2,
      countyId: 3,
      townId: 0,
      address: '8 号',
    },
  ],
])('an invoice %s', (_, invoice, sent) => {
  // Only the listed fields are compared, so a case names just what matters to it.
  expect(handleInvoiceInfo(invoice, company)).toMatchObject(sent);
  // The qualification was handed in here as well, yet its company name must not appear.
  if (invoice.invoiceType === 0) expect(handleInvoiceInfo(invoice, company).companyName).toBeNull();
});
