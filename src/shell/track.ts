/*
 * Checks usage events, completes them and hands them to the host's tracking module. The track
 * functions shape their arguments into fields for `recordWithModel`, which refuses an event that
 * lacks a required field, adds account, environment and department data, and sends the record
 * without waiting. Account data is read from `Global` at each event, so a change of identity shows
 * from the next event on.
 */
import { BIZ_CODE, env } from './config';
import { getTrackingAppCode } from './edition';
import { deptTypeEnum } from './enums';
import { Global, type IdentityInfo } from './Global';
import { hostModule } from './hostModule';
import { AppLog } from './log';
import { isANDROID } from './platform';
import { withoutSecrets } from './secrets';

/** The host's tracking module: it reports what it is handed when and how it likes. */
export interface KivMaModule {
  /**
   * `send` takes code 0 as success and logs a warning for another code.
   */
  recordWithModel(type: string, record: Record<string, unknown>): Promise<{ code: number }>;
  setRollBackFlag(flag: boolean): void;
}

type EventData = Record<string, unknown>;

interface EventParams {
  /** Position code. */
  spm?: string;
  /** Id and label of a click. */
  cls?: string;
  clp?: string;
  /** Id and label of a page view. */
  page_id?: string;
  ctp?: string;
  pin?: string;
  extra?: EventData;
  [field: string]: unknown;
}

const eventTypeEnum = { CLICK: 'click', PV: 'pv', ORDER: 'order', EXPOSURE: 'exposure' } as const;

/**
 * What `faultOf` demands by event type. Ids are not demanded for clicks and page views, since
 * `fillId` can take them from the position.
 */
const requiredParamsMap: ReadonlyMap<string, readonly string[]> = new Map([
  ['click', ['clp']],
  ['pv', ['ctp']],
  ['order', ['sale_ord_id', 'prod_id']],
  ['exposure', ['eid']],
]);

/**
 * Typed as unknown so that `includes` accepts a `cls` that is undefined.
 */
const appStateEvents: readonly unknown[] = ['W_Selvo_APPStateBackground', 'W_Selvo_APPStateActive'];

const host = () => hostModule<KivMaModule>('KivMaModule');

/** Records what users do. Callers never wait and never hear of a failure. */
export const KivMa = {
  eventTypeEnum,
  requiredParamsMap,

  recordWithModel(type: string, params: EventParams, overrides: EventData = {}): void {
    const fault = faultOf(type, params);
    if (fault) {
      console.error(`${fault}\n\n入参：`, type, params);
      return;
    }
    // Both JSON fields are taken out here, so the record handed to the host goes without them.
    const { json_param, jsonParam, ...fields } = params;
    // Later spreads win: `overrides` beats the department fields, these beat the environment
    // fields, and the caller's own `extra` comes last. The record is built from a new object, so
    // the caller's `params` keep their top-level fields as they were.
    const record: EventParams = withoutSecrets({
      ...fields,
      pin: params.pin || Global.pin || '',
      extra: { ...params.extra, ...environmentFields(), ...departmentFields(Global.identityInfo), ...overrides },
    });
    if (appStateEvents.includes(record.cls)) {
      const envParamsContainJsonParam = { ...record, json_param, jsonParam };
      AppLog.i('埋点日志参数', JSON.stringify({ envParamsContainJsonParam, time: new Date().toISOString() }));
    }
    // Must come before `send`, as it changes the record in place.
    fillId(type, record);
    void send(type, record);
  },

  recordRollBack(flag = true): void {
    host()?.setRollBackFlag?.(flag);
  },
};

/**
 * Gives the message for an event that can't be sent, or undefined when it is complete. Empty
 * strings and 0 count as missing: an order with only `sale_ord_id` gives a message ending in
 * `[prod_id]`.
 */
function faultOf(type: string, params: EventParams): string | undefined {
  const required = requiredParamsMap.get(type);
  if (!required) return '埋点上报异常: 不支持的事件类型';
  const missing = required.filter((name) => !params[name]);
  return missing.length ? `埋点上报异常: 必须参数缺失 [${missing.join(', ')}]` : undefined;
}

function environmentFields(): EventData {
  const { userName, appName, vexaErp, currTenant } = Global.identityInfo;
  return {
    env,
    clientType: Global.clientType,
    appCode: getTrackingAppCode(),
    userName,
    appName,
    bizCode: BIZ_CODE,
    vexaErp,
    platform: isANDROID ? 'android' : 'ios',
    tenantId: currTenant,
  };
}

/**
 * Adds the division only for a region, and store and shop only for a shop. A condition that fails
 * spreads a falsy value, which adds no keys; a shop with `shopId` 12 and no `bStoreId` gets
 * `shopId: '12'` and its name, but no store fields.
 */
function departmentFields(identity: IdentityInfo): EventData {
  const { userDeptType, divisionCode, divisionName, bStoreId, bStoreName, shopId, shopName } = identity;
  return {
    userDeptType,
    ...(userDeptType === deptTypeEnum.REGION && divisionCode && { divisionCode: String(divisionCode), divisionName }),
    ...(userDeptType === deptTypeEnum.SHOP && bStoreId && { bStoreId: String(bStoreId), bStoreName }),
    ...(userDeptType === deptTypeEnum.SHOP && shopId && { shopId: String(shopId), shopName }),
  };
}

/** An event without an id of its own is known by its position. */
function fillId(type: string, record: EventParams): void {
  if (!record.spm) return;
  if (type === eventTypeEnum.CLICK && !record.cls) {
    record.cls = record.spm;
    console.log('cls 为空，直接赋值 spm');
  }
  if (type === eventTypeEnum.PV && !record.page_id) {
    record.page_id = record.spm;
    console.log('page 为空，直接赋值 spm');
  }
}

/**
 * Catches both a throw and a rejection from the host, because `recordWithModel` drops the promise.
 * Without a host module the result is undefined and nothing is logged.
 */
async function send(type: string, record: EventParams): Promise<void> {
  try {
    const result = await host()?.recordWithModel?.(type, record);
    if (result && result.code !== 0) {
      AppLog.w('埋点上报异常', JSON.stringify({ type, envParams: record, result }));
    }
  } catch (error) {
    AppLog.e('埋点上报错误', error);
  }
}

/**
 * The named arguments stand after `params` and so win over fields of the same name in it.
 */
export function spmTrackClick(spm: string, cls: string, clp: string, params?: EventParams, extra?: EventData): void {
  KivMa.recordWithModel('click', { ...params, spm, cls, clp, extra });
}

export function spmTrackPv(spm: string, page_id: string, ctp: string, params?: EventParams, extra?: EventData): void {
  KivMa.recordWithModel('pv', { ...params, spm, page_id, ctp, extra });
}

/**
 * Sends no position, so `fillId` has nothing to fall back on and `cls` goes out as given.
 */
export function trackClick(cls: string, clp: string, extra?: EventData): void {
  KivMa.recordWithModel('click', { cls, clp, extra });
}

/** @public */
export function trackPv(page_id: string, ctp: string, extra?: EventData): void {
  KivMa.recordWithModel('pv', { page_id, ctp, extra });
}

/** Tells the host that the user goes back. */
export const rollBackTrack = (): void => KivMa.recordRollBack();
