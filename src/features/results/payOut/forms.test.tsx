/*
 * Plays the forms for identity card, bank account and branches against an app whose gateway
 * answers are set in each test. `openApp` loads the identity into the store first, so a view
 * begins with a record on file. The tests then press, type and pass new props as a returning page
 * would, and check the texts, the store, the calls sent or the routes left.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, it } from 'vitest';
import { bankAccount as account } from '#/../tests/bankAccount';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import BankCardInfoView from './account/BankCardInfoView';
import ChooseAccountsBankView from './account/ChooseAccountsBankView';
import IdentityAuthenticationView from './IdentityAuthenticationView';
import IdCardInfoView from './idCard/IdCardInfoView';

const QUERY = 'app.commission.identity.query';
const ID_CARD = '/gateway/upload/ocr/idCard';
const MODIFY = 'app.commission.payOut.changeAccount';

/** A button takes the next press only after a while. */
const rest = () => act(() => new Promise((resolve) => setTimeout(resolve, 2000)));
const region = (code: string, name: string) => ({ code, name });

/**
 * The answers for regions are the same in each test that uses this: two provinces, and two cities
 * whatever province is asked for.
 */
async function openApp(identity: object) {
  const app = freshApp({
    answers: {
      [QUERY]: { data: { data: [identity] } },
      [ID_CARD]: { data: { idNum: '33', authority: '公安局', imageId: 'i' } },
      [MODIFY]: {},
      'app.commission.region.provinces': { data: [region('31', '上海市'), region('33', '浙江省')] },
      'app.commission.region.cities': { data: [region('3301', '杭州市'), region('3306', '绍兴市')] },
    },
  });
  // Awaited before anything is rendered, so the forms find the status and the account already in
  // the store.
  await app.dispatch({ type: 'IdentityAuthentication/getPromotionInfo', payload: {} });
  // Filters at the time of the call, so it can be asked again inside `waitFor`.
  const sent = (functionId: string) => app.calls.filter((call) => call.functionId === functionId);
  return { ...app, sent };
}

it('reads each photo once, and only one that was asked for', async () => {
  playRouter('IdCardInfo');
  const { sent } = await openApp({ status: 3 });
  const { rerender } = render(<IdCardInfoView />);
  // Stands for a return to the page: the same mounted form gets new props.
  const returnWith = (props: object) => rerender(<IdCardInfoView {...props} />);
  const sides = () => sent(ID_CARD).map(({ params }) => params.cardSide);
  // No side was pressed before this photo, so it must not be read; the list of sides further down
  // starts with FRONT.
  returnWith({ fromPage: 'camera', photoId: '0' });
  await press(screen.getByRole('button', { name: '拍人像面' }));
  returnWith({ fromPage: 'camera', photoId: '1' });
  // The same photo again, as any later render would bring it, must not send a second call.
  returnWith({ fromPage: 'camera', photoId: '1' });
  await waitFor(() => expect(sides()).toEqual(['FRONT']));
  await press(screen.getByRole('button', { name: '拍国徽面' }));
  // A return from the agreement, while the back side is still awaited, must neither read a photo
  // nor use up the request.
  returnWith({ fromPage: 'document', photoId: '1' });
  expect(sides()).toEqual(['FRONT']);
  returnWith({ fromPage: 'camera', photoId: '2' });
  await waitFor(() => expect(sides()).toEqual(['FRONT', 'BACK']));
});

it('shows the address on file, and the entered one only while it can be filed', async () => {
  playRouter('IdCardInfo');
  const { dispatch } = await openApp({ status: 0, address: '滨江路 1 号' });
  // Entered and filed address differ, so the text found shows which of the two records is drawn.
  dispatch({ type: 'IdentityAuthentication/setCurrentManInfo', currentManInfo: { address: '西湖路 2 号' } });
  render(<IdCardInfoView />);
  screen.getByText('滨江路 1 号');
  await press('重新认证');
  // Searched by value, as the address has become an input field.
  screen.getByDisplayValue('西湖路 2 号');
});

