/*
 * Greets the visitor by name and lists common questions that unfold to their answers, with a link
 * to call below them. The texts are fixed and built once, when the module loads; only the greeting
 * depends on who reads it.
 */
import { say, sayName, type WebPage } from './page';

/**
 * Each entry is a question and its answer, in that order. They are markup from say already and go
 * into the page unescaped.
 */
const answers = [
  [
    say('价签打印不出来', '價錢牌未能列印', "Price tags don't print"),
    say(
      '关闭打印机，等 10 秒后重新打开，再在设置里选一次打印机。',
      '關閉打印機，等 10 秒後再開啟，然後在設定重新選擇打印機。',
      'Switch the printer off, wait 10 seconds and switch it on again. Then choose it once more in the settings.',
    ),
  ],
  [
    say('顾客收不到验证码', '顧客收不到驗證碼', 'The customer gets no code'),
    say(
      '请顾客查看拦截短信，一分钟后再发一次。',
      '請顧客查看已攔截的短訊，一分鐘後再發送一次。',
      'Ask the customer to look among blocked messages, and send it again after a minute.',
    ),
  ],
  [
    say('订单改不了地址', '訂單未能更改地址', "An order's address can't be changed"),
    say(
      '出库后地址不能修改，请联系配送员。',
      '出庫後不能更改地址，請聯絡送貨員。',
      'Once the goods have left the warehouse it stays as it is. Call the driver.',
    ),
  ],
];

/** Answers staff what they ask most, and gives them a number to call. */
export const customerServicePages = {
  // Without a visitor this gives undefined, which is answered with 404.
  customerService: ({ visitor }) =>
    visitor &&
    `<p class="note">${say('您好', '你好', 'Hello')}${say('，', '，', ', ')}${sayName(visitor)}</p>
    <h1>${say('需要什么帮助', '需要甚麼協助', 'How can we help?')}</h1>
    ${answers.map(([question, answer]) => `<details><summary>${question}</summary><p>${answer}</p></details>`).join('')}
    <a class="main" href="tel:4000000000">${say('拨打客服电话', '致電客戶服務', 'Call customer service')}</a>`,
} satisfies Record<string, WebPage>;
