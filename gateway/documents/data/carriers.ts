/*
 * Supplies the choices for a carrier paper: carriers, sorts of customer, package types, packages,
 * and departments with their brands. Types and packages aren't stored but worked out on each call.
 * Their ids carry the choices made, so `packageBy` can rebuild the list from an id and find the
 * package again. Papers keep such ids, so their form must stay as `packagesOf` makes it.
 */
import type {
  CarrierPackage,
  CodedOption,
  Department,
  DeptBrand,
  PackageType,
} from '#/features/documents/carrier/carrierRecords';
import { brands } from '../../product/data/goods';

export const carriers: readonly CodedOption[] = [
  { code: '1', name: '东海通信' },
  { code: '2', name: '云桥移动' },
  { code: '3', name: '星港电讯' },
];

export const userTypes: readonly CodedOption[] = [
  { code: '1', name: '新用户' },
  { code: '2', name: '老用户' },
  { code: '3', name: '携号转网' },
];

const typeNames = ['融合宽带', '手机套餐', '副卡'];

/** The last carrier has no second cards. */
export const packageTypes = (carrier: string): PackageType[] =>
  typeNames.slice(0, carrier === '3' ? 2 : 3).map((comboName, at) => ({ id: `${carrier}${at + 1}`, comboName }));

const months = [12, 24];
const fees = [59, 89, 129, 199];

/** Second cards are for those who have a first one. */
export function packagesOf(type: string, userType: string): CarrierPackage[] {
  // What follows the carrier's digit numbers the type from 1: "12" gives index 1, 手机套餐. An empty
  // type gives index -1, and so no packages.
  const name = typeNames[Number(type.slice(1)) - 1];
  if (!name || (type.endsWith('3') && userType === '1')) return [];
  // Eight packages, by fee and then by months. Coupons come with 129 and 199 alone: for type "11"
  // and user type "1" the first such id is "11-1-129-12".
  return fees.flatMap((fee, at) =>
    months.map((month) => ({
      id: `${type}-${userType}-${fee}-${month}`,
      comboName: `${fee} 元${name} ${month} 个月`,
      monthlyAmount: fee,
      isIssueCoupons: at > 1 ? 1 : 0,
    })),
  );
}

export function packageBy(id: string): CarrierPackage | undefined {
  const [type = '', userType = ''] = id.split('-');
  return packagesOf(type, userType).find((one) => one.id === id);
}

/** Houses that only some departments carry. */
const smallBrands =
  '青石 晨屿 禾木 远山 北辰 拾光 白鹭 竹里 海棠 松间 云起 星野 乐川 知夏 栖谷 沐风 听澜 原色 南枝 半夏'.split(' ');

const guests = smallBrands.map((brandName, at): DeptBrand => ({ brandId: String(8001 + at), brandName }));

export const departments: ReadonlyArray<Department & { brands: readonly DeptBrand[] }> = [
  { optDeptCode: 'G01', optDeptName: '大家电柜组', brands: [...brands, ...guests] },
  { optDeptCode: 'G02', optDeptName: '手机柜组', brands: [...guests.slice(0, 12), ...brands.slice(0, 6)] },
  { optDeptCode: 'G03', optDeptName: '电脑柜组', brands: guests.slice(4, 12) },
  { optDeptCode: 'G04', optDeptName: '生活电器柜组', brands: [...brands.slice(3), ...guests] },
];