it('leaves an account on file alone until it is to be changed; a branch belongs to its city', async () => {
  playRouter('BankCardInfo');
  const { getState } = await openApp({ status: 0, ...account });
  render(<BankCardInfoView />);
  // Closed, the form has neither inputs nor buttons for bank and region.
  expect(screen.queryByRole('textbox')).toBeNull();
  expect(screen.queryByRole('button', { name: /^开户/ })).toBeNull();
  await press('修改');
  const choose = async (city: string) => {
    await press(await screen.findByRole('button', { name: /^开户省市/ }));
    await press(await screen.findByRole('option', { name: city }));
    await press('确定');
  };
  // The city already on file, so its branch stays.
  await choose('杭州市');
  expect(getState().IdentityAuthentication.bankInfo.bankName).toBe('杭州支行');
  // Another city empties the branch and union number but keeps the bank.
  await choose('绍兴市');
  const { bankInfo, selectedCity } = getState().IdentityAuthentication;
  expect([bankInfo.bankAccount, bankInfo.bankName, bankInfo.bankUnionNo]).toEqual(['江海银行', '', '']);
  expect(selectedCity.name).toBe('绍兴市');
});

it('offers cities though the province on file is none of the list', async () => {
  playRouter('BankCardInfo');
  // 99 is in none of the answers, so the wheel has to begin with the first province, 31.
  await openApp({ status: 0, ...account, provinceCode: '99' });
  render(<BankCardInfoView pagetype="handout" requestId="7" />);
  await press(await screen.findByRole('button', { name: /^开户省市/ }));
  await screen.findByRole('option', { name: '杭州市' });
});

it('corrects the account of one pay-out, and closes both forms', async () => {
  // The router changes this array as pages close, which lets the last line see what is left.
  const routes = playRouter('CommonMiniApp', 'IdentityAuthentication', 'BankCardInfo');
  const { sent } = await openApp({ status: 0, ...account });
  render(<BankCardInfoView pagetype="handout" requestId="7" />);
  await press('保存');
  await waitFor(() => expect(sent(MODIFY)).toHaveLength(1));
  // The whole account goes along with the request's id, though nothing was edited.
  expect(sent(MODIFY)[0]?.params).toEqual({ requestId: '7', ...account });
  await waitFor(() => expect(routes).toEqual(['CommonMiniApp']));
});

it('opens the account with the second press, where the review has ended since the page opened', async () => {
  const routes = playRouter('IdentityAuthentication');
  const identity = { status: 2 };
  await openApp(identity);
  render(<IdentityAuthenticationView />);
  const open = async (name: RegExp) => press(await screen.findByRole('button', { name }));
  await screen.findByRole('button', { name: /审核中/ });
  // The answer holds this same object, so the next query reports the new status. The page still
  // shows the old one until the first press.
  identity.status = 0;
  await open(/^银行卡信息/);
  await screen.findByRole('button', { name: /已认证/ });
  // Without the pause the second press would be swallowed.
  await rest();
  await open(/^银行卡信息/);
  expect(routes).toEqual(['IdentityAuthentication', 'BankCardInfo']);
});

it('searches the branches for what was typed before they came', async () => {
  playRouter('BankCardInfo', 'ChooseAccountsBank');
  const branches = ['杭州市滨江区支行', '杭州市西湖区支行'].map((opBankName, at) => ({
    opBankName,
    unionNo: String(at),
  }));
  // The first load fails and the second brings both branches, so the search words are older than
  // the list.
  const answers = [{ success: false }, { data: branches }];
  freshApp({ answers: { 'app.commission.bank.branches': () => answers.shift() ?? {} } });
  render(<ChooseAccountsBankView selectBankType="branch" fromKey="BankCardInfo" />);
  const reload = await screen.findByText('重新加载');
  // Typed while the error is shown; reloading has to apply these words without more typing.
  fireEvent.change(screen.getByRole('searchbox'), { target: { value: '西湖' } });
  await press(reload);
  await screen.findByText('杭州市西湖区支行');
  expect(screen.queryByText('杭州市滨江区支行')).toBeNull();
});
