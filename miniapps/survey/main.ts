/*
 * Lists the surveys, and on a second page books a day for one customer and product. That page has
 * two states, chosen by whether the gateway already gives a day: a confirmation, or a form with
 * the days on offer. Booking changes nothing locally; the page is shown again and finds the day.
 */
import { button, card, empty, field, h, row } from '../kit/elements';
import { call, callOnce } from '../kit/gateway';
import { refresh, show } from '../kit/page';
import { dayOf, wording } from '../kit/texts';

const text = wording({
  title: ['安装勘测', '安裝勘測', 'Installation surveys'],
  none: ['暂无预约', '暫無預約', 'No surveys booked'],
  goods: ['商品', '貨品', 'Product'],
  customer: ['顾客', '顧客', 'Customer'],
  day: ['上门日期', '上門日期', 'Day'],
  book: ['预约', '預約', 'Book'],
  booked: ['已预约', '已預約', 'Booked'],
});

interface Survey {
  goods: string;
  customer: string;
  /** Missing until it is booked. */
  day?: string;
}

/**
 * Without a day the last entry is undefined instead of a row.
 */
const rowsOf = ({ goods, customer, day }: Survey) => [
  row(text('goods'), goods),
  row(text('customer'), customer),
  day && row(text('day'), dayOf(day)),
];

show(
  {
    '': async () => {
      const surveys = await call<readonly Survey[]>('app.survey.list');
      return {
        title: text('title'),
        body: surveys.length ? surveys.map((one) => card('', rowsOf(one))) : empty(text('none')),
      };
    },
    AddSurvey: async ({ customerPin = '', skuId = '' }) => {
      const about = { customerPin, skuId };
      const load = () => call<Survey & { days: readonly string[] }>('app.survey.offer', about);
      // `days` is split off, and what remains is the survey that `rowsOf` shows.
      const { days, ...survey } = await load();
      if (survey.day) return { title: text('title'), body: card('', h('h2.done', text('booked')), rowsOf(survey)) };
      const day = field({ label: text('day'), choices: days.map((one) => [one, dayOf(one)] as const) });
      const book = async () => {
        // The form exists only while no day is set, so a day in a fresh load means that a booking
        // arrived.
        await callOnce('app.survey.book', { ...about, day: day.read() }, async () => (await load()).day);
        await refresh();
      };
      return {
        title: text('title'),
        body: card('', rowsOf(survey), day.element),
        foot: button(text('book'), book, 'main'),
      };
    },
  },
  text('title'),
);
