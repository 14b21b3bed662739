/*
 * Checks what an invoice keeps and what it takes from the new address when the goods go from
 * `home` to `office` instead. Rows list just the fields that differ from `startInvoice`, before
 * and after.
 */
import { expect, test } from 'vitest';
import type { CustomerAddress } from '#/features/customer/address/addressRecords';
import type { InvoiceInfo } from '../settlementRecords';
import { invoiceAfter, startInvoice } from './invoice';

const home = { addressId: '5', name: '苏晚', mobile: '138****0101', addressDetail: '1 号' };
const office = { addressId: '8', name: '林静', mobile: '139****0202', addressDetail: '2 号' };
/**
 * `more` is spread last, so a row can replace the phone or set `notCheckAddress`.
 */
const mailed = (to: typeof home, more: Partial<InvoiceInfo> = {}): Partial<InvoiceInfo> => ({
  invoiceType: 1,
  invoiceTitle: null,
  taxPhone: to.mobile,
  addedTaxContacts: to.name,
  addedTaxAddress: to,
  addedTaxAddressDetail: to.addressDetail,
  notCheckAddress: false,
  ...more,
});
const company = { invoiceTitle: 1, invoiceCompanyName: '云桥', invoiceTaxpayerCode: 'T1' };
/**
 * Matches neither address, which is how `invoiceAfter` tells a phone of the company's own.
 */
const own = { taxPhone: '13700000303' };

// With `home`'s number 138****0101 as its phone, a company gets 139****0202; with 13700000303 it
// keeps that. `notCheckAddress` keeps the contacts, too.
test.each<[string, Partial<InvoiceInfo>, Partial<InvoiceInfo>]>([
  ['a person', { invoicePersonalName: '苏晚', taxPhone: home.mobile }, { taxPhone: office.mobile }],
  ['a company', { ...company, taxPhone: home.mobile }, { ...company, taxPhone: office.mobile }],
  ['a company with a phone of its own', { ...company, ...own }, { ...company, ...own }],
  ['a company, sent along with the goods', mailed(home), mailed(office)],
  ['the same with a phone of its own', mailed(home, own), mailed(office, own)],
  [
    'a company, sent elsewhere',
    mailed(home, { notCheckAddress: true, ...own }),
    mailed(home, { notCheckAddress: true, ...own }),
  ],
  [
    'a company that nobody has filled in',
    { invoiceType: 1, taxPhone: home.mobile },
    { invoiceType: 1, taxPhone: office.mobile },
  ],
])('once the goods go elsewhere, the invoice to %s', (_, before, after) => {
  const invoice = { ...startInvoice, ...before };
  expect(invoiceAfter({ invoice, from: home as CustomerAddress, to: office as CustomerAddress })).toEqual({
    ...startInvoice,
    ...after,
  });
});
