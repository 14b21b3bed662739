/*
 * Tests the receipt model and its page against played gateway answers. serve builds an app with
 * default answers, which a test may override, and records the requests; open also renders the page
 * on top of a played route stack. Answers made with later() stay out until the test releases them,
 * which lets the tests fix the order of typing, saving, loading and changing customers. Results
 * are read from the state, the fields, the requests, the toasts and the calls of `refresh`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, describe, expect, it, test, vi } from 'vitest';
import { type Fresh, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { pause, press } from '#/../tests/press';
import { KivToast } from '#/components/dialog/KivToast';
import { SaleOfPage } from '#/shell/SaleOfPage';
import { getStore } from '#/shell/store';
import EditSalesReceiptView from './EditSalesReceiptView';
import type { SalesReceipt } from './receiptRecords';

const QUERY = 'app.sales.receipt.query';
const UPDATE = 'app.sales.receipt.update';
const DECRYPT = 'app.tde.decrypt';

/**
 * Emptied in place before each test, because the spy pushes into this same array.
 */
const toasts: string[] = [];
beforeEach(() => {
  toasts.length = 0;
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void toasts.push(text));
});

/**
 * Masked here and readable in `plain`, so an expected value shows which of the two was used. The
 * area code lacks its zero and comes out as "0852".
 */
const kept: SalesReceipt = {
  code: 'R1',
  areaCode: '852',
  name: '何**',
  phone: '61****01',
  email: 'k***@mail.hk',
  nameEncrypt: 'n',
  phoneEncrypt: 'p',
  emailEncrypt: 'e',
};
const plain = { customerName: '何嘉欣', customerPhone: '61230101', email: 'karen@mail.hk' };

/** An answer that comes when the test says so. */
function later() {
  // The promise runs its function at once, so `arrive` is already the real resolver when later()
  // returns it.
  let arrive: (answer: object) => void = () => {};
  const answer = new Promise<object>((done) => {
    arrive = done;
  });
  return { answer: () => answer, arrive };
}

/**
 * The answers given come last and replace the defaults. A `currentCpin` of null stands for having
 * no customer.
 */
function serve(answers: Fresh['answers'] = {}, currentCpin: string | null = 'karen') {
  const app = freshApp({ answers: { [QUERY]: { data: kept }, [DECRYPT]: { data: plain }, [UPDATE]: {}, ...answers } });
  app.dispatch({ type: 'Common/updateState', payload: { currentCpin } });
  const asked = (id: string) => app.calls.filter((call) => call.functionId === id).map(({ params }) => params);
  // Goes through initPage, so the state is reset before each load, and the promise settles when
  // the fetch has ended.
  const load = (customerPin: string) =>
    app.dispatch({ type: 'EditSalesReceipt/initPage', payload: { autoFetchParams: { customerPin } } });
  return { ...app, asked, load, state: () => app.getState().EditSalesReceipt };
}

