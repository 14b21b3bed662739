/*
 * Feeds the checks small invented source trees, as maps from path to text, and compares the faults
 * they report with those expected. The functions that read the real folders are not called, so
 * none of the paths need exist. Order matters in these maps: faults come out in the order in which
 * files were put in, and a circle starts at the first of its files to be visited.
 */
import { describe, expect, it } from 'vitest';
import { deadExports } from './checkExports';
import { floorFaults } from './checkFloors';
import { importCircles } from './checkImports';
import { doubleMenus, forgottenFiles } from './checkLists';
import { faultsOfFeature } from './checkTexts';

/**
 * Free of faults in all three languages. The failing cases below replace one language at a time,
 * so the fault they expect comes from that change.
 */
const sound = { zh_CN: '共 {{count}} 件', zh_HK: '共 {{count}} 件', en_US: '{{count}} items' };

describe('texts', () => {
  it('accepts texts that agree, with an English singular', () => {
    // `goods_one` has no Chinese counterpart. It passes because English also has `goods`, so its
    // placeholders are compared with those of the Chinese `goods`.
    const texts = {
      zh_CN: { goods: sound.zh_CN },
      zh_HK: { goods: sound.zh_HK },
      en_US: { goods: sound.en_US, goods_one: '{{count}} item' },
    };
    expect(faultsOfFeature(texts)).toEqual([]);
  });

  // Each row holds a name, what it changes in `sound`, and a piece of the expected message;
  // `undefined` takes the text away. The full stop is a fault because only 15 characters stand
  // before it, and the rule covers up to 20.
  it.each([
    ['a missing language', { zh_HK: undefined }, 'missing in zh_HK'],
    ['a text only one language has', { zh_CN: undefined }, 'missing in zh_CN'],
    ['other values', { en_US: '{{0}} items' }, 'other values in en_US'],
    ['half-width punctuation', { zh_CN: '共 {{count}} 件,请稍候' }, 'full-width'],
    ['three dots', { zh_HK: '{{count}} 載入中...' }, '…'],
    ['a shout', { en_US: '{{count}} saved!' }, 'exclamation'],
    ['a full stop behind a short text', { zh_CN: '已保存 {{count}} 件。' }, 'full stop'],
    ['full-width signs in English', { en_US: '{{count}} items，saved' }, 'plain punctuation'],
  ])('reports %s', (_, change, fault) => {
    // A missing text must leave out its key altogether: the check asks `key in texts`, which a key
    // holding `undefined` would satisfy.
    const texts = Object.entries({ ...sound, ...change }).map(([language, text]) => [
      language,
      text ? { goods: text } : {},
    ]);
    // One change may cause several faults, as a text missing in zh_CN is reported for both zh_HK
    // and en_US. Hence the search in the joined list.
    expect(faultsOfFeature(Object.fromEntries(texts)).join()).toContain(fault);
  });
});

describe('imports', () => {
  it('finds files that need each other, types included, and leaves later loading alone', () => {
    // `one` reaches `four` by `import()` alone, which makes no need, so the way back from `four`
    // closes no circle. In `bench` it is the type import that closes it.
    const files = new Map([
      ['src/a/one.ts', "import {\n  two,\n} from '#/a/two';\nconst later = () => import('./four');"],
      ['src/a/two.tsx', "export * from './three';"],
      ['src/a/three.ts', "import './one';"],
      ['src/a/four.ts', "import { one } from './one';"],
      ['bench/bench.ts', "import { list } from './list.ts';"],
      ['bench/list.ts', "import type { Row } from './bench.ts';"],
    ]);
    expect(importCircles(files)).toEqual([
      'src/a/one.ts\n    -> src/a/two.tsx\n    -> src/a/three.ts\n    -> src/a/one.ts',
      'bench/bench.ts\n    -> bench/list.ts\n    -> bench/bench.ts',
    ]);
  });

  it('tells what one platform has from what it shares with the others', () => {
    // Both views are called `src/a/View` once their ends are gone. The type import skips platform
    // files, or `View.web.tsx` would need itself; the plain import in `size.ts` leads to both
    // views.
    const files = new Map([
      ['src/a/View.tsx', 'export type Props = object;'],
      ['src/a/View.web.tsx', "import type { Props } from './View';\nimport { size } from './size';"],
      ['src/a/size.ts', "import { View } from './View';"],
    ]);
    expect(importCircles(files)).toEqual(['src/a/View.web.tsx\n    -> src/a/size.ts\n    -> src/a/View.web.tsx']);
  });

  it.each([
    ["need the platform's module table, which they make up", '', 1],
    ['are written to the types of what uses the platform', 'type ', 0],
  ])('judges host modules that %s', (_, type, count) => {
    // The circle runs from the platform file through `nativeModules`, the eager pattern,
    // `KivScreen` and `KivScreenUtil` back to `react-native`. The first search ignores needs for
    // the platform file, so only the second finds it, once. With `type ` the step from `KivScreen`
    // no longer counts there.
    const files = new Map([
      ['web/react-native.ts', "export { NativeModules } from './host/nativeModules';"],
      ['web/host/nativeModules.ts', "const files = import.meta.glob<object>('./modules/*.ts', { eager: true });"],
      ['web/host/modules/KivScreen.ts', `import ${type}{ FULL } from '#/host/KivScreenUtil';`],
      ['src/host/KivScreenUtil.ts', "import { NativeModules } from 'react-native';"],
    ]);
    expect(importCircles(files)).toHaveLength(count);
  });
});

