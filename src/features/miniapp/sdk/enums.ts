export { ContentTypeEnum } from '#/net/headers';

export const AppTypeEnum = {
  /** A package that runs from the device's files. */
  miniApp: 0,
  /** A page at an address. */
  webApp: 1,
} as const;

export const ResourceStatusEnum = {
  normal: 1,
  /** The platform went back to this version. */
  back: 2,
} as const;

/** @public */
export const UpdateStrategyEnum = { miniAppStart: 0, appStart: 1 } as const;

export const RequestType = { uploadToVexaOss: 'uploadToVexaOss' } as const;

export const ResultEnum = {
  success: { code: 0, message: '成功' },
  fail: { code: -1, message: '失败' },
} as const;

export const updateTypeEnum = {
  OFFLINE: 'appOffline',
  NEED_UPDATE: 'needUpdate',
  NO_UPDATE: 'noUpdate',
  REQUEST_FAIL: 'requestFail',
} as const;
export type UpdateType = (typeof updateTypeEnum)[keyof typeof updateTypeEnum];

/** What a mini-app's page tells of its own history. @public */
export const OstraMethodEnum = {
  isBack: { method: 'isBack' },
  navigationStateChange: { method: 'navigationStateChange' },
} as const;

export const TarnExceptionCodeEnum = { riskHandle: 605 } as const;
/** @public */
export const RiskHandleCodeEnum = { success: 0, cancelVerify: -3001 } as const;
