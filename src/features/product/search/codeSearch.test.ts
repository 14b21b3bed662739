/*
 * Plays codes into scanProducts and checks where they lead, with a faked gateway and router. A
 * test calls start to build an app with its findings and business type, then read to open the
 * scanner, hand over one code and wait for an effect. The router fake links the two: it catches
 * the scanner's callback and writes down other navigation. Moves, look-ups and toasts are shared
 * records that are emptied before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { KivLoading } from '#/components/dialog/KivLoading';
import { KivToast } from '#/components/dialog/KivToast';
import type { ScanResult } from '#/features/scan/scanPage';
import { Actions, type Router, setActions } from '#/shell/Actions';
import { defineFeature, screen } from '#/shell/feature';
import { Global } from '#/shell/Global';
import { leaveScanner, scanProducts } from './codeSearch';
import type { ProductItem, SearchRequest } from './searchRecords';

const page = screen(async () => ({ default: () => null }));
/**
 * The open function in codeSearch asks isRoute first and turns to notBuilt for an unknown name, so
 * a page that a test expects to be opened through it has to be registered here.
 */
const pages = [
  'ScanPageV2',
  'ProductDetail',
  'prototypeProductDetail',
  'prototypeProductList',
  'QrCodeProductListPage',
];
defineFeature({ name: 'test', routes: Object.fromEntries(pages.map((name) => [name, page])) });

const toasts: string[] = [];

/**
 * The callback that scanProducts hands to the scanner page. Calling it stands for one code being
 * read.
 */
let scan: (result: ScanResult) => void;
let moves: string[];
let lookUps: string[];

/** What a look-up asks for, in short: "1 word 100" or "2 code 69". */
const shortOf = ({ sourceType, skuSearchParam, scanParam, businessType }: SearchRequest) =>
  `${sourceType} ${scanParam ? `code ${scanParam}` : `word ${skuSearchParam}`}${businessType ? ' public' : ''}`;

/**
 * Sku ids by the short text of the request that finds them: { '1 code 69': ['7', '8'] } lets bar
 * code 69 find two products in source 1. A request without an entry finds none.
 */
interface Found {
  [request: string]: readonly string[];
}
const productsOf = (skuIds: readonly string[] = []): ProductItem[] => skuIds.map((skuId) => ({ skuId }));

/**
 * The caller's answers are spread last, so one for the search replaces the standard answer, and
 * lookUps then stays empty.
 */
function start(businessType: string, found: Found = {}, answers: object = {}) {
  const app = freshApp({
    answers: {
      'app.production.product.searchForPage': (request: SearchRequest) => {
        lookUps.push(shortOf(request));
        return { data: { list: productsOf(found[shortOf(request)]), pages: 1 } };
      },
      ...answers,
    },
  });
  app.dispatch({ type: 'Common/setBusinessType', businessType });
  return app;
}

/**
 * The end of a look-up is seen by its effect, the first move or toast. Tests that expect neither
 * call scan themselves, as the wait here would run out.
 */
async function read(result: ScanResult): Promise<void> {
  scanProducts();
  await vi.waitFor(() => expect(scan).toBeDefined());
  scan(result);
  await vi.waitFor(() => expect(moves.length + toasts.length).toBeGreaterThan(0));
}

beforeEach(() => {
  [moves, lookUps] = [[], []];
  toasts.length = 0;
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void toasts.push(text));
  // A call with a scanCallback opens the scanner and doesn't count as a move. Others become texts
  // such as "replace ProductDetail 100"; trim removes the blank that is left when there is no sku
  // id.
  const note =
    (move: string): Router['push'] =>
    ({ routeName, props = {} }) => {
      if ('scanCallback' in props) scan = props.scanCallback as typeof scan;
      else moves.push(`${move} ${routeName} ${'skuId' in props ? props.skuId : ''}`.trim());
    };
  setActions({
    getCurrentRoutes: () => [],
    push: note('push'),
    replace: note('replace'),
    popToWithProps: (name, props) => moves.push(`popTo ${name} ${JSON.stringify(props)}`),
  } as Partial<Router> as Router);
});

