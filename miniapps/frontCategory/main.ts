import { button, card, empty, h, row, toast } from '../kit/elements';
import { call } from '../kit/gateway';
import { goBack, open, show } from '../kit/page';
import { wording } from '../kit/texts';

interface Visit {
  code: string;
  customer: string;
  wish: string;
  home: string;
  time: string;
  prepare: readonly string[];
  reception?: { by: string; at: string };
}

const text = wording({
  title: ['前置品类', '預裝家電', 'Built-in appliances'],
  today: ['今天到店', '今日到店', 'Coming in today'],
  none: ['今天暂无预约', '今日暫無預約', 'No visits today'],
  home: ['房屋情况', '單位情況', 'Home'],
  prepare: ['请提前准备', '請預先準備', 'Prepare'],
  receive: ['已接待', '已接待', 'Received'],
  received: ['{0} {1}接待', '{0} {1}接待', 'Received by {0}, {1}'],
  gone: ['预约已取消', '預約已取消', 'This visit was canceled'],
});

const load = () => call<readonly Visit[]>('app.frontCategory.visits');

const line = ({ code, time, customer, wish, reception }: Visit) =>
  row([h('div', `${time} ${customer}`), h('small', wish)], reception && h('span.done', text('receive')), () =>
    open('visit', { code }),
  );

show(
  {
    '': async () => {
      const visits = await load();
      return {
        title: text('title'),
        body: visits.length ? h('section.card.wide', h('h2', text('today')), visits.map(line)) : empty(text('none')),
      };
    },
    visit: async ({ code }) => {
      const visit = (await load()).find((one) => one.code === code);
      if (!visit) return { title: text('title'), body: empty(text('gone')) };
      const { customer, wish, home, time, prepare, reception } = visit;
      const receive = async () => {
        await call('app.frontCategory.receive', { code });
        toast(text('receive'));
        goBack();
      };
      return {
        title: customer,
        body: [
          card(`${time} ${wish}`, h('p.quiet', text('home')), h('p', home)),
          card(
            text('prepare'),
            prepare.map((one) => h('p', one)),
          ),
          reception && h('p.quiet', text('received', reception.by, reception.at)),
        ],
        foot: !reception && button(text('receive'), receive, 'main'),
      };
    },
  },
  text('title'),
);
