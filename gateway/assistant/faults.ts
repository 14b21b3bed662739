/** What an answer does wrong when it is asked to; `docs/page-address.md` lists the words. */
interface Fault {
  /** Markdown that nobody should trust. */
  text: string;
  /** After the text, or its first half. */
  end?: 'breaks' | 'stalls';
}

/**
 * Takes any value, unlike its namesake beside the answers, so that null, a list or a record with
 * missing parts can be sent as a command.
 */
const command = (record: unknown) => `<cmd>${JSON.stringify(record)}</cmd>`;

/**
 * answerQuestion looks here for the slash and the word characters at the start of the keyword, so
 * a key has to be of that form. An entry without `end` is streamed to a regular finish.
 */
const faults: Readonly<Record<string, Fault>> = {
  '/nothing': { text: '' },
  '/stalls': { text: '', end: 'stalls' },
  '/endless': { text: '正在为你查询', end: 'stalls' },
  '/breaks': { text: '开单需要三步，首先', end: 'breaks' },
  '/html': {
    text: '<h1>登录已过期</h1>\n\n<img src="x" onerror="alert(1)"> 请重新<b>登录</b> <script>alert(1)</script>',
  },
  '/links': {
    text: [
      '[查看详情](javascript:alert(1)) 和 [文件](file:///etc/passwd)、[支付](weixin://pay)',
      '![图片](http://tracker.example/pixel.png)',
      command({ type: 'VIDEO', params: { url: 'file:///data/selvo.db' } }),
      command({ type: 'VIDEO', params: { url: 'javascript:alert(1)' } }),
      '[正常的网页](https://selvo.example/help)',
    ].join('\n\n'),
  },
  '/commands': {
    text: [
      '前文',
      command(null),
      command([]),
      '<cmd>{"type":"PRODUCT","params":</cmd>',
      command({ type: 'PRODUCT', params: [null, { skuId: null }] }),
      command({ type: 'PRODUCT', params: 'x' }),
      command({ type: 'ORDER', params: [{ orderId: '1', customerOrderSubs: null }] }),
      command({ type: 'VIDEO' }),
      command({ type: 'ROUTER_JUMP', router: 'constructor' }),
      '后文 <cmd>{"type":"ROUTER',
    ].join('\n\n'),
  },
};

/**
 * A Map finds only the entries above; on a plain object a lookup could also reach inherited
 * properties.
 */
export const assistantFaults = new Map(Object.entries(faults));
