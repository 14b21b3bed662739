/*
 * Checks the logic behind the recommended products without drawing anything: pairing of pages,
 * version comparison, price texts, exposure reports, taps and the limit on reaching the end. The
 * host is a set of mocks put in place of `VexaKitServices`, so what counts is which calls arrive
 * there, with which values and in which order. Tables hold the cases wherever one rule has several
 * edges.
 */
import { NativeModules } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { compareVersion, exposureBuffer } from './exposures';
import { openWare } from './openWare';
import { type Loaded, withAnswer } from './pages';
import { formatPrice } from './price';
import { rateLimited } from './rateLimited';
import { isHead, type Ware } from './records';

const browsers = NativeModules.VexaKitServices;
// Some tests replace the whole object, so the one kept above is put back after each.
afterEach(() => {
  NativeModules.VexaKitServices = browsers;
});

/**
 * Boils the pages down to two values: the rows as texts, and the id of the product that still
 * waits for a neighbour.
 */
const shown = ({ rows, held }: Loaded) => [
  rows.map((row) => (isHead(row) ? `head ${row.title}` : row.map(({ wareId }) => wareId).join(' '))),
  held?.wareId,
];

test('products stand two by two, page after page, each once', () => {
  // The columns are the ids of an answer, the rows after it, the held id and `hasNext`. With 5
  // held, "6 7 8" gives the pairs "5 6" and "7 8". A lone 9 is held and ends the paging, and
  // asking again doesn't double it. The head keeps the title of the first answer that brought
  // products.
  const pages: Array<[string, ...unknown[]]> = [
    ['', [], undefined, false],
    ['1 2 3 4 5', ['head 1 2 3 4 5', '1 2', '3 4'], 5, true],
    ['6 7 8', ['head 1 2 3 4 5', '1 2', '3 4', '5 6', '7 8'], undefined, true],
    ['9', ['head 1 2 3 4 5', '1 2', '3 4', '5 6', '7 8'], 9, false],
    ['9', ['head 1 2 3 4 5', '1 2', '3 4', '5 6', '7 8'], 9, false],
    ['', ['head 1 2 3 4 5', '1 2', '3 4', '5 6', '7 8'], undefined, false],
  ];
  let loaded: Loaded = { rows: [] };
  for (const [ids, ...expected] of pages) {
    const wares = ids.split(' ').filter(Boolean);
    // The null at the end of each answer must be dropped before any field of it is read.
    const next = withAnswer(loaded, {
      title: ids,
      wareInfoList: [...wares.map((id) => ({ wareId: Number(id) })), null],
    });
    expect([...shown(next), next.hasNext]).toEqual(expected);
    loaded = next;
  }
});

// The first number that differs decides, so "8" is enough, and 7.10.0 is later because 10 is
// compared as a number. "7.1" lacks the third number, and a comparison with NaN is never true.
test.each([
  ['7.1.4', true],
  ['8.0.0', true],
  ['8', true],
  ['7.10.0', true],
  ['7.1.3', false],
  ['7.1', false],
  ['7', false],
  ['', false],
])('version "%s" is 7.1.4 or later: %s', (version, isLater) => {
  expect(compareVersion(version, '7.1.4')).toBe(isLater);
});

// Rounding works on the price times 100: 12.345 gives 1234.5 and goes up, while 1.005 gives
// slightly less than 100.5 in floating point and goes down.
test.each([
  [12, '12.00'],
  ['12.5', '12.50'],
  [12.345, '12.35'],
  [1299.999, '1300.00'],
  [1.005, '1.00'],
  [0, '0.00'],
  ['', undefined],
  [null, undefined],
  ['面议', undefined],
])('a price of %s reads %s', (price, text) => {
  expect(formatPrice(price)).toBe(text);
});

