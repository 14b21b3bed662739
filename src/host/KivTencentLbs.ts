import { hostModule } from '#/shell/hostModule';
import { isANDROID } from '#/shell/platform';
import { hostService, patience } from './hostService';

interface DeviceLocation {
  /** In degrees. */
  lon: number;
  lat: number;
  address?: string;
  /** Of the administrative area. */
  code?: string;
  nation?: string;
  areaStat?: string | number;
  province?: string;
  city?: string;
  district?: string;
  town?: string;
}

export interface LocationAnswer {
  /** 0 is success. */
  code: number;
  msg?: string;
  data?: DeviceLocation;
}

export interface KivTencentLbsModule {
  /** Whether the location may be read, without asking. */
  checkLocationAuth(): Promise<boolean>;
  requestLocationAuth(): Promise<boolean>;
  requestLocationInfo(key: string): Promise<LocationAnswer>;
}

const MODULE = 'KivTencentLbs';
/** The module itself, as mini-apps reach it. A host may lack it, or parts of it. */
export const getKivTencentLbsModule = () => hostModule<KivTencentLbsModule>(MODULE);
const slow = { requestLocationAuth: patience.long, requestLocationInfo: patience.work };
const host = () => hostService<KivTencentLbsModule>(MODULE, slow) as KivTencentLbsModule;

/** iOS asks only once; after a refusal only the settings help. */
const isRefused = async () => !isANDROID && !(await host().checkLocationAuth());

/** The location service. */
export const KivTencentLbs = {
  checkLocationAuth: async (): Promise<boolean> => host().checkLocationAuth(),
  requestLocationAuth: async (): Promise<boolean> => !(await isRefused()) && host().requestLocationAuth(),
  /** Where the device is. Takes the developer key of the service. */
  async getLocationInfo(key: string): Promise<LocationAnswer> {
    if (await isRefused()) return { code: -3, msg: '定位不可用-没有定位权限或收集没有开启定位' };
    if (!(await host().requestLocationAuth())) return { code: -2, msg: '没有定位权限' };
    return host().requestLocationInfo(key);
  },
};
