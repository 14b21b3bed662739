/*
 * Checks the invoice entry in two layers. The tables call `checkInvoice`, the entry rules and
 * `offersOf` directly, without drawing anything. The later tests draw `InvoiceModal` through
 * `open`, work its fields by their accessible names and look at what reaches the `onSubmit` and
 * `onHide` mocks. Both mocks leave the props alone, so the modal stays `visible` until a test says
 * otherwise.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { pressBack } from '#/../web/backKey';
import { OverlayHost } from '#/kit/Portal';
import { Global } from '#/shell/Global';
import { InvoiceModal, type InvoiceModalProps } from '../../InvoiceModal';
import { checkInvoice, type InvoiceRules } from './checkInvoice';
import { contactName, personalName, taxpayerCode } from './entries';
import type { InvoiceForm } from './form';
import { offersOf } from './offers';

beforeEach(() => void freshApp());

/**
 * The smallest form that passes: an ordinary invoice to a person, with no email. The other forms
 * are spread from it, so a change here reaches nearly all rows of the table below.
 */
const person: InvoiceForm = {
  selectInvoiceType: 0,
  selectInvoiceTitle: 0,
  selectInvoiceContent: 0,
  customerPhone: '13900000101',
  email: '',
  invoicePersonalName: '苏晚',
  companyName: '',
  companyCode: '',
  addedTaxContacts: '',
  addedTaxAddress: {},
  addedTaxAddressDetail: '',
  notCheckAddress: false,
};
const company = { ...person, selectInvoiceTitle: 1, companyName: '青禾家居', companyCode: '91330106MA2B1C3D4E' };
/**
 * Type 1 needs an email, a contact and an address detail on top of the phone; the rows below take
 * them away one at a time.
 */
const special = {
  ...person,
  selectInvoiceType: 1,
  email: 'su@selvo.example',
  addedTaxContacts: '苏晚',
  addedTaxAddressDetail: '江晖路 1 号',
};

// Each row breaks one thing, so that the expected key can come from one check alone. An
// `undefined` key means that the form is valid.
it.each<[string, Partial<InvoiceForm>, InvoiceRules, string | undefined]>([
  ['a person', person, {}, undefined],
  ['no phone', { ...person, customerPhone: ' ' }, {}, 'enterCorrectRecipientInfo'],
  ['a short phone', { ...person, customerPhone: '1390000010' }, {}, 'enterCorrectRecipientInfo'],
  ['the masked phone', { ...person, customerPhone: '139****0101' }, { knownPhones: ['139****0101'] }, undefined],
  [
    'a masked phone typed over',
    { ...person, customerPhone: '139***' },
    { knownPhones: ['139****0101'] },
    'enterCorrectRecipientInfo',
  ],
  ['an email', { ...person, email: 'a@b.c' }, {}, undefined],
  ['half an email', { ...person, email: 'a@b' }, {}, 'correctEmailRequired'],
  ['no name', { ...person, invoicePersonalName: '' }, {}, 'enterIndividualName'],
  ['no name, and none wanted', { ...person, invoicePersonalName: '' }, { isDisabledName: true }, undefined],
  ['blanks as a name', { ...person, invoicePersonalName: '  ' }, {}, undefined],
  ['a name with signs', { ...person, invoicePersonalName: '苏·晚' }, {}, 'enterCorrectIndividualName'],
  ['a company', company, {}, undefined],
  ['no company', { ...company, companyName: ' ' }, {}, 'enterCorrectCompanyInformation'],
  ['no taxpayer code', { ...company, companyCode: '' }, { isDisabledName: true }, 'enterCorrectCompanyInformation'],
  ['no taxpayer code wanted', { ...company, companyCode: '' }, { isDisabledTaxCode: true }, undefined],
  ['a special invoice', special, {}, undefined],
  ['nobody to mail it to', { ...special, addedTaxContacts: '' }, {}, 'fillInRecipientInfo'],
  ['nowhere to mail it to', { ...special, addedTaxAddressDetail: ' ' }, {}, 'fillInRecipientInfo'],
  ['a special invoice without email', { ...special, email: '' }, {}, 'fillInRecipientInfo'],
])('checks %s', (_, form, rules, mistake) => {
  // Rows are partial by type, so they are laid over `person` to make a whole form.
  expect(checkInvoice({ ...person, ...form }, rules)).toBe(mistake);
});

