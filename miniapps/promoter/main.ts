/*
 * Offers two pages: one confirms a promoter by the four hidden digits of the phone number, the
 * other sends a request for a missed check-in and lists those already sent. Both load from the
 * gateway, check the input before they write, and throw a text when it won't do. The first reports
 * its outcome to the host through the bridge, the second shows itself again with the list
 * reloaded.
 */
import { tell } from '../kit/bridge';
import { button, card, empty, field, h, row, toast } from '../kit/elements';
import { call, callOnce } from '../kit/gateway';
import { refresh, show } from '../kit/page';
import { dayOf, wording } from '../kit/texts';

const text = wording({
  title: ['厂促校验', '廠方推廣員核實', 'Promoter check'],
  name: ['姓名', '姓名', 'Name'],
  brand: ['所属品牌', '所屬品牌', 'Brand'],
  phone: ['手机号', '手提電話號碼', 'Phone'],
  digits: ['手机号中间四位', '手提電話號碼中間四位', 'The four hidden digits'],
  hint: ['请输入隐藏的四位数字', '請輸入隱藏的四位數字', 'Enter the hidden digits'],
  missing: ['请输入四位数字', '請輸入四位數字', 'Enter four digits'],
  verify: ['确认身份', '確認身分', 'Confirm'],
  leave: ['退出登录', '登出', 'Sign out'],
  anomaly: ['异常申请', '異常申請', 'Missed check-in'],
  date: ['日期', '日期', 'Date'],
  reason: ['原因', '原因', 'Reason'],
  reasonHint: ['请输入未能签到的原因', '請輸入未能簽到的原因', 'Enter why it was missed'],
  reasonMissing: ['请输入原因', '請輸入原因', 'Enter a reason'],
  apply: ['提交申请', '提交申請', 'Submit'],
  submitted: ['提交成功', '已提交', 'Submitted'],
  none: ['暂无申请', '暫無申請', 'No requests yet'],
});

const DAY = 24 * 60 * 60 * 1000;
/**
 * Local date with the year first. Months count from 0, hence the 1 added: 5 March 2025 gives
 * "2025-03-05".
 */
const inNumbers = (date: Date) =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate()].map((part) => String(part).padStart(2, '0')).join('-');
/**
 * Pairs of value and label for the choice of a date, from today (0) back to six days ago.
 */
const lastDays = () =>
  [0, 1, 2, 3, 4, 5, 6].map((ago) => {
    const date = new Date(Date.now() - ago * DAY);
    return [inNumbers(date), dayOf(date.getTime())] as const;
  });

show(
  {
    '': async () => {
      const staff = await call<Record<'name' | 'brand' | 'phone', string>>('app.promoter.verify.detail');
      const digits = field({ label: text('digits'), hint: text('hint'), limit: 4, inputMode: 'numeric' });
      const verify = async () => {
        // Exactly four digits pass; "123" and "12a4" are refused without a call.
        if (!/^\d{4}$/.test(digits.read())) throw new Error(text('missing'));
        await call('app.promoter.verify.submit', { digits: digits.read() });
        // Reached only if the submission didn't throw.
        tell('promoterVerifySuccess');
      };
      return {
        title: text('title'),
        body: card(
          '',
          (['name', 'brand', 'phone'] as const).map((name) => row(text(name), staff[name])),
          digits.element,
        ),
        foot: [button(text('leave'), () => tell('promoterVerifyLogout')), button(text('verify'), verify, 'main')],
      };
    },
    anomalyApply: async () => {
      const load = () => call<readonly { date: string; reason: string }[]>('app.promoter.anomaly.list');
      const sent = await load();
      const date = field({ label: text('date'), choices: lastDays() });
      const reason = field({ label: text('reason'), hint: text('reasonHint'), isLong: true });
      const apply = async () => {
        if (!reason.read()) throw new Error(text('reasonMissing'));
        const request = { date: date.read(), reason: reason.read() };
        const isIn = (list: typeof sent) => list.some((one) => one.date === request.date);
        // The check tells whether this request arrived. A date that was in `sent` already proves
        // nothing, so it counts as not arrived; one that is only in the fresh list must have been
        // added since the page was loaded.
        await callOnce('app.promoter.anomaly.apply', request, async () => !isIn(sent) && isIn(await load()));
        toast(text('submitted'));
        await refresh();
      };
      return {
        title: text('anomaly'),
        body: [
          card('', date.element, reason.element),
          sent.length
            ? card(
                '',
                sent.map((one) => row([h('div', dayOf(one.date)), h('small', one.reason)], '')),
              )
            : empty(text('none')),
        ],
        foot: button(text('apply'), apply, 'main'),
      };
    },
  },
  text('title'),
);
