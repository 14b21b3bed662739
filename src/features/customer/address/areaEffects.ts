import type { Area } from '#/components/area/areaRecords';
import type { Effects } from '#/shell/store';
import { getArea } from './addressService';

/** Its areas are the provinces. */
const COUNTRY = 4744;

interface Region {
  provinceId?: string | number;
  cityId?: string | number;
  countyId?: string | number;
}

/** Those below the provinces, which are always the same. */
const levels = ['city', 'area', 'street'] as const;
type Level = (typeof levels)[number];

/** The newest question for each level: an answer to an older one changes nothing. */
const newest: Partial<Record<Level, symbol>> = {};

/** Whoever asks for the areas of a level wants no others below it, not even those of a chain that is under way. */
function ask(from: Level): symbol {
  const question = Symbol(from);
  for (const level of levels.slice(levels.indexOf(from))) newest[level] = question;
  return question;
}

interface Query {
  params?: Region;
  /** Goes on with the next level, down to the streets. */
  isGetCityInfo?: boolean;
  /** Tells an open area picker at the end that it may read the lists again. */
  isNeedInit?: boolean;
  callBack?: (areas: readonly Area[]) => void;
  /** The one that the chain began with. */
  question?: symbol;
}

async function areasOf(
  level: Level,
  areaId: string | number | undefined,
  question: symbol,
): Promise<readonly Area[] | undefined> {
  if (newest[level] !== question) return undefined;
  const { success, data } = await getArea(areaId ?? '');
  return success && newest[level] === question ? (data ?? []) : undefined;
}

export async function getProvinceInfo({ callBack, ...chain }: Query, { put }: Effects): Promise<void> {
  const question = chain.isGetCityInfo ? ask('city') : undefined;
  const { success, data } = await getArea(COUNTRY);
  if (!success) return;
  const province = data ?? [];
  put({ type: 'address/setProvince', province });
  callBack?.(province);
  if (question) void put({ ...chain, question, type: 'address/getCityInfo' });
}

export async function getCityInfo(
  { callBack, question = ask('city'), ...chain }: Query,
  { put }: Effects,
): Promise<void> {
  const city = await areasOf('city', chain.params?.provinceId, question);
  if (!city) return;
  put({ type: 'address/setCity', city });
  callBack?.(city);
  if (chain.isGetCityInfo) void put({ ...chain, question, type: 'address/getAreaInfo' });
}

export async function getAreaInfo(
  { callBack, question = ask('area'), ...chain }: Query,
  { put }: Effects,
): Promise<void> {
  const area = await areasOf('area', chain.params?.cityId, question);
  if (!area) return;
  put({ type: 'address/setArea', area });
  callBack?.(area);
  if (chain.isGetCityInfo) void put({ ...chain, question, type: 'address/getStreetInfo' });
}

export async function getStreetInfo(
  { params, isNeedInit, callBack, question = ask('street') }: Query,
  { put }: Effects,
): Promise<void> {
  const street = await areasOf('street', params?.countyId, question);
  if (!street) return;
  put({ type: 'address/setStreet', street });
  callBack?.(street);
  if (isNeedInit) put({ type: 'address/setIsNeedInit', isNeedInit });
}
