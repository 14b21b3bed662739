import type { MessageKey } from '#/i18n/i18n';
import { Global } from '#/shell/Global';
import { KivLog } from '#/shell/log';

/** What the sales strategy pushes a product as; the codes are the gateway's. */
export const StrategySubTypeEnum = {
  S_LEVEL: 1,
  MAIN_PUSH: 2,
  NEW_PRODUCT: 3,
  TRENDING: 4,
  BIG_PRODUCT: 5,
  TODAY_MAIN_PUSH: 6,
} as const;

export interface RecommendItem {
  skuId: string;
  skuName: string;
  /** Address of the picture. */
  mainImage: string;
  vexaPrice: number;
  /** A `StrategySubTypeEnum` value. */
  subType: number;
  estimatedCommission?: number;
  /** 1: the tenant firm's own product. */
  qlsp?: number;
  buttonType?: number;
  /** 1 among them: pushed today. */
  tagTypes?: readonly number[];
}

export type RecommendKey = 'sLevel' | 'mainPush' | 'newProduct' | 'trending' | 'bigProduct' | 'todayMainPush';
export type RecommendRecord = Readonly<Record<RecommendKey, readonly RecommendItem[]>>;

export const emptyRecommend: RecommendRecord = {
  sLevel: [],
  mainPush: [],
  newProduct: [],
  trending: [],
  bigProduct: [],
  todayMainPush: [],
};

interface SubType {
  key: RecommendKey;
  code: number;
  tag: MessageKey;
}

const { S_LEVEL, MAIN_PUSH, NEW_PRODUCT, TRENDING, BIG_PRODUCT, TODAY_MAIN_PUSH } = StrategySubTypeEnum;
const subTypes: readonly SubType[] = [
  { key: 'sLevel', code: S_LEVEL, tag: 'strategyTagSLevel' },
  { key: 'mainPush', code: MAIN_PUSH, tag: 'strategyTagMainPush' },
  { key: 'newProduct', code: NEW_PRODUCT, tag: 'strategyTagNewProduct' },
  { key: 'trending', code: TRENDING, tag: 'strategyTagTrending' },
  { key: 'bigProduct', code: BIG_PRODUCT, tag: 'strategyTagBigProduct' },
  { key: 'todayMainPush', code: TODAY_MAIN_PUSH, tag: 'strategyTagTodayMainPush' },
];

const warn = (text: string) => KivLog.w('strategyProducts', text);

const itemsOf = (list: unknown): RecommendItem[] => (Array.isArray(list) ? list.filter(Boolean) : []);

/** The same list for each key, as far as there is one. */
const recordOf = (listOf: (subType: SubType) => unknown): RecommendRecord => ({
  ...emptyRecommend,
  ...Object.fromEntries(subTypes.map((subType) => [subType.key, itemsOf(listOf(subType))])),
});

/** From an answer with a list for each sub-type. */
export function transformResponseData(data: unknown): RecommendRecord {
  if (typeof data === 'object' && data !== null) {
    const lists = data as Readonly<Partial<Record<string, unknown>>>;
    return recordOf(({ code }) => lists[code]);
  }
  warn('接口返回数据为空或格式错误');
  return emptyRecommend;
}

/** From an answer with one list of all. */
export function transformArrayResponseData(data: unknown): RecommendRecord {
  if (!Array.isArray(data)) {
    warn('接口返回数据为空或格式错误');
    return emptyRecommend;
  }
  const items = itemsOf(data);
  for (const { subType } of items) {
    if (!subTypes.some(({ code }) => code === subType)) warn(`未知的 subType: ${subType}`);
  }
  return recordOf(({ code }) => items.filter(({ subType }) => subType === code));
}

/** The message key of what stands on a recommended product. */
export function getTagTextKey({ subType, tagTypes }: Pick<RecommendItem, 'subType' | 'tagTypes'>): MessageKey | '' {
  if (!Global.identityInfo.isShopKeeper && tagTypes?.includes(1)) return 'strategyTagTodayMainPush';
  return subTypes.find(({ code }) => code === subType)?.tag ?? '';
}

export const hasAnyRecommendData = (record: RecommendRecord): boolean =>
  Object.values(record).some((list) => list.length > 0);