describe('the kept receipt', () => {
  // "+852" loses its plus and equals "0852" once leading zeros are ignored. "001" matches neither
  // known code and stays as it is, while a blank or missing code falls back to "0086".
  test.each([
    ['+86', '0086'],
    [' 0086 ', '0086'],
    ['+852', '0852'],
    ['00852', '0852'],
    ['+1', '1'],
    ['001', '001'],
    [' ', '0086'],
    [undefined, '0086'],
  ])('with the area code %j has %s', async (areaCode, expected) => {
    const { load, state } = serve({ [QUERY]: { data: { areaCode } } });
    await load('karen');
    expect([state().receiptForm.phoneAreaCode, state().maskedReceipt.phoneAreaCode]).toEqual([expected, expected]);
  });

  it('begins empty for a customer who has none', async () => {
    const { load, state } = serve({ [QUERY]: { data: null } });
    await load('karen');
    expect(state()).toMatchObject({
      hasFetched: true,
      loading: false,
      receiptForm: { code: '', customerName: '', phoneAreaCode: '0086' },
    });
  });

  // The gateway answers with the same kept receipt throughout, so what differs between the steps
  // comes from `savedFor` alone.
  it("is no stranger's: that of walk-in customers begins empty until one was saved for this one", async () => {
    const { dispatch, load, state } = serve({ [UPDATE]: ({ name }: SalesReceipt) => ({ success: name !== '张三' }) });
    const values = async () => {
      await load('walkin');
      const { receiptForm, maskedReceipt } = state();
      return [receiptForm.code, receiptForm.customerName, maskedReceipt.customerName];
    };
    const save = (name: string) =>
      dispatch({ type: 'EditSalesReceipt/submitReceiptInfo', payload: { name, pin: 'walkin' } });
    const next = () => dispatch({ type: 'Common/setServedCustomer', pin: 'walkin', isPublicPin: true });
    next();
    // This save is refused, so it must not mark the receipt as this customer's: only the code
    // comes through.
    await save('张三');
    expect(await values()).toEqual(['R1', '', '']);
    await save('李四');
    expect(await values()).toEqual(['R1', '何嘉欣', '何**']);
    const sale = getStore().leaveSale();
    dispatch({ type: 'Common/setServedCustomer', pin: 'karen', isPublicPin: false });
    // A save for a customer with their own account, made in between, must not disturb the mark.
    // The resumed sale therefore still sees its values.
    await save('何嘉欣');
    getStore().resumeSale(sale);
    expect(await values()).toEqual(['R1', '何嘉欣', '何**']);
    // Serving the next walk-in customer makes the mark outdated, though the account is the same.
    next();
    expect(await values()).toEqual(['R1', '', '']);
  });

  it('keeps its masked values when the plain ones cannot be had', async () => {
    const { load, state } = serve({ [DECRYPT]: { success: false } });
    await load('karen');
    expect(state()).toMatchObject({
      hasFetched: true,
      loading: false,
      lastError: null,
      receiptForm: { code: 'R1', customerName: '', phoneNumber: '', email: '' },
      maskedReceipt: { customerName: '何**' },
    });
    expect(toasts).toEqual([]);
  });

  it('is that of the customer asked for last, whatever comes when', async () => {
    const first = later();
    const { load, state } = serve({
      [QUERY]: ({ customerPin }: { customerPin: string }) =>
        customerPin === 'first' ? first.answer() : { data: { code: 'second' } },
    });
    // Not awaited yet, as it can't settle before its answer is released below.
    const early = load('first');
    await load('second');
    // The outdated load fails last. Neither its message nor its end may reach the state, and no
    // toast may appear.
    first.arrive({ success: false, message: '没有这位顾客' });
    await early;
    expect(state()).toMatchObject({ receiptForm: { code: 'second' }, lastError: null, loading: false });
    expect(toasts).toEqual([]);
  });
});

