import { KivTencentLbs } from '#/host/KivTencentLbs';
import { tencentLbsKey } from '#/shell/config';
import { CommonResultCodeEnum } from '#/shell/enums';
import { AppLog } from '#/shell/log';
import type { Effects } from '#/shell/store';
import { productAreaOf } from './productAreaModel';
import type { RegionCodes } from './productService';

/** Indoors a device may take long to find out where it is: the products don't wait for it. */
const PATIENCE = 3000;

async function getLocation({ put }: Effects): Promise<void> {
  const answer = await KivTencentLbs.getLocationInfo(tencentLbsKey).catch((error: Error) => ({
    code: undefined,
    msg: error.message,
    data: undefined,
  }));
  if (answer.code === CommonResultCodeEnum.success) {
    put({ type: 'NewHomeProductArea/updateState', payload: { regionCode: answer.data?.code ?? '' } });
  } else {
    AppLog.w('获取定位失败', JSON.stringify(answer));
  }
}

/** The regions of the store, once its record is there, and of the device as far as it is known. */
export async function knownRegionCodes({ put, select }: Effects): Promise<RegionCodes> {
  await put({ type: 'Common/getShopInfoCache', isQuiet: true });
  const { storeAddressProvince, storeAddressCity, storeAddressCountry } = select((state) => state.Common.shopInfo);
  return {
    adminRegionCode: select(productAreaOf).regionCode,
    provinceCode: storeAddressProvince,
    cityCode: storeAddressCity,
    countyCode: storeAddressCountry,
  };
}

/** The same, after asking the device. */
export async function askRegionCodes(tools: Effects): Promise<RegionCodes> {
  if (!tools.select(productAreaOf).regionCode) {
    await Promise.race([getLocation(tools), new Promise((resolve) => setTimeout(resolve, PATIENCE))]);
  }
  return knownRegionCodes(tools);
}