it('takes Hong Kong numbers from Hong Kong', () => {
  // Eight digits, refused under the tenant that the test starts with.
  const local = { ...person, customerPhone: '61230101' };
  expect(checkInvoice(local)).toBe('enterCorrectRecipientInfo');
  // The form stays the same and only the tenant changes, so the second answer shows that the
  // tenant is read at each call.
  Global.identityInfo.currTenant = 'T4';
  expect(checkInvoice(local)).toBeUndefined();
});

// The third column is typed and the fourth is what the field held. 51 letters over 50 are neither
// within the limit nor shorter than before, so the old text stays. 29 over 30 are still above the
// limit of 25, but shorter than before, so they are taken.
it.each([
  ['a taxpayer code without letters that look like digits', taxpayerCode, 'ab-12 io', '', 'AB12'],
  ['so much of a taxpayer code', taxpayerCode, 'A'.repeat(25), '', 'A'.repeat(20)],
  ['a name without emoji', personalName, '苏晚😀', '苏晚', '苏晚'],
  ['no name that is too long', personalName, 'a'.repeat(51), 'a'.repeat(50), 'a'.repeat(50)],
  ['less of a contact that came in too long', contactName, 'a'.repeat(29), 'a'.repeat(30), 'a'.repeat(29)],
])('enters %s', (_, entry, typed, previous, expected) => {
  expect(entry(typed, previous)).toBe(expected);
});

// A missing config and an empty one differ: without one, ordinary invoices are on offer to both
// titles, while `[]` offers nothing. With ['2'] the `true` for special invoices has no effect, as
// the config decides alone.
it.each([
  [undefined, false, [0], [0, 1]],
  [undefined, true, [0, 1], [0, 1]],
  [['1', '3'], false, [0, 1], [0]],
  [['2'], true, [0], [1]],
  [['3'], false, [1], []],
  [[], true, [], []],
])('offers by %j, with special invoices %s', (config, hasAddedTax, types, titles) => {
  expect(offersOf(config, hasAddedTax)).toEqual({ types, titles });
});

/**
 * The phone is masked, as a customer's number may come. It passes the check as long as it is left
 * as it is.
 */
const checkAddress = { name: '苏晚', mobile: '139****0101', addressDetail: '江晖路 1 号', provinceName: '浙江' };

function open(props: Partial<InvoiceModalProps> = {}) {
  const calls = { onSubmit: vi.fn(), onHide: vi.fn() };
  // `more` is spread last, so it can override `visible` and the test's own props, while the same
  // two mocks stay in place over all redraws.
  const modal = (more: Partial<InvoiceModalProps>) => (
    <InvoiceModal invoiceInfo={{}} checkAddress={checkAddress} {...calls} {...props} visible {...more} />
  );
  // Drawn hidden first and shown by the `update` below, so that the modal goes through the change
  // of `visible` as it does when a page opens it.
  const { rerender } = render(modal({ visible: false }));
  const update = (more: Partial<InvoiceModalProps>) => rerender(modal(more));
  update({});
  // The overlay host is a tree of its own; `screen` searches the whole document and so finds what
  // is drawn in either.
  render(<OverlayHost />);
  return { ...calls, update };
}
const field = (name: string) => screen.getByRole<HTMLInputElement>('textbox', { name });
const fill = (name: string, value: string) => fireEvent.change(field(name), { target: { value } });
const choose = (name: string) => fireEvent.click(screen.getByRole('radio', { name }));

it('hands over one invoice to a company, however often it is confirmed', async () => {
  const { onSubmit, onHide } = open();
  await press('确认');
  // With an empty `invoiceInfo` the name starts as "个人" and the phone comes from the delivery
  // address. The company fields are there, but blank.
  expect(onSubmit).toHaveBeenLastCalledWith({
    invoiceType: 0,
    invoiceTitle: 0,
    invoiceContent: 0,
    invoicePersonalName: '个人',
    invoiceCompanyName: '',
    invoiceTaxpayerCode: '',
    taxPhone: '139****0101',
    taxEmail: '',
  });
  // A second confirmation with other data must not hand over a second invoice: both counts stay at
  // 1.
  choose('公司');
  await press('确认');
  expect([onSubmit.mock.calls.length, onHide.mock.calls.length]).toEqual([1, 1]);
});