it('finds exports that no other file needs', () => {
  const files = new Map([
    ['src/a/fee.ts', 'export const fee = 2;\nexport const half = fee / 2;\nexport const double = 4;'],
    ['src/a/fee.test.ts', "import { double, fee } from './fee';"],
    ['src/a/model.ts', "import { half as part } from '#/a/fee';\nconst effects = later(() => import('./effects'));"],
    ['src/a/effects.ts', 'export const load = 1;\nconst two = 2;'],
    ['src/a/codes.ts', '/** Those of the gateway. @public */\nexport const codes = [1];'],
    ['gateway/a.ts', "import * as rules from '../src/a/rules';\nconst three = rules.three;"],
    [
      'src/a/rules.web.tsx',
      'export const three = 3;\nexport type Four = 4;\nexport const five = (four: Four) => four + 1;',
    ],
  ]);
  expect(deadExports(files)).toEqual([
    'src/a/fee.ts: double is used nowhere: use it, or delete it',
    'src/a/rules.web.tsx: Four is used in this file alone: drop the "export"',
    'src/a/rules.web.tsx: five is used nowhere: use it, or delete it',
  ]);
});

it('finds features and gateway functions that stand in no list', () => {
  // `cartLines.ts` stands in no list, but an import from `cart.ts` is enough. Files in
  // `gateway/core` need no entry.
  const files = new Map([
    ['src/app/laterFeatures.ts', "import { cartFeature } from '#/features/cart/feature';"],
    ['src/features/cart/feature.ts', ''],
    ['src/features/umbrellas/feature.ts', ''],
    ['gateway/core/functions.ts', "import { cartFunctions } from '../cart/cart';"],
    ['gateway/cart/cart.ts', "import { lines } from './cartLines';"],
    ['gateway/cart/cartLines.ts', ''],
    ['gateway/umbrellas/umbrellas.ts', ''],
  ]);
  expect(forgottenFiles(files)).toEqual([
    expect.stringMatching('src/features/umbrellas/feature.ts.*laterFeatures'),
    expect.stringMatching('gateway/umbrellas/umbrellas.ts.*core/functions'),
  ]);
});

it('finds menus with one code', () => {
  // The text breaks off on purpose: a code is read up to its closing quote, even when it stands on
  // the line after `page(`.
  const menus = "[\n  page('M1', 'cart'),\n  app('M2', 'year'),\n  page(\n    'M1',";
  expect(doubleMenus(menus)).toEqual([expect.stringContaining('"M1"')]);
});

describe('folders and rooms', () => {
  // `components` comes before `features`, and `net` before `app`, so those two imports lead up.
  // From `kit` to `shell` leads down, yet only `hostModule` is allowed there.
  it.each([
    ['an import that leads up', 'src/components/List.ts', "import { cart } from '#/features/cart/cart';", 'lies below'],
    ['also one that loads later', 'src/net/http.ts', "const late = () => import('../app/entry');", 'lies below'],
    ['what the kit may not know', 'src/kit/Text.ts', "import { Global } from '#/shell/Global';", 'script of its own'],
    ['one that leads down', 'src/features/cart/cart.ts', "import { t } from '#/i18n/i18n';", undefined],
    [
      'the way from the kit to the host',
      'src/kit/Toast.ts',
      "import { hostModule } from '#/shell/hostModule';",
      undefined,
    ],
  ])('judges %s', (_, file, text, fault) => {
    const faults = floorFaults(new Map([[file, text]]));
    if (fault) expect(faults).toEqual([expect.stringContaining(fault)]);
    else expect(faults).toEqual([]);
  });

  it('names the files through which features need each other, and lets them share types', () => {
    // Only three needs count: cart to pay, pay to home, and home to cart, the last through
    // `import()`. Were types counted, pay and cart would form a second circle.
    const files = new Map([
      ['src/features/cart/cart.ts', "import { pay } from '#/features/pay/pay';"],
      [
        'src/features/pay/pay.ts',
        "import type { Cart } from '#/features/cart/cart';\nimport { home } from '#/features/home/home';",
      ],
      ['src/features/home/home.ts', "const late = () => import('#/features/cart/CartView');"],
      ['src/features/home/types.ts', "import type { Pay } from '#/features/pay/pay';"],
    ]);
    const [circle, ...others] = floorFaults(files);
    expect(circle).toContain('cart -> pay -> home -> cart');
    expect(circle).toContain('src/features/home/home.ts -> src/features/cart/CartView');
    expect(others).toEqual([]);
  });
});
