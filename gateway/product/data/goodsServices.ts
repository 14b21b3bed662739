import type {
  LandingService,
  ProductDetail,
  ProductDeviceInfo,
  WarrantyCategory,
  WarrantyItem,
} from '#/features/product/detail/productRecords';
import { type Goods, isSet, kindOf, variantsOf } from './goods';

/** A service that is sold with goods. Its sku begins with the place of the goods' price class. */
interface ServiceKind {
  code: string;
  name: string;
  icon: string;
  isInstallation?: boolean;
  fits: (goods: Goods) => boolean;
  /** Name and price, a fixed one or a share of the goods' price. */
  offers: ReadonlyArray<readonly [name: string, price: number, badge?: string]>;
}

const isFor =
  (...numbers: string[]) =>
  ({ kindId }: Goods) =>
    numbers.some((number) => kindId.startsWith(number));

const serviceKinds: readonly ServiceKind[] = [
  {
    code: 'YB',
    name: '延长保修',
    icon: 'service-warranty',
    fits: (goods) => !isSet(goods) && goods.price >= 500,
    offers: [
      ['延保一年', 0.04],
      ['延保三年', 0.09, '多数人选'],
      ['延保五年', 0.14],
    ],
  },
  {
    code: 'SP',
    name: '意外保护',
    icon: 'service-screen',
    fits: isFor('1103', '15', '1601'),
    offers: [
      ['碎屏保一年', 0.05],
      ['全面保护两年', 0.11],
    ],
  },
  {
    code: 'AZ',
    name: '空调安装',
    icon: 'service-install',
    isInstallation: true,
    fits: isFor('1104'),
    offers: [
      ['标准安装', 0],
      ['高空安装', 150],
    ],
  },
  {
    code: 'QX',
    name: '清洗保养',
    icon: 'service-clean',
    fits: isFor('1101', '1102', '1104', '1204'),
    offers: [
      ['深度清洗一次', 129],
      ['深度清洗三次', 299, '更省'],
    ],
  },
];

const FIRST_SERVICE = 300_000_000;

const priceOf = (price: number, goods: Goods) =>
  price > 0 && price < 1 ? Math.max(19, Math.round((goods.price * price) / 10) * 10 - 1) : price;

/** The number tells the goods, the kind of service and the offer. All colours at one price have the same services. */
function serviceSku(goods: Goods, kind: number, offer: number): string {
  const { at } = variantsOf(goods).find(({ price }) => price === goods.price) ?? goods;
  return String(FIRST_SERVICE + at * 100 + kind * 10 + offer);
}

export const servicesOf = (goods: Goods): WarrantyCategory[] =>
  serviceKinds.flatMap(({ code, name, icon, isInstallation, fits, offers }, kind) =>
    fits(goods)
      ? [
          {
            c: code,
            cacInstallFlag: isInstallation ?? false,
            iU: `/selvo/goods/${icon}.svg`,
            dNm: name,
            fds: offers.map(
              ([bsRn, price, badge], offer): WarrantyItem => ({
                bs: serviceSku(goods, kind, offer),
                bsRn,
                p: priceOf(price, goods),
                u: '',
                sX: offer + 1,
                aW: badge ?? null,
              }),
            ),
          },
        ]
      : [],
  );

/** Services that go with no goods are work in the home. */
export function pictureOfService(skuId: string): string {
  const kind = serviceKinds[Math.trunc((Number(skuId) % 100) / 10)];
  const goesWithGoods = Math.trunc(Number(skuId) / FIRST_SERVICE) === 1;
  return `${(goesWithGoods && kind?.icon) || 'service-install'}.svg`;
}

/** The services of several goods, by the sku that they go with. */
export const deviceInfoOf = (list: readonly Goods[]): ProductDeviceInfo =>
  Object.fromEntries(list.map((goods) => [goods.skuId, [{ bindResponse: { brs: servicesOf(goods) } }]]));

const landing = [
  ['送装一体', 0, '送货和安装一次完成，师傅上门前会先打电话。'],
  ['先送后装', 0, '先送货，您方便时再预约安装。'],
  ['旧机拆除并安装', 80, '拆下旧机后安装新机，旧机可由师傅带走。'],
] as const;

/** Ways to have goods brought and installed, for what can't be used without it. In a kitchen none is the usual one. */
export const landingServicesOf = (goods: Goods): LandingService[] =>
  kindOf(goods).isInstalled
    ? landing.map(([name, charge, introduction], at) => ({
        id: `LD${goods.kindId}${at + 1}`,
        name,
        charge,
        introduction,
        isDefault: at === 0 && !goods.kindId.startsWith('12'),
        sequence: at + 1,
      }))
    : [];

export const surveyOf = (goods: Goods): ProductDetail['surveyInfo'] =>
  kindOf(goods).isInstalled
    ? {
        installationStandard: '安装前请确认预留孔位、电源和承重墙，需要时可预约免费上门测量。',
        exceedChargeStandard: '标准安装免费；加长管线每米 80 元，高空作业每次 150 元。',
        imageList: [goods.picture].filter(Boolean),
      }
    : null;

/** What the shop promises for goods. */
export const promisesOf = (
  goods: Goods,
): Pick<
  ProductDetail,
  'productIconList' | 'applianceOneStopServiceList' | 'labelInfoResult' | 'recycleSpecificationVo'
> => ({
  productIconList: [
    { iconCode: 'p1', showName: '七天无理由退货', iconTip: '签收后七天内，商品完好可以退货。' },
    ...(goods.price < 5000
      ? [{ iconCode: 'p2', showName: '退换货运费险', iconTip: '退货或换货时，运费由保险承担。' }]
      : []),
    { iconCode: 'p3', showName: '价格保护', iconTip: '三十天内降价，退还差价。' },
  ],
  applianceOneStopServiceList: goods.kindId.startsWith('11')
    ? [
        { iconCode: 's1', name: '免费送货', desc: '送货到家，不限楼层。' },
        { iconCode: 's2', name: '免费安装', desc: '由品牌师傅按标准安装。' },
        { iconCode: 's3', name: '旧机回收', desc: '送新机时带走旧机。' },
      ]
    : null,
  labelInfoResult: {
    resultCode: 1,
    data: {
      tsfw: {
        codes: ['p3', 's3'],
        icons: [
          { code: 'p3', name: '价格保护', helpUrl: '/gateway/pages/helpPrice' },
          { code: 's3', name: '旧机回收', helpUrl: '/gateway/pages/helpRecycle' },
        ],
      },
    },
  },
  recycleSpecificationVo: goods.kindId.startsWith('11')
    ? {
        tradeInServiceName: '旧机回收',
        tradeInServiceDesc: '送货时免费搬走一台旧机',
        tradeinAgreement:
          '<h3>旧机回收服务条款</h3><p>每购买一台新机，可回收一台同类旧机。旧机应已断电并清空。</p><p>旧机搬离后不再退还。</p>',
      }
    : null,
});
