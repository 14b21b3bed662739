/*
 * Runs answer texts through `formatContent` and `readMarkdown`, the same two steps that a finished
 * answer takes, and compares what would be drawn. `seen` flattens the nested parts into one list,
 * so that a case can state its expectation without the tree of paragraphs and lists. The last
 * group checks `formatGrowing` by itself, on texts that break off halfway.
 */
import { expect, it } from 'vitest';
import { formatContent, formatGrowing } from './commands';
import { type Part, readMarkdown } from './markdown';

/**
 * `JSON.stringify` would already round a number as long as 1234567890123456789, so the case with
 * the long order number writes its tag out by hand.
 */
const command = (type: string, more?: object) => `<cmd>${JSON.stringify({ type, ...more })}</cmd>`;
const commission = '[x](runCmd:{"type":"ROUTER_JUMP","router":"Commission"})';
const product = { skuId: 7, addrPrefix: 'https://a/', mainPic: 'b.png', skuPrice: '9.90' };

/** What is seen of an answer, in its order. */
const seen = (parts: readonly Part[]): unknown[] =>
  parts.flatMap(({ pieces, parts: inner }) => [
    ...pieces.flatMap<unknown>((piece) => {
      // A jump stands for its whole word, and looks such as `isBold` are dropped: the bold "b" is
      // expected as plain 'b'.
      if ('words' in piece) return piece.words.map(({ text, jump, href }) => jump ?? (href ? { text, href } : text));
      // Pictures keep their `at`, which is why the picture case expects `at: 0`.
      return 'shown' in piece ? [piece.shown] : [piece];
    }),
    ...seen(inner),
  ]);

it.each<[string, string, unknown[]]>([
  [
    'commands of both forms in their places',
    `a ${command('ROUTER_JUMP', { router: 'OrderList' })} b ${commission}`,
    ['a ', { operation: 'OPEN_ORDER_LIST', keyword: '' }, ' b ', { operation: 'OPEN_COMMISSION', keyword: '' }],
  ],
  [
    'what a jump looks for',
    command('ROUTER_JUMP', { router: 'ProductList', routerParams: { skuSearchParam: 'TV' } }),
    [{ operation: 'SEARCH_PRODUCT', keyword: 'TV' }],
  ],
  [
    'products on lines of their own, also within words',
    `a **b ${command('PRODUCT', { params: [product, null] })} c**`,
    ['a ', 'b', { productList: [{ skuId: 7, imgUrl: 'https://a/b.png', price: '9.90' }] }, 'c'],
  ],
  [
    'of strange orders what can be drawn',
    command('ORDER', { params: [{ orderId: '1', orderState: '1', userName: {}, customerOrderSubs: 'x' }, {}] }),
    [{ orderList: [{ orderId: '1', orderState: 1, customerOrderSubs: [] }] }],
  ],
  [
    'an order whose number is too long for one',
    '<cmd>{"type":"ORDER","params":[{"orderId":1234567890123456789}]}</cmd>',
    [{ orderList: [{ orderId: '1234567890123456789', customerOrderSubs: [] }] }],
  ],
  ['a command within code as text', '`<cmd>{}</cmd>`', ['{}']],
  ['HTML as text', '<img src=x onerror=y> <b>c</b>', ['<img src=x onerror=y> <b>c</b>']],
  [
    'other addresses than those of the web as words',
    '[a](javascript:b) [c](file:///d) [e](https://f.example)',
    ['a', ' ', 'c', ' ', { text: 'e', href: 'https://f.example' }],
  ],
  [
    "the company's own pictures, and others as links",
    `![a](${location.origin}/gateway/pages/a.png) ![b](https://f.example/b.png)`,
    [
      { at: 0, picture: `${location.origin}/gateway/pages/a.png` },
      { text: 'b', href: 'https://f.example/b.png' },
    ],
  ],
  ['nothing of a video from elsewhere', command('VIDEO', { params: { url: 'file:///a' } }), []],
])('shows %s', (_, text, expected) => expect(seen(readMarkdown(formatContent(text)))).toEqual(expected));

// "constructor" is a name that plain objects inherit, so a careless lookup in a table would find
// something. The result must be empty as a whole: a paragraph left without pieces has to go too.
it.each([
  'null',
  '[]',
  '{',
  '{}',
  '{"type":"PRODUCT"}',
  '{"type":"ORDER","params":[null,{}]}',
  '{"type":"ROUTER_JUMP","router":"constructor"}',
])('draws nothing for the command %s', (payload) =>
  expect(readMarkdown(formatContent(`<cmd>${payload}</cmd>`))).toEqual([]),
);

// An end that may still become a command or a link gives way to "...". After "[b]" a bracket could
// follow, so it is held back; in "[b] (c" the space rules a link out, so it is shown.
it.each([
  ['a <cmd>{"type":', 'a ...'],
  [`a ${commission.slice(0, -4)}`, 'a ...'],
  [`a ${commission} b`, `a ${commission} b`],
  ['a <cm', 'a ...'],
  ['a [b]', 'a ...'],
  ['a [b] (c', 'a [b] (c'],
])('shows of a growing "%s" only what is whole', (text, expected) => expect(formatGrowing(text)).toBe(expected));
