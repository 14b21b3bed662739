/*
 * Answers location requests of pages through the host's location module. On macOS each method
 * returns a fixed result before touching the module. Elsewhere getLocationInfo settles permission
 * first, then looks at the key, and only then asks for the place. A refused permission or an
 * absent key comes back as a code with a message, and a missing module as undefined.
 */
import { getKivTencentLbsModule, type LocationAnswer } from '#/host/KivTencentLbs';
import { isIOS } from '#/shell/platform';
import { isRecord } from '#/shell/utils/records';
import { KivMiniAppConsole } from '../sdk/console';
import { Global } from '../sdk/Global';
import { platform } from './platform';

/** Computers of developers have no location service. */
const isMac = () => platform === 'macos';

/**
 * Returned as data by getLocationInfo on macOS, whatever key was given.
 */
const samplePlace = {
  district: '黄浦区',
  town: '南京东路街道',
  city: '上海市',
  province: '上海市',
  areaStat: 0,
  buildingFloor: '1',
  locationProvider: 2,
  cityPhoneCode: '021',
  village: 'Unknown',
  fakeCode: 0,
  lon: 121.4737,
  lat: 31.2304,
  address: '上海市黄浦区人民大道',
  buildingId: '',
  drProvider: -2,
  street: '人民大道',
  name: '人民广场',
  street_no: '',
  indoorLocationType: -1,
  code: '310101',
  poiList: null,
  nation: '中国',
  nationCode: 0,
};

function allowOnMac(): true {
  KivMiniAppConsole.warn('在mac os系统不做具体功能，强制返回true，以便在mac上开发调试');
  return true;
}

/** Where the device is, for pages of mini-apps. */
export const KivLbs = {
  async requestLocationAuth(): Promise<boolean | undefined> {
    if (isMac()) return allowOnMac();
    const module = getKivTencentLbsModule();
    if (!module?.requestLocationAuth) {
      KivMiniAppConsole.error('没有找到requestLocationAuth方法');
      // Undefined says that the host can't ask, as opposed to false for a refusal. Callers here
      // compare with false strictly, so undefined doesn't stop them.
      return undefined;
    }
    // iOS asks only once; after a refusal only the settings help.
    if (isIOS && (await KivLbs.checkLocationAuth()) === false) return false;
    return module.requestLocationAuth();
  },

  async checkLocationAuth(): Promise<boolean | undefined> {
    if (isMac()) return allowOnMac();
    const module = getKivTencentLbsModule();
    if (module?.checkLocationAuth) return module.checkLocationAuth();
    KivMiniAppConsole.error('没有找到checkLocationAuth方法');
    return undefined;
  },

  /** With a developer key of the page's own under `params`, or the application's. */
  async getLocationInfo(params?: unknown): Promise<LocationAnswer | object | undefined> {
    // The page's key sits one level down, as in { params: { key: 'a' } }. An empty one falls
    // through to the application's key.
    const own = isRecord(params) && isRecord(params.params) ? params.params.key : undefined;
    const key = own || Global.tencentLBSParams?.key;
    if (isMac()) {
      KivMiniAppConsole.warn('在mac os系统不做具体功能，强制返回固定的定位信息，以便在mac上开发调试');
      return { code: 0, msg: '成功', data: samplePlace };
    }
    const module = getKivTencentLbsModule();
    if (!module?.requestLocationInfo) {
      KivMiniAppConsole.error('请先集成kiv-tencent-lbs模块');
      return undefined;
    }
    // Comes before the request below, so that a refusal on iOS is answered without asking again.
    if (isIOS && (await KivLbs.checkLocationAuth()) === false) {
      KivMiniAppConsole.warn('未打开手机定位或者拒绝授权');
      return { code: -3, msg: '未打开手机定位或者拒绝授权' };
    }
    // A module without requestLocationAuth gives undefined here and goes on. Only an explicit
    // false ends the call.
    if ((await module.requestLocationAuth?.()) === false) return { code: -2, msg: '没有定位权限' };
    // The key is looked at last, so permission is asked for even when there is none. Code -3 is
    // also the answer to a refusal on iOS, so only msg tells the two apart.
    return key ? module.requestLocationInfo(String(key)) : { code: -3, msg: '请检查腾讯 LBS key' };
  },
};
