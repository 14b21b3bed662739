/*
 * Builds the view of where commission is paid to and what has been paid out. Identity and bank
 * card come from the application, the payouts from the gateway. Corrections are made in the
 * application's own form, and the page is refreshed after it so that the new state shows. A payout
 * returned by the bank is the one kind of payout row that can be tapped.
 */
import {
  identityStatusEnum,
  type PayOut,
  type PromotionInfo,
  payOutStateEnum,
} from '#/features/results/payOut/payOutRecords';
import { ask } from '../kit/bridge';
import { type Content, card, empty, h, row } from '../kit/elements';
import { call } from '../kit/gateway';
import { money } from '../kit/money';
import { refresh } from '../kit/page';
import { locale, wording } from '../kit/texts';

const text = wording({
  identity: ['实名认证', '實名認證', 'Identity check'],
  account: ['收款银行卡', '收款銀行卡', 'Bank card'],
  missing: ['待填写', '待填寫', 'Not filled in'],
  verified: ['已认证', '已認證', 'Verified'],
  refused: ['认证失败', '認證失敗', 'Not accepted'],
  inReview: ['审核中', '審核中', 'Under review'],
  unknown: ['未认证', '未認證', 'Not verified'],
  months: ['发放记录', '發放記錄', 'Payouts'],
  none: ['暂无发放记录', '暫無發放記錄', 'No payouts yet'],
  toPay: ['待发放', '待發放', 'To be paid'],
  paid: ['已发放', '已發放', 'Paid'],
  returned: ['银行退回，请更正账户', '銀行退回，請更正帳戶', 'Returned by the bank. Correct the account.'],
});

const { AUTHENTICATED, FAILED, UNDER_REVIEW } = identityStatusEnum;
/**
 * Maps state numbers to text keys. States left out here fall back to the wording that the caller
 * of `wordOf` names.
 */
const identityStates = { [AUTHENTICATED]: 'verified', [FAILED]: 'refused', [UNDER_REVIEW]: 'inReview' } as const;
const payOutStates = { [payOutStateEnum.TO_PAY]: 'toPay', [payOutStateEnum.PAID]: 'paid' } as const;

type States<K extends string> = Readonly<Partial<Record<number, K>>>;
/**
 * An undefined state is looked up as -1 to keep the index a number. The type of `otherwise` ties
 * it to the keys of `text`, so a misspelt key doesn't compile.
 */
const wordOf = <K extends Parameters<typeof text>[0]>(states: States<K>, state: number | undefined, otherwise: K) =>
  text(states[state ?? -1] ?? otherwise);

/** Opens the application's own form, and shows what came of it. */
async function openForm(props: object = {}): Promise<void> {
  // Waiting for the answer matters: refreshing earlier would draw the page with the old details.
  await ask('jumpToPage', { params: { routeName: 'IdentityAuthentication', props } });
  await refresh();
}

/**
 * The time makes the date local. A bare 2026-03-01 would be read as UTC and show February in time
 * zones behind it.
 */
const monthOf = (month: string) =>
  new Date(`${month}-01T00:00`).toLocaleDateString(locale, { year: 'numeric', month: 'long' });

function line({ requestId, month, amount, state }: PayOut) {
  // Payouts that the bank didn't return end here, and a state without its own word reads as still
  // to be paid.
  if (state !== payOutStateEnum.REFUSED_BY_BANK) {
    return row([h('div', monthOf(month)), h('small', wordOf(payOutStates, state, 'toPay'))], money(amount));
  }
  const name = [h('div', monthOf(month)), h('small.attention', text('returned'))];
  // The request id tells the form which payout is being corrected; the identity and account rows
  // open the same form without it.
  return row(name, money(amount), () => openForm({ pagetype: 'handout', requestId }));
}

/** Where a staff member's commission goes, and what was paid out. */
export async function payOuts(): Promise<Content> {
  // The two requests don't depend on each other, so they run together; if either fails, the whole
  // view fails.
  const [identity, all] = await Promise.all([
    ask<PromotionInfo>('getPromotionInfo'),
    call<readonly PayOut[]>('app.commission.payOut.list'),
  ]);
  const { status, bankAccount, bankCardNo } = identity;
  // Shows just the last four digits: a card ending in 6789 appears as the bank account text
  // followed by (6789). Without a card number the row says that it isn't filled in, even if
  // `bankAccount` is set.
  const account = bankCardNo ? `${bankAccount ?? ''}(${bankCardNo.slice(-4)})` : text('missing');
  return [
    card(
      '',
      row(text('identity'), wordOf(identityStates, status, 'unknown'), () => openForm()),
      row(text('account'), account, () => openForm()),
    ),
    all.length ? card(text('months'), all.map(line)) : empty(text('none')),
  ];
}
