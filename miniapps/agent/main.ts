/*
 * Shows a short list of questions that staff ask, and answers the chosen one with a button to the
 * page where the task is done. The answers are fixed texts in this code. The key of a topic links
 * the two views: it travels as `routeName`, selects the answer and then names the page that the
 * application opens.
 */
import { tell } from '../kit/bridge';
import { button, card, h, row } from '../kit/elements';
import { open, show } from '../kit/page';
import { wording } from '../kit/texts';

/**
 * Each text is given in simplified Chinese, traditional Chinese and English, in that order, and
 * the topics follow the same order.
 */
const text = wording({
  title: ['AI 助手', 'AI 助手', 'AI assistant'],
  hello: ['想了解什么', '想了解甚麼', 'What do you want to know?'],
  open: ['前往', '前往', 'Open'],
});

/** What staff ask, by the page of the application where it is done. */
const topics = {
  OrderList: wording({
    question: ['怎样查找订单', '怎樣尋找訂單', 'How do I find an order?'],
    answer: [
      '打开订单列表，按顾客手机号或订单编号搜索。',
      '開啟訂單列表，以顧客手提電話號碼或訂單編號搜尋。',
      "Open the orders and search by the customer's phone number or the order number.",
    ],
  }),
  DepositDepositList: wording({
    question: ['订金怎样退款', '訂金怎樣退款', 'How do I refund a deposit?'],
    answer: [
      '由顾客提出退款。店长同意后，款项退回原付款方式，进度在订金列表的“退款记录”里查看。',
      '由顧客提出退款。店長批准後，款項會退回原付款方式，進度可在訂金列表的「退款紀錄」查看。',
      'The customer asks for it. Once the store manager approves, the money goes back the way it came. Follow it under "Refunds" in the list of deposits.',
    ],
  }),
  Internationalization: wording({
    question: ['怎样更换语言', '怎樣轉換語言', 'How do I change the language?'],
    answer: [
      '打开“地区与语言”，选择“语言”。',
      '開啟「地區與語言」，選擇「語言」。',
      'Open "Region and language" and choose "Language".',
    ],
  }),
};

show(
  {
    '': () => ({
      title: text('title'),
      body: card(
        text('hello'),
        Object.entries(topics).map(([routeName, topic]) =>
          row(topic('question'), '', () => open('answer', { routeName })),
        ),
      ),
    }),
    answer({ routeName }) {
      // Room to read.
      tell('mirek', { params: { isExpanded: true } });
      // The cast checks nothing: a `routeName` that isn't a key of `topics` gives undefined, and
      // the next use of `topic` throws. A new topic therefore needs a key that is also a page name
      // known to the application.
      const topic = topics[routeName as keyof typeof topics];
      return {
        title: text('title'),
        body: card(topic('question'), h('p', topic('answer'))),
        foot: button(text('open'), () => tell('toBundleRouter', { params: { routeName } }), 'main'),
      };
    },
  },
  text('title'),
);