it('stays with what was entered while something is wrong, and changes nothing when it is left', async () => {
  // ['2'] leaves companies as the one title, so the company fields are there without choosing.
  const { onSubmit, onHide } = open({ invoiceConfig: ['2'] });
  fill('公司名称', '青禾家居');
  // The name is filled in and the taxpayer code is not, which is enough for the message that
  // covers both.
  await press('确认');
  expect(screen.getByRole('alert').textContent).toBe('请填写公司名称和纳税人识别号');
  expect(field('公司名称').value).toBe('青禾家居');
  act(pressBack);
  expect([onSubmit.mock.calls.length, onHide.mock.calls.length]).toEqual([0, 1]);
});

it('follows a new delivery address with its phone alone', () => {
  const { update } = open();
  // Typed by hand, so the new address below must not put its own name or the old one back.
  fill('姓名', '陆尘');
  update({ checkAddress: { ...checkAddress, mobile: '139****0102' } });
  expect([field('手机号').value, field('姓名').value]).toEqual(['139****0102', '陆尘']);
});

it('needs a qualification for a special invoice', () => {
  open({ hasAddedTax: true });
  choose('专用发票');
  // `hasAddedTax` puts the choice on offer, but without `addedTaxInvoiceInfo` it is refused and
  // the ordinary invoice stays chosen.
  expect(screen.getByRole('alert').textContent).toBe('请顾客先开通增值税专用发票资质');
  expect(screen.getByRole('radio', { name: '普通发票' }).getAttribute('aria-checked')).toBe('true');
});

it('mails a special invoice to the delivery address until something else is entered', async () => {
  // An empty qualification is enough. The content starts as 1 and is handed over as 0, since a
  // special invoice doesn't keep it.
  const { onSubmit } = open({ hasAddedTax: true, addedTaxInvoiceInfo: {}, invoiceInfo: { invoiceContent: 1 } });
  choose('专用发票');
  const same = screen.getByRole('checkbox', { name: '与收货地址一致' });
  const isSame = () => same.getAttribute('aria-checked');
  expect(isSame()).toBe('true');
  // Typing over the mailing data unties them from the delivery address, which clears the checkbox.
  fill('收件人', '陆尘');
  fill('手机号', '13900000102');
  expect(isSame()).toBe('false');
  // Ticking it again throws away what was typed and brings back the contact and phone of the
  // delivery address.
  fireEvent.click(same);
  expect([field('收件人').value, field('手机号').value, isSame()]).toEqual(['苏晚', '139****0101', 'true']);
  fill('邮箱', 'su@selvo.example');
  await press('确认');
  expect(onSubmit).toHaveBeenCalledWith({
    invoiceType: 1,
    invoiceContent: 0,
    addedTaxContacts: '苏晚',
    taxPhone: '139****0101',
    notCheckAddress: false,
    addedTaxAddress: checkAddress,
    addedTaxAddressDetail: '江晖路 1 号',
    taxEmail: 'su@selvo.example',
  });
});

it('mails a special invoice to a region of its own', async () => {
  // Areas by the id of their parent. The presses walk down from 4744 to 1 and 11. 111 has no
  // entry, so the answer is empty, the choice ends there and `townName` stays blank.
  const areas: Record<string, object[]> = {
    4744: [{ areaId: 1, name: '浙江省' }],
    1: [{ areaId: 11, name: '杭州市' }],
    11: [{ areaId: 111, name: '滨江区' }],
  };
  const answer = ({ body }: { body: { areaId: string } }) => ({ data: areas[body.areaId] ?? [] });
  freshApp({ answers: { 'app.cart.area.getChildAreaList': answer } });
  const invoiceInfo = { invoiceType: 1, taxEmail: 'su@selvo.example' };
  const { onSubmit } = open({
    hasAddedTax: true,
    addedTaxInvoiceInfo: {},
    invoiceInfo,
    checkAddress: { ...checkAddress, provinceName: '' },
  });
  await press(screen.getByRole('button', { name: /所在地区/ }));
  for (const area of ['浙江省', '杭州市', '滨江区']) await press(area);
  await press('确认');
  const [invoice] = onSubmit.mock.calls[0] ?? [];
  // Choosing a region sets `notCheckAddress`, yet the contact still comes from the delivery
  // address.
  expect([invoice.notCheckAddress, invoice.addedTaxContacts]).toEqual([true, '苏晚']);
  expect(invoice.addedTaxAddress).toMatchObject({
    cityName: '杭州市',
    countyId: '111',
    countyName: '滨江区',
    townName: '',
  });
});
