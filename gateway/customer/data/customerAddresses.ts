import type { Area } from '#/components/area/areaRecords';
import { stored } from '../../core/store';
import { areasOf, ROOT } from './areas';
import { customerOf } from './customers';

/** An address as the gateway keeps it. */
export interface KeptAddress {
  addressId: string;
  name: string;
  /** Plain; answers hide its middle. */
  mobile: string;
  areaCode: string;
  provinceId: number;
  provinceName: string;
  cityId: number;
  cityName: string;
  countyId: number;
  countyName: string;
  /** 0 where there is no town. */
  townId: number;
  townName: string;
  addressDetail: string;
  addressDefault: boolean;
}

/** The areas from the province down to one of them. */
export function pathTo(areaId: unknown, from: unknown = ROOT): Area[] {
  for (const area of areasOf(from)) {
    if (String(area.areaId) === String(areaId)) return [area];
    const below = pathTo(areaId, area.areaId);
    if (below.length) return [area, ...below];
  }
  return [];
}

/** The four levels of an area as an address has them. */
export function levelsOf([province, city, county, town]: readonly Area[]) {
  return {
    provinceId: Number(province?.areaId ?? 0),
    provinceName: province?.name ?? '',
    cityId: Number(city?.areaId ?? 0),
    cityName: city?.name ?? '',
    countyId: Number(county?.areaId ?? 0),
    countyName: county?.name ?? '',
    townId: Number(town?.areaId ?? 0),
    townName: town?.name ?? '',
  };
}

/** Counties that the vans don't reach. */
const FAR_AWAY = [440305, 330212];

export const isReached = ({ countyId }: { countyId: number }): boolean => !FAR_AWAY.includes(Number(countyId));

/** By customer: the smallest area and the rest of the address; the first is the usual one. */
const places: Readonly<Record<string, ReadonlyArray<readonly [areaId: number, detail: string]>>> = {
  su_wan: [
    [330108002, '江晖路 88 号 云栖里 3 幢 1202 室'],
    [330106010, '文二路 210 号 5 单元 301 室'],
    [440305, '科苑路 15 号 A 座 906 室'],
  ],
  lu_chen: [[330108001, '西兴街 26 号 2 幢 501 室']],
  ye_zhiqiu: [
    [330212, '中河路 300 号 8 幢 402 室'],
    [330110012, '五常大道 158 号 6 幢 1801 室'],
  ],
  qingfeng: [[330109002, '市心北路 777 号 清风大厦 4 楼']],
  cen_yang: [[310115005, '世纪大道 1600 号 2101 室']],
  ho_ka_yan: [
    [810103, '彌敦道 655 號 12 樓 B 室'],
    [810114, '沙田正街 3 號 8 座 21 樓'],
  ],
  lam_tsz_kit: [[810101, '德輔道西 120 號 5 樓']],
  jian_ning: [
    [330106009, '文三路 398 号 2 幢 1104 室'],
    [310115004, '浦电路 57 弄 6 号 802 室'],
  ],
  wen_jing: [
    [330102003, '延安路 141 号 7 幢 603 室'],
    [310104, '漕溪北路 45 号 1506 室'],
  ],
};

const begun = (): Record<string, KeptAddress[]> =>
  Object.fromEntries(
    Object.entries(places).map(([pin, list], place) => [
      pin,
      list.map(([areaId, addressDetail], at) => ({
        addressId: String(70_001 + place * 10 + at),
        name: customerOf(pin)?.name ?? '',
        mobile: customerOf(pin)?.phone ?? '',
        areaCode: customerOf(pin)?.areaCode ?? '',
        ...levelsOf(pathTo(areaId)),
        addressDetail,
        addressDefault: at === 0,
      })),
    ]),
  );

const addresses = stored('customerAddresses', begun);

export const addressesOf = (pin: unknown): readonly KeptAddress[] => addresses.value[String(pin)] ?? [];

export const addressOf = (pin: unknown, addressId: unknown): KeptAddress | undefined =>
  addressesOf(pin).find((one) => one.addressId === String(addressId));

/** So many an account can have. That of a till's walk-in customers forgets the oldest. */
export const MOST_ADDRESSES = 10;

/** A new address, or another version of one. */
export function keepAddress(pin: string, address: KeptAddress): KeptAddress {
  return addresses.change((all) => {
    const list = all[pin] ?? [];
    const known = list.findIndex(({ addressId }) => addressId === address.addressId);
    const last = Math.max(
      80_000,
      ...Object.values(all).flatMap((some) => some.map(({ addressId }) => Number(addressId))),
    );
    const kept = known < 0 ? { ...address, addressId: String(last + 1) } : address;
    all[pin] = known < 0 ? [...list, kept].slice(-MOST_ADDRESSES) : list.with(known, kept);
    return kept;
  });
}