test('each appearance is reported once, in the way that the host knows', async () => {
  const sendExposureData = vi.fn();
  const sendClickData = vi.fn();
  const getClientVersion = vi.fn(async () => '7.1.4');
  NativeModules.VexaKitServices = { sendExposureData, sendClickData, getClientVersion };
  // Room for two: of a, b and c the oldest, a, is pushed out, and "c_b" remains with the newest
  // first.
  const buffer = exposureBuffer(2);
  const reports = { rcmExposeDataNew: { page: 'p' }, rcmExposeData: { event_id: 'e' } };
  for (const entry of ['a', 'b', 'c']) buffer.add(entry);
  // With nothing to say for this host the entries stay. The second send reports them, and the
  // third finds none left.
  buffer.send({});
  buffer.send(reports);
  buffer.send(reports);
  await vi.waitFor(() => expect(sendExposureData).toHaveBeenCalled());
  buffer.add('d');
  // The first lookup of the version fails and leaves d where it is. The next one answers with an
  // older host, so d goes out by `sendClickData`.
  getClientVersion.mockRejectedValueOnce(new Error('busy')).mockResolvedValue('7.1.3');
  buffer.send(reports);
  buffer.send(reports);
  await vi.waitFor(() => expect(sendClickData).toHaveBeenCalled());
  expect(sendExposureData.mock.calls).toEqual([['p', '', '', '', 'c_b', '', '', '', '', '', '', '']]);
  expect(sendClickData.mock.calls).toEqual([['e', 'd', '_onPress', '', '', '', '', '']]);
});

// The links are compared as text, so the order in which `openWare` writes the keys matters here. A
// `popUnit` of one space still counts as a promotion.
test.each<[string, Ware, string | undefined]>([
  [
    'a product',
    { wareId: 7, clickUrl: 'c' },
    '{"category":"jump","des":"productDetail","skuId":"7","sourceType":"","sourceValue":"","clickUrl":"c"}',
  ],
  [
    'a product without an id',
    { wareId: null, clickUrl: null },
    '{"category":"jump","des":"productDetail","skuId":"a","sourceType":"","sourceValue":"","clickUrl":""}',
  ],
  [
    'a promotion',
    { popUnit: ' ', popUrl: 'u' },
    '{"sourceType":"sale-act","sourceValue":"jumpFromShare","category":"jump","des":"m","url":"u"}',
  ],
  ['a promotion without a page', { popUnit: '促销' }, undefined],
])('a tap on %s is reported and opens it', (_, ware, params) => {
  // One list for all the mocks, so that the order between report, opening and flush is checked as
  // well.
  const calls: unknown[][] = [];
  const note =
    (name: string) =>
    (...values: unknown[]) =>
      void calls.push([name, ...values]);
  NativeModules.VexaKitServices = { sendCommonData: note('report'), jumpToOpenapp: note('open') };
  const toast = vi.spyOn(NativeModules.VexaNativeToast, 'show').mockImplementation(note('toast'));
  openWare(ware, { rcmCommonData: { level: '2' }, addRcmExposeData() {}, sendRcmExposeData: note('flush') });
  toast.mockRestore();
  expect(calls).toEqual([
    ['report', '', 'null', '_onPress', '', '', '', '', '', '', '2'],
    params ? ['open', `vexaapp://virtual?params=${params}`] : ['toast', '目标页缺失！'],
    ['flush'],
  ]);
});

test('the end of a list is heard at once, then once in a while', () => {
  vi.useFakeTimers();
  const run = vi.fn();
  const reach = rateLimited(run, 1000);
  // The calls come at 0, 400, 800, 1200 and 4200 ms. The first runs at once, and the next two
  // share a timer that fires at 1000. The one at 1200 waits until 2000, and the last runs at once,
  // which makes four.
  const counts = [0, 400, 400, 400, 3000].map((passed) => {
    vi.advanceTimersByTime(passed);
    reach();
    return run.mock.calls.length;
  });
  expect(counts).toEqual([1, 1, 1, 2, 4]);
});