describe('the page', () => {
  // Shared by the tests of this block, so it is reset before each page is opened.
  const refresh = vi.fn();
  const field = (name: string) => screen.getByRole<HTMLInputElement>('textbox', { name });
  const values = () => ['姓名', '手机号', '邮箱'].map((name) => field(name).value);
  function type(name: string, text: string): void {
    fireEvent.focus(field(name));
    fireEvent.change(field(name), { target: { value: text } });
  }

  async function open(answers?: Fresh['answers'], pin?: string | null) {
    refresh.mockReset();
    const app = serve(answers, pin);
    // Two routes are on the stack: a length of 2 later means the page is still open, and
    // ['OrderSettlement'] alone means it has closed.
    const routes = playRouter('OrderSettlement', 'SalesReceipt');
    render(<EditSalesReceiptView refresh={refresh} />);
    await pause();
    return { ...app, routes };
  }

  // The form holds the plain values even while the fields show masked ones. That is why `refresh`
  // gets the full name and e-mail although only the phone number was revealed.
  it('shows masked values, reveals them, and closes without a request when nothing has changed', async () => {
    const { asked, routes } = await open();
    expect(values()).toEqual(['何**', '61****01', 'k***@mail.hk']);
    await press(screen.getByLabelText('显示手机号'));
    expect(values()).toEqual(['何**', '61230101', 'k***@mail.hk']);
    await press('保存');
    const receipt = {
      invoicePersonalName: '何嘉欣',
      taxPhone: '61230101',
      taxEmail: 'karen@mail.hk',
      areaCode: '0852',
    };
    expect([routes, asked(UPDATE), refresh.mock.calls]).toEqual([['OrderSettlement'], [], [[receipt]]]);
  });

  it('saves what is typed anew once, hands it over and closes', async () => {
    const saved = later();
    const { asked, routes } = await open({ [UPDATE]: saved.answer });
    // replaceEmoji takes out the picture but leaves the space before it, which is why the field
    // reads '林子傑 '. The request carries the name trimmed.
    type('姓名', '林子傑 🎁');
    expect(values()[0]).toBe('林子傑 ');
    expect(screen.queryByLabelText(/姓名$/, { selector: '[role=button]' })).toBeNull();
    type('邮箱', ' kit @mail.hk');
    await press('保存');
    // Pressed again while the first save is still out; just one request may result.
    await press('保存');
    const receipt = {
      code: 'R1',
      name: '林子傑',
      pin: 'karen',
      areaCode: '0852',
      phone: '61230101',
      email: 'kit@mail.hk',
    };
    expect(asked(UPDATE)).toEqual([receipt]);
    await act(async () => saved.arrive({}));
    await pause();
    expect(refresh.mock.calls).toEqual([
      [{ invoicePersonalName: '林子傑', taxPhone: '61230101', taxEmail: 'kit@mail.hk', areaCode: '0852' }],
    ]);
    expect([routes, toasts]).toEqual([['OrderSettlement'], ['已保存']]);
  });

  it('hands over what is saved while another sale is under way, whose own receipt comes all the same', async () => {
    refresh.mockReset();
    const saved = later();
    const next = later();
    const { dispatch, leaveSale, load, state } = serve({
      [UPDATE]: saved.answer,
      // Answers by customer, so that the load of the other sale can be held back on its own.
      [QUERY]: ({ customerPin }: { customerPin: string }) => (customerPin === 'kit' ? next.answer() : { data: kept }),
    });
    dispatch({ type: 'Common/setServedCustomer', pin: 'karen', isPublicPin: false });
    playRouter('OrderSettlement', 'SalesReceipt');
    const { unmount } = render(
      <SaleOfPage>
        <EditSalesReceiptView refresh={refresh} />
      </SaleOfPage>,
    );
    await pause();
    type('姓名', '林子傑');
    await press('保存');
    // The sale changes while the save is out. The saved receipt must still be handed over, and the
    // new sale must then get its own, "R2".
    act(() => void leaveSale());
    const loaded = load('kit');
    await act(async () => saved.arrive({}));
    await vi.waitFor(() => expect(refresh.mock.lastCall?.[0]).toMatchObject({ invoicePersonalName: '林子傑' }));
    unmount();
    next.arrive({ data: { ...kept, code: 'R2' } });
    await loaded;
    expect(state()).toMatchObject({ loading: false, receiptForm: { code: 'R2' } });
  });

  // Each row spoils one field and leaves the others as loaded, so the reason shown is that
  // field's. The number 12345678 is judged by the rules for "0852", the kept receipt's code.
  test.each([
    ['姓名', '', '请输入姓名'],
    ['姓名', '<b>', '姓名仅支持中文、字母和数字'],
    ['手机号', '', '请输入手机号'],
    ['手机号', '12345678', '手机号格式不正确，请重新输入'],
    ['邮箱', '@mail.hk', '邮箱格式不正确，请重新输入'],
    ['邮箱', 'karen@mail', '邮箱格式不正确，请重新输入'],
  ])('%s "%s" is refused', async (name, text, reason) => {
    const { asked, routes } = await open();
    type(name, text);
    await press('保存');
    expect([toasts, asked(UPDATE), routes.length]).toEqual([[reason], [], 2]);
  });

  it('keeps what was typed when saving fails', async () => {
    const { routes, state } = await open({ [UPDATE]: { success: false, message: '存储空间已满' } });
    type('姓名', '林子傑');
    await press('保存');
    await pause();
    expect([toasts, values()[0], routes.length, refresh.mock.calls]).toEqual([['存储空间已满'], '林子傑', 2, []]);
    // The snapshot still has the loaded name, so the typed one goes on counting as a change and
    // can be submitted again.
    expect(state()).toMatchObject({ saving: false, initialSnapshot: { customerName: '何嘉欣' } });
  });

  it('keeps what is typed before the receipt comes, and saves it under its code', async () => {
    const slow = later();
    const { asked } = await open({ [QUERY]: slow.answer });
    type('姓名', '林子傑');
    fireEvent.focus(field('邮箱'));
    // Saving waits for the load: no update goes out until the receipt, and with it the code "R1",
    // has come.
    await press('保存');
    expect(asked(UPDATE)).toEqual([]);
    await act(async () => slow.arrive({ data: kept }));
    await pause();
    expect(asked(UPDATE)).toMatchObject([{ code: 'R1', name: '林子傑', phone: '61230101', email: 'karen@mail.hk' }]);
  });

  // The phone number stays empty because somebody is in that field; the other two still get their
  // masked values.
  it('fills no field in which somebody is about to type when it comes', async () => {
    const slow = later();
    await open({ [QUERY]: slow.answer });
    fireEvent.focus(field('手机号'));
    await act(async () => slow.arrive({ data: kept }));
    await pause();
    expect(values()).toEqual(['何**', '', 'k***@mail.hk']);
  });

  // The first query fails and the save asks a second time. If that fails too, the code is empty
  // and the request has no e-mail, so a kept one is not deleted. The area code is then the "0852"
  // that deriveAreaCode falls back to.
  test.each([
    ['asks again for a receipt that could not be loaded', { data: kept }, { code: 'R1', email: 'karen@mail.hk' }],
    ['leaves an e-mail alone that never came', { success: false }, { code: '' }],
  ])('%s, and saves what was typed', async (_, second, saved) => {
    const replies = [{ success: false, message: '网络异常' }, second];
    const { asked } = await open({ [QUERY]: () => replies.shift() ?? {} });
    type('姓名', '林子傑');
    type('手机号', '61230102');
    fireEvent.focus(field('邮箱'));
    await press('保存');
    await pause();
    const receipt = { name: '林子傑', pin: 'karen', areaCode: '0852', phone: '61230102' };
    expect(asked(UPDATE)).toEqual([{ ...receipt, ...saved }]);
  });

  // With decryption refused the form's e-mail is empty although one is kept. Sending it would
  // delete the kept one, so the request must not contain it; toEqual treats an undefined property
  // as absent.
  it('leaves an e-mail alone that nobody could read', async () => {
    const { asked } = await open({ [DECRYPT]: { success: false } });
    fireEvent.focus(field('邮箱'));
    type('姓名', '林子傑');
    type('手机号', '6123-0102');
    await press('保存');
    const receipt = { code: 'R1', name: '林子傑', pin: 'karen', areaCode: '0852', phone: '61230102' };
    expect(asked(UPDATE)).toEqual([receipt]);
  });

  it('shows the next customer masked, and hands over nothing of the one before', async () => {
    const saved = later();
    const { dispatch, routes } = await open({
      [UPDATE]: saved.answer,
      [QUERY]: ({ customerPin }: { customerPin: string }) =>
        customerPin === 'kit' ? { data: { ...kept, name: '林**' } } : { data: kept },
    });
    type('姓名', '何嘉');
    await press('保存');
    // The customer changes while the save for the one before is still out. Its answer may neither
    // close the page nor call `refresh`.
    act(() => dispatch({ type: 'Common/setCurrentCpin', currentCpin: 'kit' }));
    await pause();
    await act(async () => saved.arrive({}));
    await pause();
    expect([values()[0], routes.length, refresh.mock.calls]).toEqual(['林**', 2, []]);
  });

  // Without a customer initPage only resets the state, so there is no query either, and saving
  // ends with a toast.
  it('takes values for a receipt that could not be loaded, but none without a customer', async () => {
    const { asked } = await open({}, null);
    type('姓名', '林子傑');
    type('手机号', '612301029');
    await press('保存');
    expect([toasts, asked(QUERY), asked(UPDATE)]).toEqual([['未找到顾客，请重新授权'], [], []]);
  });
});