// Bar code 69 in a normal sale, traced: as a word it finds nothing, as a code in source 1 it finds
// product 7 alone, so source 2 isn't asked. Two products end the search as well, but lead to the
// list page. An unknown code uses up the requests: four in a normal sale, two in a public one.
test.each<[string, string, string, Found, string, string[]]>([
  ['a sku code', 'normal', '100', { '1 word 100': ['100'] }, 'ProductDetail 100', ['1 word 100']],
  ['a bar code', 'normal', '69', { '1 code 69': ['7'] }, 'ProductDetail 7', ['1 word 69', '1 code 69']],
  [
    'goods sold only online',
    'normal-sellOnCredit',
    '69',
    { '2 word 69': ['8'] },
    'ProductDetail 8',
    ['1 word 69', '1 code 69', '2 word 69'],
  ],
  [
    'several products',
    'normal',
    '69',
    { '1 code 69': ['7', '8'] },
    'QrCodeProductListPage',
    ['1 word 69', '1 code 69'],
  ],
  ['an unknown code', 'normal', '0', {}, 'QrCodeProductListPage', ['1 word 0', '1 code 0', '2 word 0', '2 code 0']],
  ['an unknown code', 'publicSales', '0', {}, 'QrCodeProductListPage', ['7 word 0 public', '7 code 0 public']],
  ['a sample', 'prototype', '5', { '3 word 5': ['9'] }, 'prototypeProductDetail 9', ['3 word 5']],
  [
    'JSON of another kind',
    'prototype',
    '{"scanType":"5"}',
    {},
    'QrCodeProductListPage',
    ['3 word {"scanType":"5"}', '3 code {"scanType":"5"}'],
  ],
])('%s in a sale of type "%s": %s', async (_, businessType, data, found, opened, asked) => {
  start(businessType, found);
  await read({ data, codeType: 'ean13' });
  expect(moves).toEqual([`replace ${opened}`]);
  // Compared in order, so a request too many or one out of turn fails the test as well.
  expect(lookUps).toEqual(asked);
});

// The gateway turns a tag into an address, whose skuId parameter names the product. The name has
// to match as a whole: xskuId=1 gives no id. Without an id, a refusal shows the gateway's own
// message if there is one, else the general text.
test.each<[string, string, object, string, string]>([
  ['in the middle', 'normal', { data: 'https://x.example/p?a=1&skuId=100012&x=1' }, 'replace ProductDetail 100012', ''],
  ['as the only value', 'normal-sellOnCredit', { data: 'x?skuId=3' }, 'replace ProductDetail 3', ''],
  ['of a sample', 'prototype', { data: 'x?skuId=100012' }, 'replace QrCodeProductListPage', ''],
  ['missing', 'normal', { data: 'https://x.example/p?xskuId=1' }, '', '识别失败，请重新扫描'],
  ['empty', 'normal', { data: 'x?skuId=&y=1' }, '', '识别失败，请重新扫描'],
  ['without an answer', 'normal', {}, '', '识别失败，请重新扫描'],
  ['refused', 'normal', { success: false, message: '价签已失效' }, '', '价签已失效'],
])('a price tag whose sku code is %s, in a sale of type "%s"', async (_, businessType, answer, move, toast) => {
  start(businessType, {}, { 'app.production.product.getRealUrl': answer });
  await read({ data: 'tag', codeType: 'priceTag' });
  expect([moves.join(), toasts.join()]).toEqual([move, toast]);
  // In a sample sale, the id from the tag goes through the look-up like any other code, first as a
  // word. The other rows open the product or refuse without a search, so there is no first
  // request.
  expect(lookUps[0]).toBe(businessType === 'prototype' ? '3 word 100012' : undefined);
});

// The check for price tags comes before the one for typed sample codes. The other way round, "sa1"
// would be refused as a sample.
test("the typed address of a price tag opens its product, also when the tag's number begins like a sample's", async () => {
  start('normal', {}, { 'app.production.product.getRealUrl': { data: 'x?skuId=3' } });
  await read({ data: 'sa1', codeType: 'priceTag', isManualInput: true });
  expect([moves, toasts]).toEqual([['replace ProductDetail 3'], []]);
});

// A scanned sample is known by its code type, a typed one by its first two letters, capital or
// small. Neither may reach the gateway.
test.each<[string, ScanResult]>([
  ['scanned', { data: '1', codeType: 'SA' }],
  ['typed', { data: 'Sa12', isManualInput: true }],
])('a sample code that is %s says why it leads nowhere', async (_, result) => {
  start('normal');
  await read(result);
  expect(toasts[0]).toContain('样机码');
  expect([...lookUps, ...moves]).toEqual([]);
});

