/*
 * Lets a staff member confirm their identity with an ID number, or shows the date on which that
 * was done. The time of the check decides the whole page: without it there are a field and a
 * button, with it the date alone. After a successful check the page is refreshed, which loads the
 * details again.
 */
import { button, card, field, h, row, toast } from '../kit/elements';
import { call, callOnce } from '../kit/gateway';
import { refresh, show } from '../kit/page';
import { dayOf, wording } from '../kit/texts';

interface RealName {
  name: string;
  phone: string;
  /** Nothing before the check. */
  verifiedAt?: string;
}

const text = wording({
  title: ['实名认证', '實名認證', 'Identity check'],
  name: ['姓名', '姓名', 'Name'],
  phone: ['手机号', '手提電話號碼', 'Phone'],
  number: ['身份证号', '身分證號碼', 'ID number'],
  hint: ['请输入身份证号', '請輸入身分證號碼', 'Enter your ID number'],
  why: [
    '通过虚拟号码联系顾客前，需完成实名认证',
    '透過虛擬號碼聯絡顧客前，需完成實名認證',
    'Needed before you call customers through a virtual number',
  ],
  verify: ['认证', '認證', 'Verify'],
  verified: ['{0}已认证', '{0}已認證', 'Verified on {0}'],
  done: ['认证成功', '認證完成', 'Verified'],
});

const load = () => call<RealName>('app.realName.detail');

show(
  {
    '': async () => {
      const { name, phone, verifiedAt } = await load();
      const number = field({ label: text('number'), hint: text('hint'), limit: 18 });
      async function verify(): Promise<void> {
        // The button shows the text of a thrown error, so an empty field ends here with the hint
        // and nothing is sent.
        if (!number.read()) throw new Error(text('hint'));
        // If the call fails, the details are loaded again: a time of the check there counts as
        // success, otherwise the first error is shown.
        await callOnce('app.realName.verify', { idNumber: number.read() }, async () => (await load()).verifiedAt);
        toast(text('done'));
        await refresh();
      }
      return {
        title: text('title'),
        body: [
          card('', row(text('name'), name), row(text('phone'), phone), !verifiedAt && number.element),
          verifiedAt ? h('p.done', text('verified', dayOf(verifiedAt))) : h('p.quiet', text('why')),
        ],
        foot: !verifiedAt && button(text('verify'), verify, 'main'),
      };
    },
  },
  text('title'),
);