// A product waits under the word of two blanks, so a search for them would open it. The empty
// lookUps shows that no request goes out.
test('a typed code of blanks finds nothing rather than anything', async () => {
  start('normal', { '1 word   ': ['1'] });
  await read({ data: '  ', isManualInput: true });
  expect([toasts, lookUps, moves]).toEqual([['识别失败，请重新扫描'], [], []]);
});

test('a failed look-up says so, and the next code is read', async () => {
  let isBroken = true;
  start(
    'normal',
    {},
    {
      'app.production.product.searchForPage': () =>
        isBroken ? { success: false, message: '网络繁忙' } : { data: { list: productsOf(['1']) } },
    },
  );
  await read({ data: '1' });
  expect([toasts, moves]).toEqual([['网络繁忙'], []]);
  isBroken = false;
  // The same scanner reads on, without another scanProducts. If the failure had left isLooking
  // set, this code would be ignored.
  scan({ data: '1' });
  await vi.waitFor(() => expect(moves).toEqual(['replace ProductDetail 1']));
});

test('ignores codes during a look-up, and its answer once the scanner is left', async () => {
  const answers: Array<() => void> = [];
  // Holds each request until the test calls its entry in answers, so that things can happen
  // between question and answer.
  const held = () => new Promise<object>((done) => answers.push(() => done({ data: { list: productsOf(['1']) } })));
  start('normal', {}, { 'app.production.product.searchForPage': held });
  scanProducts();
  scan({ data: '1' });
  scan({ data: '2' });
  await vi.waitFor(() => expect(answers.length).toBe(1));
  leaveScanner();
  answers[0]?.();
  // Nothing can be waited for when nothing should happen, so a late move or toast gets a short
  // time to show up.
  await new Promise((done) => setTimeout(done, 20));
  expect([answers.length, moves, toasts]).toEqual([1, [], []]);
});

test('what is found once a notice has led to a page above the scanner stays away from it, and the next code is read', async () => {
  const answers: Array<() => void> = [];
  const held = () => new Promise<object>((done) => answers.push(() => done({ data: { list: productsOf(['1']) } })));
  start('normal', {}, { 'app.production.product.searchForPage': held });
  // The router fake reads this list at each call, so a push puts a page above the scanner during
  // the look-up, and a pop uncovers the scanner again.
  const open = ['ScanPageV2'];
  vi.spyOn(Actions.action as Router, 'getCurrentRoutes').mockImplementation(() =>
    open.map((routeName) => ({ routeName, params: {} })),
  );
  scanProducts();
  scan({ data: '1' });
  await vi.waitFor(() => expect(answers.length).toBe(1));
  open.push('MessageCenter');
  answers[0]?.();
  // The scanner is still open, so the loading has to end although the answer is dropped. Only then
  // is isLooking free for the next code.
  await vi.waitFor(() => expect(KivLoading.isLoading()).toBe(false));
  expect(moves).toEqual([]);
  open.pop();
  scan({ data: '1' });
  await vi.waitFor(() => expect(answers.length).toBe(2));
  answers[1]?.();
  await vi.waitFor(() => expect(moves).toEqual(['replace ProductDetail 1']));
});

// Clearance sends a source of null, hence "null word 5". What is found goes into the productList
// state of the list below, and the way leads back there instead of to a product page.
test('clearance goods show in their list, which lies below', async () => {
  const app = start('clearance', { 'null word 5': ['5'] });
  await read({ data: '5' });
  expect(moves).toEqual(['popTo prototypeProductList {"code":"5"}']);
  expect(app.getState().productList.productListInfo).toMatchObject([{ skuId: '5' }]);
});

test('on a terminal the product opens above the search', async () => {
  start('normal', { '1 word 100': ['100'] });
  Global.isPosDevice = true;
  let receive: (event: object) => void = () => {};
  const { KivNativeUtil } = await import('#/host/KivNativeUtil');
  vi.spyOn(KivNativeUtil, 'openScanPage').mockResolvedValue(undefined as never);
  vi.spyOn(KivNativeUtil, 'closeScanPage').mockReturnValue(undefined as never);
  vi.spyOn(KivNativeUtil, 'onReceiveScanMessage').mockImplementation((listener) => {
    receive = listener as typeof receive;
    return undefined as never;
  });
  scanProducts();
  await vi.waitFor(() => {
    // Sent again at each try, as the listener may not be in place at the first. Codes during a
    // look-up are ignored, and the check follows at once, before a look-up begun by this try could
    // add a second move.
    receive({ type: 'scan', result: { data: '100' } });
    expect(moves).toEqual(['push ProductDetail 100']);
  });
});
